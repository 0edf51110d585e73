namespace EmberAndOath.Client;

/// <summary>Adds the settings to the menu, and the key that opens the chat there.</summary>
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
