/*
 * Shows the counter of spectators and links it to the list and the emotes. Build puts the parts
 * into the match in layers and gives both controllers the room in which their views open. Show
 * then sets whether the viewer is a spectator, which decides the emote button and the counter's
 * corner, and UpdateSpectators reads the number anew from the match. A click on the counter opens
 * the list, or closes it if it is open.
 */
namespace EmberAndOath.Client;

/// <summary>The number of a match's spectators and, for spectators themselves, the button that opens their emotes.</summary>
public sealed class SpectatorView(GameViewController gameViewController, ServerMatch mode) : Component
{
    private const float COUNTER_WIDTH = 280, COUNTER_HEIGHT = 136;

    public readonly PanelButton spectatorCountGo = new() { Bite = 28, Active = false };
    public readonly Seal emoteButton = new()
    {
        Symbol = "Thumb", Radius = 130, Place = Place.At(Spot.BOTTOM_RIGHT, HeaderPlayerListViewController.ROOM, 40), Active = false,
    };
    public readonly SpectatorListViewController spectatorListViewController = new() { gameViewController = gameViewController };
    public readonly SpectatorChatViewController spectatorChatViewController = new();

    private readonly Label spectatorCountLabel = new() { Format = TextStyle.NUMBER.Centred, Place = Place.Fill(20) };

    // Where spectators have the counter, players have their cards or, in the older layout, their rockets.
    private Place CounterPlace =>
        emoteButton.Active ? Place.At(Spot.BOTTOM_LEFT, 48, 48, COUNTER_WIDTH, COUNTER_HEIGHT)
        : gameViewController.CardDeckView is OldCardDeckView deck ? Place.At(Spot.BOTTOM_LEFT, 240, deck.CornerBottom, COUNTER_WIDTH, COUNTER_HEIGHT)
        : Place.At(Spot.TOP_LEFT, 400, 48, COUNTER_WIDTH, COUNTER_HEIGHT);

    public static SpectatorView Build(GameViewController match, ServerMatch mode)
    {
        var view = new SpectatorView(match, mode);
        view.spectatorCountGo.AddChild(view.spectatorCountLabel);
        view.spectatorCountGo.AddChild(new MapCover(match.cameraController) { Place = Place.Fill() });
        // Comes first among the children, so the list opens beneath the counter and the emote
        // button. The emotes come last, on a canvas with a sorting order of its own.
        var behind = new Box { Place = Place.Fill() };
        var emotes = new Canvas("Emotes", InGameChatViewController.SORTING_ORDER) { Place = Place.Fill() };
        var room = new Box
        {
            Name = "Spectators", Place = Place.Fill(), Behaviours = [view], Children = [behind, view.spectatorCountGo, view.emoteButton, emotes],
        };
        view.spectatorListViewController.Room = behind.SceneObject;
        view.spectatorChatViewController.Room = emotes.SceneObject;
        match.modePanels.AddChild(room);
        // The controllers sit on an object of their own under the match, apart from the rooms that
        // hold what they show.
        match.SceneObject.AddChild(new SceneObject("Spectators", view.spectatorListViewController, view.spectatorChatViewController));
        return view;
    }

    public void Show(bool spectator)
    {
        // Has to be set before the counter is placed, since CounterPlace reads the button's state
        // to tell spectators from players.
        emoteButton.Active = spectator;
        spectatorCountGo.Place = CounterPlace;
        UpdateSpectators();
    }

    public void UpdateSpectators()
    {
        // Without spectators the counter disappears, and with it the button that opens the list.
        spectatorCountGo.Active = mode.SpectatorCount > 0;
        spectatorCountLabel.Text = Formats.Write($"{mode.SpectatorCount} <sprite name=\"eye\">");
    }

    /// <summary>
    /// The list gets the names and the number as they are at the click, and a second click hides
    /// it.
    /// </summary>
    public void ButtonClick_ShowSpectatorList()
    {
        if (spectatorListViewController.IsOpen())
            spectatorListViewController.Hide();
        else
            spectatorListViewController.Show(spectatorCountGo.Rect, mode.SpectatorInfos, mode.SpectatorCount);
    }

    // The older deck has been hidden or shown.
    protected override void OnResized() => spectatorCountGo.Place = CounterPlace;

    protected override void Awake()
    {
        spectatorCountGo.onClick += ButtonClick_ShowSpectatorList;
        emoteButton.onClick += spectatorChatViewController.ButtonClick_OpenChat;
    }
}
