namespace EmberAndOath.Client;

/// <summary>A modal nearly as large as the screen, for tabs and lists. Each widget of its content needs a place of its own.</summary>
public sealed class LargeModal : ViewFrame
{
    public const float WIDTH = 3600;

    private const float TOP = 130, BOTTOM = 80, BELOW_TITLE = 116, USUAL_HEIGHT = 1950;

    private readonly ModalPanel panel;
    private readonly Box room = new() { Place = Place.Fill(Panel.MARGIN, BELOW_TITLE, Panel.MARGIN, Panel.MARGIN) };

    public LargeModal(View view) : base(view)
    {
        AddChild(new Dim());
        panel = AddChild(new ModalPanel { Place = Place.Middle(WIDTH, TOP, BOTTOM), Children = [room] });
        room.SceneObject.SetAsFirstSibling();
        panel.closeButton.onClick += GoBack;
        Animate(Motion.PutDown(Group, panel.Transform));
    }

    public string Title
    {
        get => panel.Title;
        set => panel.Title = value;
    }

    public float PanelWidth
    {
        set => panel.Width = value;
    }

    /// <summary>Keeps the usual height in narrow windows, which are higher than the content needs. Must be set after the width.</summary>
    public bool KeepsHeight
    {
        init
        {
            if (value)
                panel.Place = Place.At(Spot.CENTRE, 0, (TOP - BOTTOM) / 2, panel.Width, USUAL_HEIGHT);
        }
    }

    protected override Widget Room => room;
}
