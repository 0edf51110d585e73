namespace EmberAndOath.Client;

/// <summary>
/// A view in front of a darkened screen, as high as its content: <c>new Modal(view) { Title = …, Content = [ … ] }</c>.
/// Its close button does what the back key does.
/// </summary>
public sealed class Modal : ViewFrame
{
    private static readonly Edges PADDING = new(Panel.MARGIN, Panel.MARGIN + TitlePlate.HEIGHT / 2, Panel.MARGIN, Panel.MARGIN);
    private static readonly Edges ALERT_PADDING = new(90, Panel.MARGIN + Seal.ALERT_RADIUS, 90, 96);

    private readonly Column column;
    private readonly ModalPanel panel;

    /// <param name="emblem">For alerts: a symbol on the upper edge, instead of a title.</param>
    public Modal(View view, string? emblem = null) : base(view)
    {
        bool isAlert = emblem is not null;
        AddChild(new Dim());
        column = AddChild(new Column
        {
            Place = Place.Centre(isAlert ? ModalPanel.ALERT : ModalPanel.NARROW, 0),
            Padding = isAlert ? ALERT_PADDING : PADDING,
            Spacing = isAlert ? 64 : 40,
            FitsHeight = true,
            Children = [panel = isAlert ? new ModalPanel { Emblem = emblem } : new ModalPanel()],
        });
        panel.Place = Place.Fill();
        panel.Sizing.IsFree = true;
        panel.closeButton.onClick += GoBack;
        Animate(Motion.PutDown(Group, column.Transform));
    }

    public string Title
    {
        get => panel.Title;
        set => panel.Title = value;
    }

    public float PanelWidth
    {
        set => column.Width = value;
    }

    /// <summary>The distance below the middle of the screen, which leaves room above the modal.</summary>
    public float Lowered
    {
        set => column.Rect.AnchoredPosition = new(0, -value);
    }

    /// <summary>The modal itself, without the darkened screen around it.</summary>
    public RectTransform Sheet => column.Rect;

    public Button CloseButton => panel.closeButton;

    public bool CanClose
    {
        set => panel.CanClose = value;
    }

    protected override Widget Room => column;
}
