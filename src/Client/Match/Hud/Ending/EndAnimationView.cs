namespace EmberAndOath.Client;

public sealed class EndAnimationView : View
{
    /// <summary>Over the map until the results have come, or it would flash between them and the celebration.</summary>
    public Group night = null!;

    public AnimController wingsAnimController = null!, territoriesAnimController = null!;
    public AvatarHexagon winner = null!;
    public Box territories = null!;
    public ObjectPool<EndGamePanelPlayerItem, Player> playerItems = null!;
    public RoundButton closeButton = null!;
}
