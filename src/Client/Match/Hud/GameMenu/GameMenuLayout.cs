/*
 * Builds the panel of the match menu, a column of five buttons over light rays. Build stores each
 * button in the view it is given, through which GameMenuViewController connects them and shows or
 * hides home and surrender. Plain gives four of them the same smaller size, so that the continue
 * button stands out.
 */
namespace EmberAndOath.Client;

internal static class GameMenuLayout
{
    private const float WIDTH = 1240, BUTTON = 1020;

    public static Modal Build(GameMenuView view)
    {
        var rays = new LightRays { Color = Palette.EMBER.Bright.Fade(0.12f), Source = Spot.TOP, Place = Place.Fill(16) };
        // Takes the rays out of the content's layout, as they fill the panel by their own Place
        // instead of taking a row above the column.
        rays.Sizing.IsFree = true;
        return new Modal(view)
        {
            PanelWidth = WIDTH,
            Title = Localization.Say(LocKey.GAME_MENU),
            Content =
            [
                rays,
                new Column
                {
                    Spacing = 46, Padding = new Edges(0, 20, 0, 40),
                    Children =
                    [
                        view.continueButton = new EmberButton
                        {
                            Text = Localization.Say(LocKey.CONTINUE), Width = BUTTON, Height = 200, TextSize = 92, Glow = 70,
                        },
                        view.settingsButton = Plain(LocKey.SETTINGS, "Settings"),
                        view.manualButton = Plain(LocKey.MANUAL, "Book"),
                        view.homeButton = Plain(LocKey.HOME, "Home"),
                        view.surrenderButton = Plain(LocKey.SURRENDER, "Surrender", ButtonKind.WAX),
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// All four share the width of the continue button but are 150 high instead of 200. Only
    /// surrendering departs from the iron kind.
    /// </summary>
    private static EmberButton Plain(LocKey text, string symbol, ButtonKind kind = ButtonKind.IRON) =>
        new() { Text = Localization.Say(text), Symbol = symbol, HasSymbolAtEdge = true, Kind = kind, Width = BUTTON, Height = 150 };
}
