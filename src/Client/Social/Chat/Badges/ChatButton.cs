namespace EmberAndOath.Client;

/// <summary>Opens the chat, in the menu or in a match, and shows how much is unread.</summary>
public sealed class ChatButton : RoundButton
{
    public readonly ChatBadge badge = new();

    public ChatButton()
    {
        Symbol = "Chat";
        AddChild(badge);
        AddChild(new CallMark());
        onClick += OpenChat;
    }

    private static void OpenChat()
    {
        if (MenuViewController.Current is { } menu)
            menu.OpenChat(forceClanTab: false);
        else
            ChatChannels.Match?.OpenChat();
    }
}
