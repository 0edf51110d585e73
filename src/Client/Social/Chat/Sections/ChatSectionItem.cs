/*
 * Shows one chat channel in the list at the side, either as a player with portrait and presence or
 * as a group with a symbol. Initialize stores the channel and UpdateUI derives everything visible
 * from it, from the chat's current source and from the player's muted chats. Rows are pooled, so
 * UpdateUI must set each part that differs between channels. A click opens the channel; the menu
 * changes the settings or the inbox and then has the chat rebuild its list.
 */
using static EmberAndOath.Client.ChatMessageSourceType;

namespace EmberAndOath.Client;

/// <summary>The row of a channel, with a menu to mute or to close it.</summary>
public sealed class ChatSectionItem : ChatSideRow, IPoolObject<ChatSectionInfo>
{
    public readonly DotsButton menuButton = new() { Radius = 38, Place = Place.At(Spot.RIGHT, 24, -2) };

    private readonly AvatarHexagon avatarView = new() { Size = 118, Place = Place.At(Spot.LEFT, 24) };
    private readonly PresenceView presenceView = new() { Place = Place.Bottom(60, TEXT_LEFT - 6, 14, 190) };
    private readonly SymbolImage muteIcon = new() { Symbol = "SoundOff", Place = Place.At(Spot.RIGHT, 126, 0, 58, 58) };

    public ChatSectionItem()
    {
        Children = [avatarView, presenceView, muteIcon, menuButton];
        badge.Place = Place.At(Spot.RIGHT, 128, 0, 56, 56);
        // The badge and the mute icon stand in almost the same place. The base class adds the
        // badge before the icon, so it is moved to the end to be drawn on top.
        badge.SceneObject.SetAsLastSibling();
        onClick += ButtonClick_Select;
        menuButton.onClick += ButtonClick_Tooltip;
    }

    public ChatSectionInfo ChatSectionInfo { get; private set; } = null!;

    private static ChatViewController Chat => ChatViewController.Instance;
    private static UserInfo User => InformationController.Instance.UserInfo;
    private ChatSource Source => ChatSectionInfo.chatSource;
    /// <summary>
    /// Looks up the badge's key, so it is right only after UpdateUI has given the badge the key of
    /// this channel.
    /// </summary>
    private bool IsMuted => User.userSetting.mutedChats.Contains(badge.alertKey);

    public void Initialize(ChatSectionInfo info)
    {
        ChatSectionInfo = info;
        UpdateUI();
    }

    public void UpdateUI()
    {
        // Comes first, because setting IsCurrent colours the row by the alerts under this key, and
        // IsMuted reads it too.
        badge.SetAlertKey(Source.GetAlertKey());
        IsCurrent = Source == Chat.CurrentSource;
        presenceView.IsOnVellum = IsCurrent;
        menuButton.Active = Source.type is CLAN or USER;
        muteIcon.Active = IsMuted;
        muteIcon.Color = IsCurrent ? Palette.PAPER_QUIET : Palette.TEXT_FAINT;
        avatarView.Active = presenceView.Active = Source.type == USER;
        // ChatSectionInfo.Of gives a user to private channels only, so the other channels take the
        // group's look.
        if (ChatSectionInfo.userInfo is { } user)
            ShowUser(user.accountInfo);
        else
            ShowGroup();
    }

    public void ButtonClick_Select()
    {
        // The chat changes before the update, which compares this row's source with the current
        // one.
        Chat.ChangeSection(Source);
        UpdateUI();
    }

    // Remembers the channel: new messages reorder the list, so the row may show another one before the player chooses.
    public void ButtonClick_Tooltip()
    {
        ChatSource source = Source;
        TooltipOption mute = IsMuted
            ? new(LocKey.UNMUTE, "Sound", () => SetMuted(source, false))
            : new(LocKey.MUTE, "SoundOff", () => SetMuted(source, true));
        TooltipViewController.Instance.Open(menuButton.Rect,
            source.type == USER ? [mute, new(LocKey.CLOSE, "Cross", () => CloseConversation(source))] : [mute]);
    }

    /// <summary>
    /// Works on the source it is given and not on the row. The player's setting is changed in place
    /// under the channel's alert key, then sent as a whole, and the sections are updated without
    /// moving the list.
    /// </summary>
    private static void SetMuted(ChatSource source, bool isMuted)
    {
        if (isMuted)
            User.userSetting.mutedChats.Add(source.GetAlertKey());
        else
            User.userSetting.mutedChats.Remove(source.GetAlertKey());

        ChatSettingsViewController.Send(User.userSetting);
        Chat.UpdateSections(scrollToTop: false);
    }

    private static void CloseConversation(ChatSource source)
    {
        ChatInbox.Instance.CloseConversation(source);
        // If the closed conversation is the one on display, the window turns to the friends before
        // the sections are updated.
        if (source == Chat.CurrentSource)
            Chat.OpenFriends();
        Chat.UpdateSections(scrollToTop: false);
    }

    private void ShowUser(AccountInfo account)
    {
        // ShowUser and ShowGroup set the same properties of height, symbol, label text and label
        // place, so a reused row keeps nothing of its last channel. A property set in one must be
        // set in the other as well.
        Height = 156;
        symbol.Symbol = null;
        label.Written = account.alias.Value;
        label.Place = Place.Top(76, TEXT_LEFT, 14, 200);
        avatarView.Show(account);
        presenceView.Init(account.userId, hideIfMissing: true);
    }

    private void ShowGroup()
    {
        Height = 140;
        symbol.Symbol = Source.type switch { GLOBAL => "Online", CLAN => "Clan", MATCH_TEAM => "Team", MATCH_SPECTATORS => "Eye", _ => "Attack" };
        label.ShowInOwnDirection(Localization.LocalizeKey(Source.type.GetLocKey()));
        label.Place = Place.Fill(TEXT_LEFT, 0, 200, 0);
    }
}
