namespace EmberAndOath.Client;

public sealed class EndAnimationView : View
{
    public AnimController wingsAnimController = null!, territoriesAnimController = null!;
    public AvatarHexagon winner = null!;
    public Caption territoriesLabel = null!;
    public ObjectPool<EndGamePanelPlayerItem, Player> playerItems = null!;
    public RoundButton closeButton = null!;
}
