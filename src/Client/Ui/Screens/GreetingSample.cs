/*
 * Greets a name in a modal with one button. The controller hands Build to its base class as the
 * way to make the view; Show writes the name before the modal is presented, and Connect makes the
 * button close it.
 */
namespace EmberAndOath.Client;

// The shortest complete screen: a view, its layout and its controller.
internal sealed class GreetingView : View
{
    /// <summary>
    /// Null until Build assigns it while listing the content.
    /// </summary>
    public Caption nameLabel = null!;
    public EmberButton closeButton = null!;

    public static Modal Build(GreetingView view) => new(view)
    {
        Title = Localization.Say(LocKey.FRIENDS),
        Content =
        [
            view.nameLabel = new Caption { Format = TextStyle.PANEL_TITLE.Centred },
            view.closeButton = new EmberButton { Text = Localization.Say(LocKey.OK), Width = 640 },
        ],
    };
}

internal sealed class GreetingViewController() : UIModalViewController<GreetingView>(GreetingView.Build)
{
    public void Show(string name)
    {
        view.nameLabel.Written = name;
        UIManager.PresentModal(this);
    }

    protected override void Connect() => view.closeButton.onClick += Close;
}
