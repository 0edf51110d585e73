namespace EmberAndOath.Client;

/// <summary>
/// Covers the screen while the game waits for the server. Calls aren't counted: one <see cref="Hide"/> ends any number of
/// <see cref="Show"/>. It gives way to the panel of a lost connection, whose button it would cover.
/// </summary>
public sealed class SpinnerViewController : Singleton<SpinnerViewController>, INavigatable
{
    private SpinnerView view = null!;

    public bool IsOpen { get; private set; }

    public void Show()
    {
        if (IsOpen || Screens.Find<LostConnectionViewController>() is { IsWaiting: true })
            return;

        IsOpen = true;
        view.Show();
        UIFocusController.Instance?.Push(this);
    }

    public void Hide()
    {
        if (!IsOpen)
            return;

        IsOpen = false;
        UIFocusController.Instance?.Remove(this);
        view.Hide(null);
    }

    /// <summary>Does nothing, as a running request can't be cancelled.</summary>
    public void HandleNavigationBack() { }

    protected override void Awake()
    {
        base.Awake();
        view = new SpinnerView();
        UIManager.Instance.overlayUI.AddChild(new Page(view)
        {
            Children = [new Dim { Strength = 0.5f }, new BusyFlames { Radius = 92, Place = Place.At(Spot.CENTRE) }],
        });
    }

    private sealed class SpinnerView : View;
}
