namespace EmberAndOath.Client;

/// <summary>Opens the chat window from the match.</summary>
public sealed partial class GameViewController
{
    private bool chatOpened;

    /// <summary>Set by the HUD layout in use.</summary>
    public VoiceChatController VoiceChatController { get; set; } = null!;

    /// <summary>The tutorial has neither chat nor voice chat.</summary>
    public bool ShouldShowHexTopRightButtons => Data.Instance.gameContext != GameContext.TUTORIAL;

    public bool HasChat => ShouldShowHexTopRightButtons && InformationController.SignedInUser != null && ChatViewController.Instance != null;

    public void ButtonClick_Chat() => OpenChat();

    public void ButtonClick_Energy() => ChatViewController.Instance.Show(this);

    public void OpenChat() => OpenChat(this);

    /// <summary>The first time, this opens the match's own channel if there is one; otherwise the channel that was open last.</summary>
    public void OpenChat(UIViewController presenter)
    {
        if (!HasChat || !PolicyController.CheckChatBan())
            return;

        ChatViewController.Instance.Show(chatOpened ? null : FindOwnChannel(), presenter);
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
