/*
 * Places two buttons at the upper right of a match, one for the chat and one for the emotes. Awake
 * connects them to the match, and Follow sets which of them are visible, once at the start and
 * again at each change of the map mode.
 */
namespace EmberAndOath.Client;

/// <summary>The ways to the others in a match, at the upper right: the chat's window, and the emotes.</summary>
public sealed class MatchChatButtons : Component
{
    private const float RIGHT = 43, TOP = 45;

    public readonly ToolButton chatButton = new() { Symbol = "Chat", Place = Place.At(Spot.TOP_RIGHT, RIGHT, TOP) };

    /// <summary>
    /// Two steps down keep it in the chat button's column.
    /// </summary>
    public readonly ToolButton emotesButton = new()
    {
        Symbol = "Smile", Place = Place.At(Spot.TOP_RIGHT, RIGHT, TOP + 2 * ToolButton.STEP_DOWN),
    };

    public required GameViewController GameViewController { get; init; }

    public static void Build(SceneObject parent, GameViewController match)
    {
        var buttons = new MatchChatButtons { GameViewController = match };
        parent.AddChild(new Box { Name = "Chat", Place = Place.Fill(), Behaviours = [buttons], Children = [buttons.chatButton, buttons.emotesButton] });
    }

    protected override void Awake()
    {
        chatButton.onClick += GameViewController.ButtonClick_Chat;
        // The view controller is looked up at the click, so it needn't exist yet in Awake.
        emotesButton.onClick += () => GameViewController.inGameChatViewController.ButtonClick_OpenChat();
        WhileAlive.Listen(GameViewController.MapModeChanged, Follow);
        // The event reports only later changes, so the first state must be set here.
        Follow();
    }

    // A mission has the map to itself.
    private void Follow()
    {
        chatButton.Active = GameViewController.HasChat && !GameViewController.ObjectiveInfoMode;
        emotesButton.Active = InGameChatViewController.IsOffered && !GameViewController.ObjectiveInfoMode;
    }
}
