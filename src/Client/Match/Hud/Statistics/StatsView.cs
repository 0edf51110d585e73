/*
 * Holds the parts that StatsLayout creates and StatsViewController fills and listens to.
 */
namespace EmberAndOath.Client;

public sealed class StatsView : View
{
    public Tab combatTab = null!, economyTab = null!;
    public ObjectPool<StatsPlayerItem, Player> players = null!;
    public LineGraph graph = null!;
    public AnimController graphAnimation = null!;
    public Caption sideAxisLabel = null!;
}
