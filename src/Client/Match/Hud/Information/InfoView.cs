/*
 * Holds the modal and the two pools that InfoLayout fills in and InfoViewController reads.
 */
namespace EmberAndOath.Client;

public sealed class InfoView : View
{
    public Modal panel = null!;
    public ObjectPool<InfoTeamItem, int> teamPool = null!;
    public ObjectPool<InfoPlayerItem, Player> playerPool = null!;
}
