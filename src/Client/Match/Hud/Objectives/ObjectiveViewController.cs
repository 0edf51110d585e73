namespace EmberAndOath.Client;

/// <summary>Shows a player's objective on the whole map, with what he has already conquered for it.</summary>
public sealed class ObjectiveViewController() : UIModalViewController<ObjectiveView>(ObjectiveLayout.Build)
{
    private ObjectPool<ObjectiveItem, (int ObjectiveId, Player Player)> objectives = null!;
    private bool isClosing;

    public required GameViewController gameViewController;
    public required SceneObject objectiveCameraGo;

    /// <summary>Raised once the panel has closed.</summary>
    public Signal closedEvent = new();

    public Player Player { get; private set; } = null!;

    public void ShowObjective(Player player, bool isCompleted, UIViewController parent)
    {
        Player = player;
        string name = Localization.WrapInLtr(player.PlainName);

        // Another player's completed objective has his name in the title, so that the viewer doesn't take it for his own victory.
        view.panel.Title = !isCompleted ? Localization.Say(LocKey.OBJECTIVE_PLAYER, name)
            : player.game.IsPlayerLocal(player) ? Localization.Say(LocKey.OBJECTIVE_COMPLETE)
            : Localization.Prepare($"{name}: {Localization.LocalizeKey(LocKey.OBJECTIVE_COMPLETE)}");
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        isClosing = false;
        objectiveCameraGo.Active = true;
        gameViewController.MapModes.ShowObjective(Player);
        gameViewController.cameraController.camera.Layers = GameAssetHelper.Instance.behindMissionLayerMask;
        StartRoutine(Routines.NextFrame(() => gameViewController.MapModes.PicturedUnits = objectiveCameraGo.Get<ObjectiveCamera>()!.MapUnitsPerUnit));
        view.bonusGo.Active = Player.game.gameSettings.objectives && PointsTables.AreUsedIn(Player.game.gameSettings);
        view.bonusLabel.Text = Localization.Say(LocKey.OBJECTIVE_TROPHY_BONUS, Constants.TROPHY_BOOST_FOR_OBJECTIVE);
        objectives.Set([(Player.ObjectiveId, Player)]);
    }

    public override void Close(Action? OnFinish)
    {
        // A second click while the panel closes must not raise closedEvent again.
        if (isClosing)
        {
            base.Close(OnFinish);
            return;
        }

        isClosing = true;
        base.Close(() =>
        {
            GiveMapBack();
            OnFinish?.Invoke();
            closedEvent.Invoke();
        });
    }

    protected override void Connect()
    {
        view.objectiveContainer.Pool(out objectives, () => ObjectiveItem.Build(gameViewController));
        view.map.Camera = objectiveCameraGo.Get<ObjectiveCamera>()!;
        view.continueButton.onClick += HandleNavigationBack;
    }

    // The marks belong to the map, which outlasts this panel if the match gets another state.
    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (objectiveCameraGo.Active && gameViewController.mapViewController != null)
            gameViewController.MapModes.PicturedUnits = null;
    }

    private void GiveMapBack()
    {
        if (gameViewController != null)
        {
            gameViewController.MapModes.PicturedUnits = null;
            gameViewController.ViewNormalMode();
        }

        objectiveCameraGo.Active = false;
    }
}
