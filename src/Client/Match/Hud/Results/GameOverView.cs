/*
 * Holds the widgets of the result screen: GameOverLayout.Build assigns them, so they are null
 * before, and GameOverViewController updates them.
 */
namespace EmberAndOath.Client;

public sealed class GameOverView : View
{
    public Ribbon resultLabel = null!;
    public WoodcutImage laurels = null!, banner = null!;
    public LightRays rays = null!;
    public Caption placeLabel = null!, reasonLabel = null!;
    public Widget playerDivider = null!;
    public ObjectPool<GameOverPlayerItem, Player> playerPool = null!;
    public EmberButton homeButton = null!, spectateButton = null!, statsButton = null!, chatButton = null!;
}
