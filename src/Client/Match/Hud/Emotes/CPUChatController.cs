/*
 * Makes one computer player react with emotes to the timer, to failed air strikes, to nuclear
 * attacks and to its own decline. Update watches the countdown, while the two listeners set up in
 * Start handle actions and rounds. Each reaction must pass a random draw and then runs as a
 * routine that waits before it shows the emote. The manager's flag is shared by the computer
 * players, so that only one of them urges the others in a round.
 */
using System.Collections;
using static EmberAndOath.Rules.EmoteType;

namespace EmberAndOath.Client;

/// <summary>Lets a computer player show an emote now and then, as a person would. It isn't sent to other players.</summary>
public sealed class CPUChatController : Component
{
    private const float HURRY_UP_CHANCE = 0.15f, IM_DEAD_CHANCE = 0.15f, IM_DEAD_CHAIN_CHANCE = 0.5f;
    private const float MY_PLANE_DESTROYED_CHANCE = 0.15f, ENEMY_PLANE_DESTROYED_CHANCE = 0.15f, NUCLEAR_CHANCE = 0.05f;
    private const int HURRY_UP_SECONDS = 15, FEW_NATIONS = 2;

    /// <summary>
    /// The timer as it was at the last update, which TimerReached needs to notice the moment a
    /// limit is crossed.
    /// </summary>
    private float previousOnlineTimer;
    /// <summary>
    /// Stays true once set, so the skull is shown at most once by this controller.
    /// </summary>
    private bool saidImDead;

    public required GameViewController GameViewController { get; init; }

    public required CPUChatManager CPUChatManager { get; init; }

    public required long UserId { get; init; }

    private Player Player => GameViewController.Game.GetPlayerWithId(UserId)!;

    protected override void Start()
    {
        WhileAlive.Listen(EventsManager.Instance.OnActionExecuted, OnActionExecuted);
        WhileAlive.Listen(EventsManager.Instance.OnRoundStarted, OnRoundStarted);
    }

    protected override void Update()
    {
        // The draw comes last, so it is made only when the limit is crossed. A failed draw isn't
        // repeated on the next update, because the timer is then already below the limit.
        if (TimerReached(HURRY_UP_SECONDS) && !CPUChatManager.CpuSaidHurryUpThisRound && Passes(HURRY_UP_CHANCE))
        {
            CPUChatManager.CpuSaidHurryUpThisRound = true;
            React(Passes(0.5f) ? TEXT_HURRY_UP : ICON_SLEEP);
        }

        previousOnlineTimer = GameViewController.Mode.OnlineTimer;
    }

    private static float Draw() => Chance.ForLooks.NextSingle();

    private static bool Passes(float chance) => Draw() <= chance;

    private static bool IsShotDown(PlayerAction action) => action
        is AirRaidAction { FailReason: not FailReason.NONE }
        or NuclearAction { Failed: true } or ChemicalWarfareAction { Failed: true } or ParatroopersAction { Failed: true };

    /// <summary>
    /// True only on the update that crosses the limit: from 15.2 to 14.9 for 15 seconds, but not
    /// from 14.9 to 14.8. A timer at 0 doesn't count.
    /// </summary>
    private bool TimerReached(int seconds) =>
        seconds < previousOnlineTimer && GameViewController.Mode.OnlineTimer is > 0 and var left && left <= seconds;

    private void OnActionExecuted(Game game, PlayerAction action, Dictionary<long, List<PlayerAction>> executedTurnActions)
    {
        if (IsShotDown(action))
        {
            // The cast relies on each action that IsShotDown accepts being a TerritoryCardAction.
            bool wasTarget = ((TerritoryCardAction)action).GetTarget(game).Owner == Player;
            if (!wasTarget && action.UserId == UserId && Passes(MY_PLANE_DESTROYED_CHANCE))
                React(ICON_ANGRY);
            // One draw picks among three about equal parts: 0.2 gives the smile, 0.5 the kiss and
            // 0.9 the last.
            if (wasTarget && Passes(ENEMY_PLANE_DESTROYED_CHANCE))
                React(Draw() switch { <= 0.33f => ICON_SMILE, <= 0.66f => ICON_KISS, _ => ICON_POO });
        }

        // Drawn apart from the above, so a nuclear attack that failed can cause two reactions.
        if (action is NuclearAction && action.UserId != UserId && Passes(NUCLEAR_CHANCE))
            React(ICON_EXPLODE);
    }

    private void OnRoundStarted(Game game)
    {
        // With two nations or fewer, the draw is repeated each round until it passes once.
        if (Player.NationsOwnedIds.Count > FEW_NATIONS || saidImDead || !Passes(IM_DEAD_CHANCE))
            return;

        saidImDead = true;
        // The skull comes after 8 to 10 seconds. In about half of the cases a phrase follows 3 to
        // 5 seconds later.
        StartRoutine(_SendEmoteAfterDelay(ICON_SKULL, 8, 10, Passes(IM_DEAD_CHAIN_CHANCE) ? TEXT_WELL_PLAYED : null));
    }

    private void React(EmoteType emoteType) => StartRoutine(_SendEmoteAfterDelay(emoteType, 0, 2, null));

    private IEnumerator _SendEmoteAfterDelay(EmoteType emoteType, float minDelay, float maxDelay, EmoteType? chainedEmoteType)
    {
        Log.Info($"CPU player {Player.ColorType} sending emote {emoteType} chained with {chainedEmoteType}");
        yield return Wait.Seconds(float.Lerp(minDelay, maxDelay, Draw()));
        GameViewController.inGameChatViewController.ShowEmote(emoteType, UserId);
        if (chainedEmoteType is not { } chained)
            yield break;

        yield return Wait.Seconds(float.Lerp(3, 5, Draw()));
        GameViewController.inGameChatViewController.ShowEmote(chained, UserId);
    }
}
