namespace EmberAndOath.Client;

/// <summary>The number of a match's spectators and, for spectators themselves, the button that opens their emotes.</summary>
public sealed class SpectatorView(GameViewController gameViewController, ServerMatch mode) : Component
{
    private const float COUNTER_WIDTH = 280, COUNTER_HEIGHT = 136;

    // The places of the counter. Where spectators have it, players have their cards or, in the older layout, their rockets.
    private static readonly Place OF_SPECTATORS = Place.At(Spot.BOTTOM_LEFT, 48, 48, COUNTER_WIDTH, COUNTER_HEIGHT),
        OF_PLAYERS = Place.At(Spot.TOP_LEFT, 400, 48, COUNTER_WIDTH, COUNTER_HEIGHT),
        OF_PLAYERS_IN_OLDER_LAYOUT = Place.At(Spot.BOTTOM_LEFT, 240, 48, COUNTER_WIDTH, COUNTER_HEIGHT);

    public readonly PanelButton spectatorCountGo = new() { Bite = 28, Active = false };
    public readonly Seal emoteButton = new()
    {
        Symbol = "Thumb", Radius = 130, Place = Place.At(Spot.BOTTOM_RIGHT, HeaderPlayerListViewController.ROOM, 40), Active = false,
    };
    public readonly SpectatorListViewController spectatorListViewController = new() { gameViewController = gameViewController };
    public readonly SpectatorChatViewController spectatorChatViewController = new();

    private readonly Label spectatorCountLabel = new() { Format = TextStyle.NUMBER.Centred, Place = Place.Fill(20) };

    public static SpectatorView Build(GameViewController match, ServerMatch mode)
    {
        var view = new SpectatorView(match, mode);
        view.spectatorCountGo.AddChild(view.spectatorCountLabel);
        view.spectatorCountGo.AddChild(new MapCover(match.cameraController) { Place = Place.Fill() });
        var behind = new Box { Place = Place.Fill() };
        var emotes = new Canvas("Emotes", InGameChatViewController.SORTING_ORDER) { Place = Place.Fill() };
        var room = new Box
        {
            Name = "Spectators", Place = Place.Fill(), Behaviours = [view], Children = [behind, view.spectatorCountGo, view.emoteButton, emotes],
        };
        view.spectatorListViewController.Room = behind.SceneObject;
        view.spectatorChatViewController.Room = emotes.SceneObject;
        match.modePanels.AddChild(room);
        match.SceneObject.AddChild(new SceneObject("Spectators", view.spectatorListViewController, view.spectatorChatViewController));
        return view;
    }

    public void Show(bool spectator)
    {
        emoteButton.Active = spectator;
        spectatorCountGo.Place = spectator ? OF_SPECTATORS : SettingsController.NewInGameUI ? OF_PLAYERS : OF_PLAYERS_IN_OLDER_LAYOUT;
        UpdateSpectators();
    }

    public void UpdateSpectators()
    {
        spectatorCountGo.Active = mode.SpectatorCount > 0;
        spectatorCountLabel.Text = Formats.Write($"{mode.SpectatorCount} <sprite name=\"eye\">");
    }

    public void ButtonClick_ShowSpectatorList()
    {
        if (spectatorListViewController.IsOpen())
            spectatorListViewController.Hide();
        else
            spectatorListViewController.Show(spectatorCountGo.Rect, mode.SpectatorInfos, mode.SpectatorCount);
    }

    protected override void Awake()
    {
        spectatorCountGo.onClick += ButtonClick_ShowSpectatorList;
        emoteButton.onClick += spectatorChatViewController.ButtonClick_OpenChat;
    }
}
