using System.Reflection;

namespace EmberAndOath.Client;

/// <summary>What stands around the map. The builders of the scene fill every one of these before the match wakes.</summary>
public sealed partial class GameViewController
{
    /// <summary>Where a mode adds the panels that only it has.</summary>
    public Canvas hud = null!;

    /// <summary>The part of it in which the map is seen: all of it, but for the older layout's deck.</summary>
    public Widget gameplayViewportTransform = null!;

    /// <summary>Of the layout in use.</summary>
    public Button endTurnButton = null!, objectiveButton = null!;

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

    /// <summary>The button that lists the plan; a card that is planned flies into it.</summary>
    public RectTransform actionsButton = null!;

    /// <summary>Points to the button of the mission until the player has looked at it.</summary>
    public AnimController objectiveShinyEffect = null!;

    /// <summary>Announces the round that is about to play.</summary>
    public RoundBanner startRoundBanner = null!;

    private void CheckPanels()
    {
        foreach (FieldInfo panel in GetType().GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
        {
            if (panel.GetValue(this) is null && panel.Name != nameof(mapViewController))
                Log.Error($"No builder has given the match its {panel.Name}");
        }
    }
}
