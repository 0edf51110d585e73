/*
 * Registers the missions controller as the menu's MISSIONS screen.
 */
namespace EmberAndOath.Client;

public sealed class MissionsMenuArea : MenuArea
{
    public override void Join(MenuViewController menu) => menu.screens.Add<MissionsViewController>(MenuScreen.MISSIONS);
}
