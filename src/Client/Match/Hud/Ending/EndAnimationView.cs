/*
 * Holds the parts of the victory celebration, null until the layout assigns them, for
 * EndAnimationViewController to fill and animate.
 */
namespace EmberAndOath.Client;

public sealed class EndAnimationView : View
{
    public AnimController wingsAnimController = null!, territoriesAnimController = null!;
    public AvatarHexagon winner = null!;
    public Box territories = null!;
    public ObjectPool<EndGamePanelPlayerItem, Player> playerItems = null!;
    public RoundButton closeButton = null!;
}
