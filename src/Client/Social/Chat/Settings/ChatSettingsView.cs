/*
 * Builds the window of the chat settings and carries values between its controls and a
 * UserSetting. Build creates the controls and stores them in the view's fields, so it must run
 * before Show or CopyTo. Show fills the controls from a setting and CopyTo writes them back;
 * sending the result is left to the controller.
 */
namespace EmberAndOath.Client;

public sealed class ChatSettingsView : View
{
    /// <summary>
    /// Null until Build assigns them while it creates the content.
    /// </summary>
    public ToggleSwitch nonFriendsToggle = null!, hideOnlineStatusToggle = null!, notificationsToggle = null!;
    public Slider menuOpacitySlider = null!, gameOpacitySlider = null!;
    public EmberButton defaultButton = null!;

    public static Modal Build(ChatSettingsView view) => new(view)
    {
        Title = Localization.Say(LocKey.CHAT_SETTINGS), PanelWidth = 1900,
        Content =
        [
            Line("Message", LocKey.ALLOW_MESSAGES_FROM_NON_FRIENDS, view.nonFriendsToggle = new ToggleSwitch()),
            Line("Eye", LocKey.HIDE_ONLINE_STATUS, view.hideOnlineStatusToggle = new ToggleSwitch()),
            Line("Bell", LocKey.NOTIFICATIONS, view.notificationsToggle = new ToggleSwitch()),
            Line("Home", LocKey.MENU_OPACITY, view.menuOpacitySlider = new Slider { Min = 0, Max = 1, Width = 640 }),
            Line("Attack", LocKey.GAME_OPACITY, view.gameOpacitySlider = new Slider { Min = 0, Max = 1, Width = 640 }),
            view.defaultButton = new EmberButton { Text = Localization.Say(LocKey.DEFAULT_SETTINGS), Kind = ButtonKind.IRON, Width = 640 },
        ],
    };

    /// <summary>Sets the controls without raising their events.</summary>
    public void Show(UserSetting setting)
    {
        // Silent, because the controller answers a slider's event by writing into the player's own
        // setting. Showing the defaults therefore changes the controls alone, and the setting
        // follows with CopyTo.
        nonFriendsToggle.SetSilently(setting.allowMessagesFromNonFriends);
        hideOnlineStatusToggle.SetSilently(setting.hideOnlineStatus);
        notificationsToggle.SetSilently(setting.notifications);
        menuOpacitySlider.SetSilently(setting.menuChatOpacity);
        gameOpacitySlider.SetSilently(setting.gameChatOpacity);
    }

    /// <summary>
    /// Leaves mutedChats as it is, since no control here stands for it; the rows of the channels
    /// change that list. A new option needs its line in both Show and CopyTo.
    /// </summary>
    public void CopyTo(UserSetting setting)
    {
        setting.allowMessagesFromNonFriends = nonFriendsToggle.IsOn;
        setting.hideOnlineStatus = hideOnlineStatusToggle.IsOn;
        setting.notifications = notificationsToggle.IsOn;
        setting.menuChatOpacity = menuOpacitySlider.Value;
        setting.gameChatOpacity = gameOpacitySlider.Value;
    }

    /// <summary>
    /// The caption starts at width 0 and grows into what is left, which puts the control at the
    /// right end. Beside a slider of 640 it gets 1720 - 80 - 640 - 2 * 36 = 928.
    /// </summary>
    private static Row Line(string symbol, LocKey text, Widget control) => new()
    {
        Width = 1720, Height = 110, Spacing = 36,
        Children =
        [
            new SymbolImage { Symbol = symbol, Size = 80 },
            new Caption { Text = Localization.Say(text), Format = TextStyle.LEAD, Grow = 1, Width = 0 },
            control,
        ],
    };
}
