namespace EmberAndOath.Client;

/// <summary>
/// What most small pop-ups are: a title, a picture on a stage, a few sentences, and buttons. A pop-up's own view derives from
/// it and adds its buttons.
/// </summary>
public abstract class NoticeView : View
{
    public const float WIDTH = 1760, INNER = WIDTH - 2 * Panel.MARGIN;

    public Modal frame = null!;
    public Caption contentLabel = null!;

    /// <param name="picture">Stands in the middle of the stage.</param>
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

    protected static Row Answers(params Widget[] buttons) => new() { Spacing = 60, Padding = new Edges(0, 20, 0, 10), Children = buttons };
}
