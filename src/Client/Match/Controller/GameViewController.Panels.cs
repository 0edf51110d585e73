namespace EmberAndOath.Client;

/// <summary>What stands around the map. A match plays without any of it.</summary>
public sealed partial class GameViewController
{
    public ICardDeckView? CardDeckView;
    public IHeaderPlayerList? headerPlayerListViewController;
    public IStartPanel? startMatchAnimation, startTurnViewController;
    public ITurnActionList? turnActionListViewController;
    public IRoundSimulationView? roundSimulationView;
    public IGameToast? gameToastViewController;
    public TurnEventViewController? turnEventViewController;
    public IEndAnimation? endAnimationViewController;
    public IPlayerLostNotice? playerLostViewController;
    public IObjectiveDialog? objectiveViewController;
    public UIModalViewController? gameOverViewController, gameMenuViewController, infoViewController;

    public GameMusicController? gameMusicController;

    /// <summary>Points to the button of the mission until the player has looked at it.</summary>
    public AnimController? objectiveShinyEffect;

    /// <summary>Announces the round that is about to play.</summary>
    public RoundBanner? startRoundBanner;
}
