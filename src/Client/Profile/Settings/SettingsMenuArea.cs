namespace EmberAndOath.Client;

/// <summary>The menu's cog wheel, and its key for the chat.</summary>
public sealed class SettingsMenuArea : MenuArea
{
    public override void Join(MenuViewController menu)
    {
        menu.screens.Add<SettingsViewController>(MenuScreen.SETTINGS);
        menu.WhileAlive.Listen(HotkeysController.Instance.OnOpenChat, () =>
        {
            if (HotkeysController.MayStandIn(menu.view.header.chatButton.SceneObject))
                menu.OpenChat();
        });
    }
}
