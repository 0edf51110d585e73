/*
 * Turns a table of leagues into medals of one size. Draw builds each from back to front: laurels
 * if there are stars, the hexagon with its darker face, the emblem, and last the stars over the
 * lower edge. Everything is placed around one shared centre, so moving that moves the whole medal.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>One medal for each league. Metal, emblem, stars and laurels all show how high it is, so that nobody has to know each sign.</summary>
public static class MedalPictures
{
    private const int SIZE = 192;
    /// <summary>
    /// Lies at (96, 92), 4 pixels above the true middle, which leaves room for the stars that hang
    /// below the hexagon.
    /// </summary>
    private static readonly SKPoint centre = new(SIZE / 2f, SIZE / 2f - 4);

    /// <summary>
    /// No two rows share icon, metal and stars together; neighbours such as Medal_4 and Medal_5
    /// differ by a single star, so a change to one row must keep it distinct.
    /// </summary>
    private static readonly (string Name, string Icon, Tones Metal, int Stars)[] leagues =
    [
        ("Medal_Training", "plain-dagger", Tones.Iron, 0),
        ("Medal_0", "broadsword", Tones.Wood, 0),
        ("Medal_1", "crossed-swords", Tones.Wood, 1),
        ("Medal_2", "crossed-swords", Tones.Iron, 0),
        ("Medal_3", "crossed-swords", Tones.Iron, 1),
        ("Medal_4", "swords-emblem", Tones.Silver, 1),
        ("Medal_5", "swords-emblem", Tones.Silver, 2),
        ("Medal_6", "swords-emblem", Tones.Brass, 1),
        ("Medal_7", "swords-emblem", Tones.Brass, 2),
        ("Medal_8", "griffin-shield", Tones.Verdigris, 2),
        ("Medal_9", "flame", Tones.Ember, 2),
        ("Medal_10", "flame", Tones.Ember, 3),
        ("Medal_11", "imperial-crown", Tones.Wax, 3),
    ];

    [InAtlas("medals", "medals")]
    public static IEnumerable<Sprite> All() => leagues.Select(league =>
        new Sprite(league.Name, SIZE, SIZE, canvas => Draw(canvas, league.Icon, league.Metal, league.Stars)));

    private static void Draw(SKCanvas canvas, string icon, Tones metal, int stars)
    {
        float height = stars == 0 ? 124 : 112;
        if (stars > 0)
        {
            // The laurels widen with the stars: 77, 81 and 85 pixels to each side for one, two and
            // three. At 85 they reach from 7 to 177 in height.
            float reach = 73 + 4 * stars;
            using SKPath laurels = IconSets.Shape("laurels").Fitted(SKRect.Create(centre.X - reach, centre.Y - reach, 2 * reach, 2 * reach));
            canvas.Cut(laurels, metal, SIZE);
        }

        using SKPath edge = Shapes.Hexagon(centre, height);
        using SKPath face = Shapes.Hexagon(centre, height * 0.8f);
        canvas.Cut(edge, metal, SIZE);
        Grounds.Fill(canvas, face, metal.Deep, metal.Deep.Towards(metal.Shade, 0.5f), metal.Shade);
        Grounds.Edge(canvas, face, 4);

        float room = height * 0.5f;
        using SKPath emblem = IconSets.Shape(icon).Fitted(SKRect.Create(centre.X - room / 2, centre.Y - room / 2 - 3, room, room));
        canvas.Cut(emblem, metal, SIZE * 0.6f);

        for (int i = 0; i < stars; i++)
        {
            // Centres the row: three stars stand at 64, 96 and 128, two at 80 and 112. Each is 30
            // wide, which leaves a gap of 2.
            float x = centre.X + (i - (stars - 1) / 2f) * 32;
            using SKPath star = IconSets.Shape("round-star").Fitted(SKRect.Create(x - 15, centre.Y + height / 2 - 10, 30, 30));
            // Moves the lighter tones one place down, so that the stars stand out from a hexagon
            // of the same metal.
            canvas.Cut(star, new Tones(metal.Light, metal.Light, metal.Middle, metal.Deep), SIZE * 0.6f);
        }
    }
}
