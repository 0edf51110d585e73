namespace EmberAndOath.Client;

/// <summary>Shows a player's mission on the whole map, with everything that he has conquered for it.</summary>
public sealed class ObjectiveViewController() : UIModalViewController<ObjectiveView>(ObjectiveLayout.Build)
{
    private ObjectPool<ObjectiveItem, (int ObjectiveId, Player Player)> objectives = null!;
    private bool isClosing;

    public required GameViewController gameViewController;
    public required SceneObject objectiveCameraGo;

    /// <summary>Raised once it is gone.</summary>
    public Signal closedEvent = new();

    public Player Player { get; private set; } = null!;

    public void ShowObjective(Player player, bool isCompleted, UIViewController parent, Action closed)
    {
        closedEvent.SetListener(closed);
        ShowObjective(player, isCompleted, parent);
    }

    public void ShowObjective(Player player, bool isCompleted, UIViewController parent)
    {
        Player = player;
        string name = Localization.WrapInLtr(player.PlainName);

        // Somebody else's success bears his name, or whoever has lost would think that he has won.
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
        gameViewController.ViewObjective(Player);
        gameViewController.cameraController.camera.Layers = GameAssetHelper.Instance.behindMissionLayerMask;
        StartRoutine(Routines.NextFrame(() => SizeMarks(objectiveCameraGo.Get<ObjectiveCamera>()!.MapUnitsPerUnit)));
        view.bonusGo.Active = Player.game.gameSettings.HasReward();
        view.bonusLabel.Text = Localization.Say(LocKey.OBJECTIVE_TROPHY_BONUS, Constants.TROPHY_BOOST_FOR_OBJECTIVE);
        objectives.Set([(Player.ObjectiveId, Player)]);
    }

    public override void Close(Action? OnFinish)
    {
        // Two quick clicks must not lead on twice.
        bool isFirst = !isClosing;
        isClosing = true;
        base.Close(isFirst ? GiveMapBack + OnFinish + closedEvent.Invoke : OnFinish);
    }

    protected override void Connect()
    {
        view.objectiveContainer.Pool(out objectives, () => ObjectiveItem.Build(gameViewController));
        view.map.Camera = objectiveCameraGo.Get<ObjectiveCamera>()!;
        view.continueButton.onClick += HandleNavigationBack;
    }

    private void GiveMapBack()
    {
        if (gameViewController != null)
        {
            SizeMarks(null);
            gameViewController.ViewNormalMode();
        }

        objectiveCameraGo.Active = false;
    }

    // What stands on the map is made for the player's own camera, which may be anywhere.
    private void SizeMarks(float? picturedUnits)
    {
        foreach (ScreenSized mark in gameViewController.mapViewController.SceneObject.GetAllBelow<ScreenSized>())
            mark.PicturedUnits = picturedUnits;
    }
}
