/*
 * Paints the land of one league and labels it. The widget is pooled: the constructor builds the
 * medal and ribbon once, and Initialize gives them a league each time. LeagueRoadView then sets
 * the position and width, which Draw fills.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The background of a league's part of the road, with the league's medal and name at its start.</summary>
public sealed class LeagueMark : Widget, IPoolObject<int>
{
    private const float MEDAL = 330, INSET = 50, POST = 790;
    private static readonly Accent[] TONES = [Palette.TEAL, Palette.BRASS, Palette.WAX, Palette.SKY];
    /// <summary>
    /// One gradient for each tone, in the same order, so one index serves both arrays. With four
    /// tones, league 5 uses index 5 % 4 = 1, the brass one.
    /// </summary>
    private static readonly Gradient[] LANDS =
        [.. TONES.Select(tone => new Gradient((0, tone.Dark.Fade(0.92f)), (0.45f, tone.Deep.Fade(0.85f)), (1, tone.Deep.Fade(0.35f))))];

    private readonly Image leagueIcon = new()
    {
        Touchable = false, KeepsAspect = true, Place = Place.At(Spot.TOP_LEFT, INSET, 30, MEDAL, MEDAL),
    };
    private readonly Ribbon label = new() { Place = Place.At(Spot.TOP_LEFT, INSET + MEDAL + 10, 70, 580, 130) };
    private int league;

    public LeagueMark()
    {
        Touchable = false;
        Place = Place.Left(0, 0, 0, LeagueRoadLayout.ROAD);
        AddChild(label);
        AddChild(leagueIcon);
    }

    public void Initialize(int league)
    {
        // The field is passed by reference because Draw picks its colours from it.
        ChangeLook(ref this.league, league);
        leagueIcon.Sprite = LeagueUtils.GetLeagueIcon(league);
        label.Text = Localization.Prepare(LeagueUtils.GetLeagueName(league));
    }

    protected override void Draw(SKCanvas canvas)
    {
        var land = SKRect.Create(Width, Height);
        canvas.Fill(land, LANDS[league % TONES.Length].Down(0, Height));
        canvas.Save();
        // The rays spread from the middle of the medal and reach far, so they are clipped to keep
        // them out of the neighbouring leagues.
        canvas.ClipRect(land);
        canvas.Rays(new SKPoint(INSET + MEDAL / 2, 30 + MEDAL / 2), 1900, 36, TONES[league % TONES.Length].Light, 0.14f);
        canvas.Restore();
        canvas.Fill(SKRect.Create(0, 0, Width, 14), Palette.INK);
        canvas.Fill(SKRect.Create(0, 0, 18, POST), Palette.INK);
        canvas.Fill(SKRect.Create(0, 4, Width, 5), Palette.BRASS.Bright);
        // The brass is inset in the ink post: 5 + 8 + 5 makes its width of 18, and 4 is left free
        // at each end.
        canvas.Fill(SKRect.Create(5, 4, 8, POST - 8), Palette.BRASS.Bright);
    }
}
