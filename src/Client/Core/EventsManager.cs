using ExecutedActions = System.Collections.Generic.Dictionary<long, System.Collections.Generic.List<EmberAndOath.Rules.PlayerAction>>;

namespace EmberAndOath.Client;

/// <summary>
/// Tells parts of the game that don't know each other what happened. Listeners hear at once, in the order in which they came;
/// an error in one is logged and keeps nobody else from hearing.
/// </summary>
public sealed class EventsManager : Singleton<EventsManager>
{
    public Signal<Game> OnMatchStarted = new();

    /// <summary>With the winner.</summary>
    public Signal<Game, Player> OnPlayerWon = new();
    public Signal<Game, Player> OnPlayerLost = new();
    public Signal<Game, Player> OnPlayerSurrendered = new();

    /// <summary>With the new owner.</summary>
    public Signal<Game, Continent, Player> OnContinentConquered = new();

    /// <summary>With the owner before and the player whose action broke the continent; none when neutral troops were led there.</summary>
    public Signal<Game, Continent, Player, Player?> OnContinentLost = new();

    public Signal<Game, PlayerAction> OnActionBeganExecution = new();

    /// <summary>With all actions of the round so far, by user id.</summary>
    public Signal<Game, PlayerAction, ExecutedActions> OnActionExecuted = new();

    /// <inheritdoc cref="OnActionExecuted"/>
    public Signal<Game, PlayerAction, ExecutedActions> OnActionFailed = new();

    public Signal<Game, PlayerAction> OnActionQueued = new();
    public Signal OnUserLevelUp = new();

    /// <summary>With the progress now and how much of it is new.</summary>
    public Signal<MissionType, int, int> OnMissionChange = new();
    public Signal<MissionType> OnMissionClaimed = new();
    public Signal<CardType> OnCardUnlocked = new();
    public Signal<Game> OnRoundStarted = new();
    public Signal<Game, Player> OnPlayerStartedTurn = new();
    public Signal<Game, PlayerAction, Nation> OnPlaneDestroyedByFlak = new();
    public Signal OnDailyRewardClaimed = new();
    public Signal OnLeagueRoadRewardClaimed = new();
    public Signal OnBattlePassRewardChanged = new();
    public Signal<AchievementType> OnAchievementUnlocked = new();
    public Signal<ChestType> OnChestOpened = new();
    public Signal OnTaskStatesChanged = new();
    public Signal OnWheelSpinned = new();
    public Signal<CardType> OnCardUpgraded = new();
    public Signal<UIViewController> OnViewControllerOpened = new();
    public Signal OnCardsReceived = new();

    /// <summary>Raised while the account can still be reached.</summary>
    public Signal OnSigningOut = new();

    /// <summary>Whether it is the new style now.</summary>
    public Signal<bool> OnMapStyleChanged = new();
    public Signal<bool> OnActionAutofocusChanged = new();
    public Signal<bool> OnDarkUnselectableTerritoriesChanged = new();
    public Signal<ScreenResolution> OnResolutionChanged = new();
}
