namespace EmberAndOath.Client;

/// <summary>The way from a match into the chat's window.</summary>
public sealed partial class GameViewController
{
    private bool chatOpened;

    /// <summary>That of the layout in use.</summary>
    public VoiceChatController VoiceChatController { get; set; } = null!;

    public bool HasChat => Data.Instance.gameContext != GameContext.TUTORIAL
        && InformationController.SignedInUser != null && TooltipManager.Instance.Chat != null;

    public void ButtonClick_Chat() => OpenChat();

    /// <summary>Opens the window at the channel where it was left.</summary>
    public void ButtonClick_Energy() => TooltipManager.Instance.OpenChat(null, this);

    public void OpenChat() => OpenChat(this);

    /// <summary>The first time it opens at the channel of this match.</summary>
    public void OpenChat(UIViewController presenter)
    {
        if (!HasChat || !PolicyController.CheckChatBan())
            return;

        TooltipManager.Instance.OpenChat(chatOpened ? null : FindOwnChannel(), presenter);
        chatOpened = true;
    }

    private ChatSource? FindOwnChannel() => (Data.Instance.gameContext, Game.gameSettings) switch
    {
        (GameContext.LIVE, _) => new() { type = ChatMessageSourceType.MATCH_SPECTATORS, matchId = Data.Instance.matchId },
        (GameContext.ONLINE, { teamGame: true }) =>
            new() { type = ChatMessageSourceType.MATCH_TEAM, matchId = Data.Instance.matchId, teamId = Game.GetLocalPlayer()!.TeamId },
        (GameContext.ONLINE, { ranked: false }) => new() { type = ChatMessageSourceType.MATCH, matchId = Data.Instance.matchId },
        _ => null,
    };
}
