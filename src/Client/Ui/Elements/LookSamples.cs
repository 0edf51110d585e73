/*
 * Lays out one cell for each ColorType above UNSUPPORTED, nine to a row, with the same colour on a
 * hexagon, a troop chip and an avatar above its name.
 */
namespace EmberAndOath.Client;

/// <summary>All player colours on the elements that show them.</summary>
internal static class LookSamples
{
    private const int COLUMNS = 9;
    private const float WIDTH = 420, HEIGHT = 340;

    [Sample]
    public static void Colors(TestStage stage)
    {
        stage.Add(new Backdrop { Darkness = 0.5f });
        foreach ((int index, ColorType color) in Enum.GetValues<ColorType>().Where(color => color > ColorType.UNSUPPORTED).Index())
        {
            // The index is counted after the filter, so no cell stays empty. Index 10 is in column
            // 1 of row 1, at x 460 and y 370; the division must stay an integer one.
            float x = 40 + index % COLUMNS * WIDTH, y = 30 + index / COLUMNS * HEIGHT;
            stage.Add(new ColorHexagon { PlayerColor = color, Place = Place.At(Spot.TOP_LEFT, x, y) });
            stage.Add(new TroopChip { PlayerColor = color, Count = index + 1, Place = Place.At(Spot.TOP_LEFT, x + 150, y + 30) });
            stage.Add(new AvatarHexagon
            {
                PlayerColor = color, Avatar = AvatarType.AVATAR_0 + index, Size = 150, Place = Place.At(Spot.TOP_LEFT, x + 250, y),
            });
            stage.Add(new Label
            {
                Text = color.ToString(), Format = TextStyle.LEAST.Centred, Place = Place.At(Spot.TOP_LEFT, x, y + 160, WIDTH - 30, 60),
            });
        }
    }
}
