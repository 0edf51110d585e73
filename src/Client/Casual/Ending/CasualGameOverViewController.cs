namespace EmberAndOath.Client;

/// <summary>The result of a casual game in plain words, without the road of rewards.</summary>
public sealed class CasualGameOverViewController : UIModalViewController
{
    public required CasualGameViewController gameViewController;

    private readonly Caption resultLabel = new() { Format = TextStyle.SCREEN_TITLE.Centred, Width = 1500, Height = 160 };

    public override void Open()
    {
        base.Open();
        resultLabel.Text = Localization.Say(gameViewController.Game?.LocalPlayer?.State switch
        {
            null => LocKey.GAME_OVER_MATCH_FINISHED,
            CasualPlayerState.WON => LocKey.GAME_OVER_VICTORY,
            _ => LocKey.GAME_OVER_DEFEAT,
        });
    }

    public override void HandleNavigationBack() { }

    public void ButtonClick_Home() => Close(gameViewController.Quit);

    protected override void Awake()
    {
        base.Awake();
        var view = new ResultView();
        var home = new EmberButton { Text = Localization.Say(LocKey.HOME), Width = 640, Height = 168 };
        UIManager.Instance.modalUI.AddChild(new Modal(view, emblem: "Flame") { CanClose = false, Content = [resultLabel, home] });
        (viewGo, animController) = (view.SceneObject, view.animController);
        home.onClick += ButtonClick_Home;
    }

    private sealed class ResultView : View;
}
