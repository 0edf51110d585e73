namespace EmberAndOath.Client;

/// <summary>
/// The view of most small pop-ups: a title, a picture, a short text, and buttons. The view of a pop-up derives from it and adds the
/// buttons.
/// </summary>
public abstract class NoticeView : View
{
    public const float WIDTH = 1760, INNER = WIDTH - 2 * Panel.MARGIN;

    public Modal frame = null!;
    public Caption contentLabel = null!;

    /// <param name="picture">Is centred above the text.</param>
    protected Modal Build(LocKey title, StageTone tone, Widget picture, params Widget[] below)
    {
        picture.Place = Place.At(Spot.CENTRE);
        return frame = new Modal(this)
        {
            Title = Localization.Say(title),
            PanelWidth = WIDTH,
            Content =
            [
                new Stage { Tone = tone, Width = INNER, Height = 480, Children = [picture] },
                contentLabel = new Caption { Format = TextStyle.Body(60, 500).Centred with { Wrap = true }, Width = INNER - 80 },
                .. below,
            ],
        };
    }

    protected static Seal Emblem(string symbol) => new() { Kind = SealKind.SWORN, Symbol = symbol, Radius = 170, Touchable = false };

    protected static EmberButton Answer(LocKey text, ButtonKind kind = ButtonKind.EMBER) =>
        new() { Text = Localization.Say(text), Kind = kind, Glow = kind == ButtonKind.EMBER ? 60 : 0, Width = 720, Height = 168 };

    /// <summary>Is pressed by Enter, too.</summary>
    protected static EmberButton OnlyAnswer(LocKey text, ButtonKind kind = ButtonKind.EMBER)
    {
        EmberButton button = Answer(text, kind);
        button.SceneObject.Add(new EnterKey());
        return button;
    }

    protected static Row Answers(params Widget[] buttons) => new() { Spacing = 60, Padding = new Edges(0, 20, 0, 10), Children = buttons };
}
