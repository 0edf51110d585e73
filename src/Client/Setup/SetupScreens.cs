namespace EmberAndOath.Client;

/// <summary>Builds the screens in which a match is set up, for any menu that leads to them.</summary>
public sealed class SetupScreens
{
    public SetupScreens(SceneObject root)
    {
        var maps = new MapChooserViewController();
        var lobby = new OfflineLobbyViewController { playViewController = Play };
        Creation = new CreateMatchViewController { playViewController = Play, offlineLobbyViewController = lobby, mapChooserViewController = maps };
        root.AddChild(new SceneObject("Play", Play));
        root.AddChild(new SceneObject("Match setup", maps, lobby, Creation));
    }

    public PlayViewController Play { get; } = new();

    public CreateMatchViewController Creation { get; }
}
