namespace EmberAndOath.Client;

/// <summary>
/// A view in front of a darkened screen, as high as its content: <c>new Modal(view) { Title = …, Content = [ … ] }</c>.
/// Its close button does what the back key does.
/// </summary>
public sealed class Modal : ViewFrame
{
    private readonly Column column;
    private readonly ModalPanel panel;

    public Modal(View view) : base(view)
    {
        AddChild(new Dim());
        AddChild(column = new Column
        {
            Place = Place.Centre(ModalPanel.NARROW, 0),
            Padding = new Edges(Panel.MARGIN, Panel.MARGIN + TitlePlate.HEIGHT / 2, Panel.MARGIN, Panel.MARGIN),
            Spacing = 40,
            FitsHeight = true,
            Children = [panel = new ModalPanel { Place = Place.Fill() }],
        });
        panel.Sizing.IsFree = true;
        panel.closeButton.onClick += static () => UIFocusController.Instance?.GoBack();
        Animate(Motion.PutDown(Group, column.Transform));
    }

    public string Title
    {
        get => panel.Title;
        set => panel.Title = value;
    }

    public float PanelWidth
    {
        set => column.Place = Place.Centre(value, column.Height);
    }

    public bool CanClose
    {
        set => panel.CanClose = value;
    }

    public IEnumerable<Widget> Content
    {
        init
        {
            foreach (Widget widget in value)
                column.AddChild(widget);
        }
    }
}
