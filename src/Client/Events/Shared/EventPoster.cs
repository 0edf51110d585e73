using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The picture, title and leagues of an event on a background in its colour, which is darker behind the texts.</summary>
public class EventPoster : Stage
{
    private const float SHADE_LENGTH = 600;

    private static readonly Gradient SHADE = new(Palette.INK.Fade(0), Palette.INK.Fade(0.68f));

    public readonly EventCup cup = new();
    public readonly Caption titleLabel = new() { Format = TextStyle.Display(96).Outlined(6), LocalizesAlignment = true };
    public readonly Caption leaguesLabel = new() { Format = TextStyle.Body(50).Outlined(5) };

    public EventPoster() => AddChild(cup);

    /// <summary>The width for the cup on the left. At 0 the cup is in the middle above the texts.</summary>
    public float CupRoom { get; set => ChangeLook(ref field, value); }

    public static StageTone ToneOf(GameEventType type) => type switch
    {
        GameEventType.FOG_OF_WAR => StageTone.TEAL,
        GameEventType.TOKEN_MADNESS => StageTone.OCHRE,
        GameEventType.MAX_CARDS or GameEventType.MAX_CARDS_DRAFT => StageTone.BLUE,
        _ => type.IsEliminationEvent() ? StageTone.PLUM : type.IsCollectionEvent() ? StageTone.TEAL : StageTone.EMBER,
    };

    public void ShowEvent(GameEvent gameEvent, int serie)
    {
        Tone = ToneOf(gameEvent.type);
        cup.Show(gameEvent.type);
        titleLabel.Text = Localization.Prepare(EventTexts.Title(gameEvent.type, serie));
        leaguesLabel.ShowUnlessEmpty(Localization.Prepare(EventTexts.Leagues(gameEvent)));
    }

    protected override void OnResized() =>
        LightAt = CupRoom > 0 ? new SKPoint(CupRoom / 2 / MathF.Max(1, Width), 0.46f) : new SKPoint(0.5f, 0.4f);

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, Bite);
        DrawGround(canvas, plate);
        float left = CupRoom * 0.7f;
        canvas.Fill(plate, CupRoom > 0 ? SHADE.Across(left, left + SHADE_LENGTH) : SHADE.Down(Height * 0.52f, Height * 0.74f));
        DrawEdge(canvas, plate);
    }
}
