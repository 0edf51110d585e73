namespace EmberAndOath.Client;

/// <summary>What stands around the map. A match plays without any of it.</summary>
public sealed partial class GameViewController
{
    public ICardDeckView? CardDeckView;
    public HeaderPlayerListViewController? headerPlayerListViewController;
    public StartMatchAnimation? startMatchAnimation;
    public StartTurnViewController? startTurnViewController;
    public TurnActionListViewController? turnActionListViewController;
    public RoundSimulationView? roundSimulationView;
    public GameToastViewController? gameToastViewController;
    public TurnEventViewController? turnEventViewController;
    public EndAnimationViewController? endAnimationViewController;
    public PlayerLostViewController? playerLostViewController;
    public ObjectiveViewController? objectiveViewController;
    public GameOverViewController? gameOverViewController;
    public GameMenuViewController? gameMenuViewController;
    public InfoViewController? infoViewController;

    public GameMusicController? gameMusicController;

    /// <summary>Points to the button of the mission until the player has looked at it.</summary>
    public AnimController? objectiveShinyEffect;

    /// <summary>Announces the round that is about to play.</summary>
    public RoundBanner? startRoundBanner;
}
