/*
 * Adds the clan page to the menu and a badge to its tab.
 */
namespace EmberAndOath.Client;

public sealed class ClanMenuArea : MenuArea
{
    public override void Join(MenuViewController menu)
    {
        menu.AddPage<ClanViewController>(MenuTab.CLAN);
        menu.view.clanTab.SceneObject.Add(new ClanBadge(menu.view.clanTab));
    }
}
