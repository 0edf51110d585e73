namespace EmberAndOath.Client;

public abstract partial class ActionViewController
{
    /// <summary>What a controller needs to play its action or to preview it.</summary>
    public sealed class RunParameters
    {
        public bool allowCameraMovement;
        public required Game game;
        public required MapViewController mapViewController;
        public required CameraController cameraController;
        public required MapBalloonHelpViewController mapBalloonHelpViewController;
        public required ExplosionPoolController explosionPoolController;

        /// <summary>Gets the card, its level, and whether it flies in on the right.</summary>
        public Action<CardType, int, bool>? throwCard;
        public Action<CardType, int>? throwCardCanceled;
        public Action? cardAddedToActions;
    }
}
