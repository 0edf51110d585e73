using ExecutedActions = System.Collections.Generic.Dictionary<long, System.Collections.Generic.List<EmberAndOath.Rules.PlayerAction>>;

namespace EmberAndOath.Client;

/// <summary>
/// Events between parts of the game that don't know each other. Listeners are called at once, in the order in which they
/// were added. An error in one is logged and doesn't stop the others.
/// </summary>
public sealed class EventsManager : Singleton<EventsManager>
{
    public Signal<Game> OnMatchStarted = new();

    public Signal<Game, Player> OnPlayerWon = new();
    public Signal<Game, Player> OnPlayerLost = new();
    public Signal<Game, Player> OnPlayerSurrendered = new();

    /// <summary>The player is the new owner.</summary>
    public Signal<Game, Continent, Player> OnContinentConquered = new();

    /// <summary>The previous owner, and the player who took or emptied one of the territories: null for neutral troops.</summary>
    public Signal<Game, Continent, Player, Player?> OnContinentLost = new();

    public Signal<Game, PlayerAction> OnActionBeganExecution = new();

    /// <summary>The last argument has all actions of the round so far, by user id.</summary>
    public Signal<Game, PlayerAction, ExecutedActions> OnActionExecuted = new();

    /// <inheritdoc cref="OnActionExecuted"/>
    public Signal<Game, PlayerAction, ExecutedActions> OnActionFailed = new();

    public Signal<Game, PlayerAction> OnActionQueued = new();
    public Signal OnUserLevelUp = new();

    /// <summary>The progress after the change, and by how much it grew.</summary>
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

    /// <summary>Raised before the connection is closed and the session deleted.</summary>
    public Signal OnSigningOut = new();

    /// <summary>True for the new style.</summary>
    public Signal<bool> OnMapStyleChanged = new();
    public Signal<bool> OnActionAutofocusChanged = new();
    public Signal<bool> OnDarkUnselectableTerritoriesChanged = new();
    public Signal<ScreenResolution> OnResolutionChanged = new();
}
