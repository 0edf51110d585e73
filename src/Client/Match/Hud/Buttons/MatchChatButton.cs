namespace EmberAndOath.Client;

/// <summary>Opens the chat's window. It stands at the upper right of matches that have a chat, with the team's voice chat beside it.</summary>
public sealed class MatchChatButton : Component
{
    public readonly ToolButton chatButton = new()
    {
        IsSquare = !SettingsController.NewInGameUI, Symbol = "Chat", Place = Place.At(Spot.TOP_RIGHT, 43, 45), Children = [new ChatBadge(), new CallMark()],
    };

    public required GameViewController GameViewController { get; init; }

    public static void Build(SceneObject parent, GameViewController match)
    {
        var button = new MatchChatButton { GameViewController = match };
        Place beside = SettingsController.NewInGameUI
            ? Place.At(Spot.TOP_RIGHT, 43 + ToolButton.STEP_ACROSS, 45 + ToolButton.STEP_DOWN)
            : Place.At(Spot.TOP_RIGHT, 43 + button.chatButton.Width + 20, 45);
        match.VoiceChatController ??= new VoiceChatController { gameViewController = match };   // a running call goes on after a resync
        match.VoiceChatController.Place = beside;
        button.chatButton.AddChild(new MapCover(match.cameraController) { Place = Place.Fill() });
        parent.AddChild(new Box
        {
            Name = "Chat", Place = Place.Fill(), Behaviours = [button], Children = [match.VoiceChatController, button.chatButton],
        });
    }

    protected override void Awake()
    {
        chatButton.onClick += GameViewController.ButtonClick_Chat;
        WhileAlive.Listen(GameViewController.MapModeChanged, Follow);
        Follow();
    }

    // The hexagonal layout hides it while the map shows an objective.
    private void Follow() =>
        chatButton.Active = GameViewController.HasChat && !(GameViewController.ObjectiveInfoMode && SettingsController.NewInGameUI);
}
