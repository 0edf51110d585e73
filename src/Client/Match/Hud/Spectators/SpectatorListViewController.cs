namespace EmberAndOath.Client;

/// <summary>Lists the spectators. The list isn't updated while it is open.</summary>
public sealed class SpectatorListViewController() : UIViewController<SpectatorListView>(SpectatorListView.Build), INavigatable
{
    public required GameViewController gameViewController;

    /// <param name="count">Of all spectators; the server names only the first few.</param>
    public void Show(RectTransform buttonTransform, List<SpectatorInfo> named, int count)
    {
        gameViewController.HideAllBreakdowns();
        view.Show(buttonTransform, named, count);
        Open();
    }

    public override void Open()
    {
        base.Open();
        UIFocusController.Instance.PushWhile(WhileOpen, this);
    }

    public void Hide() => Close();

    public void HandleNavigationBack() => Hide();

    public void ButtonClick_HideSpectators()
    {
        if (IsOpen())
            Hide();
    }

    protected override void Connect() => view.closeArea.onClick += ButtonClick_HideSpectators;
}
