/*
 * Connects the match form with the stored rules, the map screens and the two kinds of lobby. Open
 * loads the last rules into the form; a click on create comes back through OnCreateMatch to
 * CreateMatch, which stores the rules and goes to the online or offline lobby. Online must be set
 * before Open, since the form hides some controls by it.
 */
namespace EmberAndOath.Client;

/// <summary>Creates a match with the rules that the player chooses.</summary>
public sealed class CreateMatchViewController() : UIViewController<CreateMatchView>(CreateMatchLayout.Build), ITitleProvider
{
    /// <summary>Whether the match is created on the server, so that other people can join.</summary>
    public bool Online { get; set; }

    private static PlayViewController Panel => Screens.Get<PlayViewController>();

    public override void Open()
    {
        base.Open();
        // Checked before Show, which turns the numbers into indices: 1 troop would become index
        // -1. After Forget, Read returns defaults for the numbers that were checked, so the form
        // can still open.
        if (!StoredMatchRules.AreSound)
        {
            StoredMatchRules.Forget();
            AlertViewController.Instance.Tell(LocKey.ERROR_UNKNOWN_ERROR);
        }
        view.Show(StoredMatchRules.Read(), Online);
    }

    public string GetTitle() => Localization.LocalizeKey(LocKey.CREATE_CUSTOM_MATCH_PANEL_HEADER);

    /// <summary>Stores the rules for the next time, and opens the lobby.</summary>
    public void CreateMatch(GameSettings settings)
    {
        // Without a chosen custom map the browser opens instead and nothing is stored. Choosing a
        // map only fills the form, so the player has to click create again.
        if (settings.mapType == MapType.CUSTOM && string.IsNullOrEmpty(settings.customMapId))
        {
            SelectCustomMap();
            return;
        }

        StoredMatchRules.Write(settings);
        if (Online)
        {
            CreateOnlineMatch(settings);
            return;
        }

        settings.handicap = false;   // what was chosen for matches with other people stays stored
        GoToOfflineLobby(settings);
    }

    public void CreateOnlineMatch(GameSettings settings) => OnlineLobbyViewController.Create(settings, this, GoToOnlineLobby);

    public void GoToOfflineLobby(GameSettings settings)
    {
        OfflineLobbyViewController lobby = Screens.Get<OfflineLobbyViewController>();
        // The rules are handed over before the lobby is pushed, so it has them when it opens.
        lobby.GameSettings = settings;
        Panel.Push(lobby);
    }

    public void GoToOnlineLobby(long matchId, GameSettings settings) => Panel.Push(OnlineLobbyViewController.For(matchId, settings));

    public void SelectCustomMap()
    {
        MapBrowserViewController browser = Screens.Get<MapBrowserViewController>();
        browser.OnSelectMap.SetListener(map =>
        {
            view.map.CurrentCustomMapId = map.mapId;
            view.map.CurrentCustomMapVersion = map.version;
            view.map.UpdateUI();
        });
        browser.Show(this);
    }

    protected override void Connect()
    {
        view.OnCreateMatch += CreateMatch;
        view.map.OnSelectCustomMap += SelectCustomMap;
        view.map.OnShowAll += () => Screens.Get<MapChooserViewController>().Show(view.map, this);
    }
}
