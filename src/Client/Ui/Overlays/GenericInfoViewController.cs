namespace EmberAndOath.Client;

/// <summary>A modal with a title and a text, opened by the "i" buttons.</summary>
public sealed class GenericInfoViewController() : UIModalViewController<GenericInfoView>(GenericInfoView.Build)
{
    /// <summary>Prepares both texts for display.</summary>
    public void Show(string title, string content, UIViewController parent)
    {
        view.frame.Title = Localization.Prepare(title);
        view.contentLabel.Text = Localization.Prepare(content);
        parent.Present(this);
    }
}

public sealed class GenericInfoView : View
{
    public Modal frame = null!;
    public Caption contentLabel = null!;

    public static Modal Build(GenericInfoView view) => view.frame = new Modal(view)
    {
        PanelWidth = ModalPanel.ALERT,
        Content = [view.contentLabel = new Caption { Format = TextStyle.PARAGRAPH.Centred }],
    };
}
