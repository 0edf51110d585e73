/*
 * Holds one bracket pairing and derives from its state who won, who lost, and the text and color
 * to show for each side. These answers rest on TopWon and BottomWon, which are never both true.
 * When both are false, the match is either undecided or ELIMINATED, and the methods tell those two
 * cases apart where it matters.
 */
using Newtonsoft.Json;
using SkiaSharp;
using static EmberAndOath.Rules.GameEventEliminationMatchState;

namespace EmberAndOath.Client;

/// <summary>One pairing in the brackets of an elimination event: the upper team against the lower.</summary>
public sealed class GameEventEliminationMatch : IClearable
{
    public static readonly SKColor WINNER_COLOR = new(86, 178, 26), LOSER_COLOR = new(155, 58, 46), PENDING_COLOR = new(100, 100, 100);

    [JsonProperty("_id")] public string id = "";
    public GameEventType gameEventType;
    public int serie, round, index;
    public List<long> topUserIds = [], bottomUserIds = [];
    public List<GameEventEliminationMatchUserInfo> topUserInfos = [], bottomUserInfos = [];
    public GameEventEliminationMatchState state;
    public long matchId;

    private bool TopWon => state is TOP_WINS or TOP_WINS_BY_DEFAULT;
    private bool BottomWon => state is BOTTOM_WINS or BOTTOM_WINS_BY_DEFAULT;

    /// <summary>
    /// Empties only the lists; the state, ids and numbers keep their old values until new ones are
    /// read.
    /// </summary>
    public void Clear()
    {
        topUserIds.Clear();
        topUserInfos.Clear();
        bottomUserIds.Clear();
        bottomUserInfos.Clear();
    }

    public List<long> GetAllUserIds() => [.. topUserIds, .. bottomUserIds];

    /// <summary>
    /// Hands out the match's own list, so a later Clear empties it for the caller too.
    /// </summary>
    public List<long>? GetWinnerUserIds() => TopWon ? topUserIds : BottomWon ? bottomUserIds : null;

    /// <summary>The losing teams. Both lose if neither showed up.</summary>
    public List<List<long>> GetLoserUserIds() =>
        TopWon ? [bottomUserIds] : BottomWon ? [topUserIds] : state == ELIMINATED ? [topUserIds, bottomUserIds] : [];

    /// <summary>
    /// The bottom list is returned without a check, so the result is the player's team only if the
    /// player takes part.
    /// </summary>
    public List<long> GetLocalUserIds() => topUserIds.Contains(InformationController.LocalUserId) ? topUserIds : bottomUserIds;

    public List<long> GetTeammateUserIds() => GetLocalUserIds().FindAll(userId => userId != InformationController.LocalUserId);

    public GameEventEliminationMatchUserInfo? GetUserInfo(long userId) =>
        topUserInfos.Concat(bottomUserInfos).FirstOrDefault(user => user.userId == userId);

    public string GetTopTeamStatus() => StatusOf(TopWon);

    public string GetBottomTeamStatus() => StatusOf(BottomWon);

    public SKColor GetTopTeamColor() => ColorOf(TopWon);

    public SKColor GetBottomTeamColor() => ColorOf(BottomWon);

    /// <summary>
    /// With BOTTOM_WINS_BY_DEFAULT, the bottom team gets WINNER_BY_DEFAULT and the top team
    /// ELIMINATED.
    /// </summary>
    private string StatusOf(bool won) => Localization.LocalizeKey(state switch
    {
        TOP_WINS or BOTTOM_WINS => won ? LocKey.WINNER : LocKey.LOSER,
        TOP_WINS_BY_DEFAULT or BOTTOM_WINS_BY_DEFAULT or ELIMINATED => won ? LocKey.WINNER_BY_DEFAULT : LocKey.ELIMINATED,
        _ => LocKey.NO_RESULT,
    });

    /// <summary>
    /// Without the check for a decided state, both teams of a pending match would get the losers'
    /// color.
    /// </summary>
    private SKColor ColorOf(bool won) => won ? WINNER_COLOR : TopWon || BottomWon || state == ELIMINATED ? LOSER_COLOR : PENDING_COLOR;
}

public sealed class GameEventEliminationMatchUserInfo : NamedUser;
