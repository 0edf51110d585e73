namespace EmberAndOath.Client;

/// <summary>Makes a match by the rules that the player chooses, and remembers them.</summary>
public sealed class CreateMatchViewController : UIViewController, ITitleProvider
{
    public required PlayViewController playViewController;
    public required OfflineLobbyViewController offlineLobbyViewController;
    public required MapChooserViewController mapChooserViewController;

    private CreateMatchView view = null!;

    public override void Open()
    {
        base.Open();
        if (!StoredMatchRules.AreSound)
        {
            StoredMatchRules.Forget();
            AlertViewController.Instance.Tell(LocKey.ERROR_UNKNOWN_ERROR);
        }

        view.Show(StoredMatchRules.Read(), online: false);
    }

    public override void Close(Action? OnFinish) => base.Close(() => view.Hide(OnFinish));

    public string GetTitle() => Localization.LocalizeKey(LocKey.CREATE_CUSTOM_MATCH_PANEL_HEADER);

    /// <summary>Remembers the rules and goes on to the seats.</summary>
    public void CreateMatch(GameSettings settings)
    {
        StoredMatchRules.Write(settings);
        GoToOfflineLobby(settings);
    }

    public void GoToOfflineLobby(GameSettings settings)
    {
        offlineLobbyViewController.GameSettings = settings;
        playViewController.navigationController.Push(offlineLobbyViewController);
    }

    protected override void Awake()
    {
        base.Awake();
        view = CreateMatchLayout.Build(playViewController.Content);
        viewGo = view.SceneObject;
        view.OnCreateMatch += CreateMatch;
        view.map.OnShowAll += () => mapChooserViewController.Show(view.map, this);
    }
}
