namespace EmberAndOath.Client;

public abstract partial class ActionViewController
{
    /// <summary>What the players of a round's moves are given to show them with.</summary>
    public sealed class RunParameters
    {
        public bool allowCameraMovement;
        public required Game game;
        public required MapViewController mapViewController;
        public required CameraController cameraController;
        public required MapBalloonHelpViewController mapBalloonHelpViewController;
        public required ExplosionPoolController explosionPoolController;

        /// <summary>With the level, and whether the card flies in on the right.</summary>
        public Action<CardType, int, bool>? throwCard;
        public Action<CardType, int>? throwCardCanceled;
        public Action? cardAddedToActions;
    }
}
