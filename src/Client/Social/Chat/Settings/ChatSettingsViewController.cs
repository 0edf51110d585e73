/*
 * Connects the settings window to the signed-in player's UserSetting. Open fills the controls from
 * it; while a slider moves, its opacity goes straight into the setting and the chat shows it at
 * once. Close copies all controls back, sends the setting and applies the presence and the
 * opacity.
 */
namespace EmberAndOath.Client;

/// <summary>The chat's settings. They are sent to the server when the window closes.</summary>
public sealed class ChatSettingsViewController() : UIModalViewController<ChatSettingsView>(ChatSettingsView.Build)
{
    /// <summary>
    /// One shared instance, which is only read: CopyTo writes into the player's setting, not into
    /// this one.
    /// </summary>
    private static readonly UserSetting DEFAULTS = new()
    {
        allowMessagesFromNonFriends = true, menuChatOpacity = 0.75f, gameChatOpacity = 0.5f, hideOnlineStatus = false, notifications = true,
    };

    private static UserSetting Setting => InformationController.Instance.UserInfo.userSetting;

    public static void Send(UserSetting setting) => UserModule.UpdateSettings(setting.allowMessagesFromNonFriends, setting.menuChatOpacity,
        setting.gameChatOpacity, setting.hideOnlineStatus, setting.notifications, setting.mutedChats);

    public override void Open()
    {
        base.Open();
        view.Show(Setting);
    }

    public override void Close(Action? OnFinish)
    {
        base.Close(OnFinish);
        // Must come before the rest, because sending, presence and opacity all work from the
        // updated setting.
        view.CopyTo(Setting);
        Send(Setting);

        PresenceManager presence = PresenceManager.Instance;
        if (Setting.hideOnlineStatus)
            presence.UpdatePresence(PresenceState.OFFLINE, forceUpdate: true);
        else
            presence.UpdatePresence(presence.LastOnlineState, presence.LastOnlineData, forceUpdate: true);
        ChatViewController.Instance.UpdateOpacity();
    }

    public void ButtonClick_Default() => view.Show(DEFAULTS);

    protected override void Connect()
    {
        view.defaultButton.onClick += ButtonClick_Default;
        // The reference is taken anew at each event, so it points into the setting that the player
        // has at that moment.
        view.menuOpacitySlider.onValueChanged += opacity => Preview(ref Setting.menuChatOpacity, opacity);
        view.gameOpacitySlider.onValueChanged += opacity => Preview(ref Setting.gameChatOpacity, opacity);
    }

    private static void Preview(ref float setting, float opacity)
    {
        setting = opacity;
        ChatViewController.Instance.UpdateOpacity();
    }
}
