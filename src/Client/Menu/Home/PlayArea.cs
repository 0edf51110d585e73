/*
 * Shows up to two plates at a time, chosen by the running battle event. Token madness replaces the
 * tokens with its own countdown, while fog of war appears beside them. UpdatePlayButton makes that
 * choice and then fills only the plates that are visible; HomeView repeats it to keep the
 * countdowns going, except during the token animation.
 */
namespace EmberAndOath.Client;

/// <summary>The row below the play button: the tokens that can still be earned in battles, and a running event that changes battles.</summary>
public sealed class PlayArea : Widget
{
    public const float HEIGHT = 106;

    public readonly Label tokensAvailableLabel = new() { Format = TextStyle.Display(60) };
    public readonly Image tokensAnimationAnchor = new() { Touchable = false, KeepsAspect = true, Width = 78, Height = 78 };

    private readonly Caption tokensRefreshLabel = Note(), eventTimeLabel = Note(), fogOfWarInfoLabel = Note();
    private readonly Caption eventLabel = Title(GameEventType.TOKEN_MADNESS);
    private readonly Row tokensAvailableGo, eventGo, fogOfWarEventGo;

    public PlayArea() => AddChild(new Row
    {
        Place = Place.Fill(), Along = Align.CENTRE, Across = Align.STRETCH, Spacing = 30,
        Children =
        [
            tokensAvailableGo = Plate(tokensAnimationAnchor, tokensAvailableLabel, tokensRefreshLabel),
            eventGo = Plate(eventLabel, eventTimeLabel),
            fogOfWarEventGo = Plate(Title(GameEventType.FOG_OF_WAR), fogOfWarInfoLabel),
        ],
    });

    /// <summary>Whether the row shows the tokens. While it runs, the token madness stands in their place.</summary>
    public static bool ShowsTokens => User.GetBattleModeEvent()?.type != GameEventType.TOKEN_MADNESS;

    /// <summary>The tokens from the last match still count as available until their animation takes them away.</summary>
    public static int TokensBeforeLastMatch => Math.Min(GameData.tokenLimit,
        User.economyInfo.GetCurrentTokensAvailable() + (LastMatch.Result?.tokenGain.GetPlainTokens() ?? 0));

    private static GameData GameData => InformationController.Instance.GameData;

    private static UserInfo User => InformationController.Instance.UserInfo;

    /// <summary>Collection events aren't shown here, since they don't change battles.</summary>
    public void UpdatePlayButton()
    {
        GameEvent? running = User.GetBattleModeEvent();
        eventGo.Active = !ShowsTokens;
        fogOfWarEventGo.Active = running?.type == GameEventType.FOG_OF_WAR;
        tokensAvailableGo.Active = ShowsTokens;

        // The plate is active only during token madness, so running can't be null here. The same
        // holds for the fog below, whose plate needs a running event of that type.
        if (eventGo.Active)
            eventTimeLabel.Text = Localization.Say(LocKey.GAME_EVENT_ENDS_IN_TIME, Countdown.Plain(running!.GetSecondsToEndOfPhase()));
        else
            UpdateTokensAvailableUI();
        if (fogOfWarEventGo.Active)
            fogOfWarInfoLabel.Text = Localization.Prepare(DescribeFog(running!));
    }

    public void UpdateTokensAvailableUI()
    {
        // Includes the last match's tokens, capped at the limit: with a limit of 100, 95 available
        // and 10 from the match, it shows 100/100.
        int tokens = TokensBeforeLastMatch;
        tokensAvailableLabel.Text = Formats.Write($"{tokens}/{GameData.tokenLimit}");
        // At the limit there is no refresh to wait for, so the countdown is hidden.
        tokensRefreshLabel.Active = tokens < GameData.tokenLimit;
        tokensRefreshLabel.Text = Localization.Say(
            LocKey.BATTLE_TOKENS_REFRESH_IN, GameData.tokenRefreshAmount, Countdown.Plain(User.economyInfo.GetSecondsUntilTokenRefresh()));
    }

    protected override void OnEnable() => tokensAnimationAnchor.Sprite = Artwork.Picture("token");

    /// <summary>
    /// Gives the time left and, until the player has a first reward, the points towards it, such as
    /// 3/5.
    /// </summary>
    internal static string DescribeFog(GameEvent fog)
    {
        string time = $"<sprite name=\"clock\"> {Countdown.Plain(fog.GetSecondsToEndOfPhase())}";
        UserGameEvent? own = User.GetUserGameEvent(fog.type, fog.currentSerie);
        // True if the player's record has no reward lists or an empty first one. Without a record
        // it is false, and only the time is shown.
        bool awaitsFirstReward = own is { rewards: [] or [[], ..] };
        return awaitsFirstReward && fog.rewards is [var first, ..]
            ? Formats.Write($"{time}  <sprite name=\"key\"> {own!.totalCollectionPoints}/{first.points}")
            : time;
    }

    private static Caption Note() => new() { Format = TextStyle.Body(48).In(Palette.TEXT_QUIET) };

    private static Caption Title(GameEventType type) =>
        new() { Text = Localization.Say(type.GetName()), Format = TextStyle.LABEL.In(Palette.EMBER.Bright) };

    private static Row Plate(params Widget[] content)
    {
        var ground = new Panel { Bite = 24, Place = Place.Fill(), Sizing = { IsFree = true } };
        return new Row { Spacing = 28, Padding = new Edges(56, 0), Children = [ground, .. content] };
    }
}
