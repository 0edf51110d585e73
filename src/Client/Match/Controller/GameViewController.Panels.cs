using System.Reflection;

namespace EmberAndOath.Client;

/// <summary>The HUD and the panels of the match. <see cref="InGameScene"/> builds them all for each <see cref="MatchTable"/>.</summary>
public sealed partial class GameViewController
{
    /// <summary>The canvas of the HUD. Online matches add their notices to it.</summary>
    public Canvas hud = null!;

    /// <summary>The part of <see cref="hud"/> in which the map is visible: all of it, except for the deck in the older layout.</summary>
    public Widget gameplayViewportTransform = null!;

    /// <summary>Set by the HUD layout in use.</summary>
    public Button endTurnButton = null!, objectiveButton = null!;

    /// <summary>
    /// What only this kind of match shows, such as the controls of a replay. It belongs to the <see cref="Mode"/>, so each new
    /// <see cref="MatchTable"/> takes it over.
    /// </summary>
    public readonly Box modePanels = new() { Name = "Mode", Place = Place.Fill() };

    public MapBalloonHelpViewController mapBalloonHelpViewController = null!;
    public ExplosionPoolController explosionPoolController = null!;
    public ICardDeckView CardDeckView = null!;
    public CardThrows cardThrows = null!;
    public MatchTimerView MatchTimerView = null!;
    public HeaderPlayerListViewController headerPlayerListViewController = null!;
    public StartMatchAnimation startMatchAnimation = null!;
    public StartTurnViewController startTurnViewController = null!;
    public TurnActionListViewController turnActionListViewController = null!;
    public RoundSimulationView roundSimulationView = null!;
    public GameToastViewController gameToastViewController = null!;
    public TurnEventViewController turnEventViewController = null!;
    public EndAnimationViewController endAnimationViewController = null!;
    public PlayerLostViewController playerLostViewController = null!;
    public ObjectiveViewController objectiveViewController = null!;
    public GameOverViewController gameOverViewController = null!;
    public GameMenuViewController gameMenuViewController = null!;
    public InfoViewController infoViewController = null!;
    public PlayerChooserViewController playerChooserViewController = null!;
    public CardsChooserViewController cardsChooserViewController = null!;
    public CardDraftViewController cardDraftViewController = null!;
    public GameMusicController gameMusicController = null!;
    public InGameChatViewController inGameChatViewController = null!;
    public OnboardingHintViewController onboardingHintViewController = null!;

    /// <summary>The button that opens the list of planned actions. A card that is planned flies into it.</summary>
    public RectTransform actionsButton = null!;

    /// <summary>Highlights the objective button until the player has looked at his objective.</summary>
    public AnimController objectiveShinyEffect = null!;

    /// <summary>Announces the round that is about to play.</summary>
    public RoundBanner startRoundBanner = null!;

    // A panel that belongs to an earlier table is missing as well.
    private void CheckPanels()
    {
        foreach (FieldInfo panel in GetType().GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
        {
            if (panel.GetValue(this) is null or SceneItem { IsDestroyed: true } && panel.Name != nameof(mapViewController))
                Log.Error($"No builder has given the match its {panel.Name}");
        }
    }
}
