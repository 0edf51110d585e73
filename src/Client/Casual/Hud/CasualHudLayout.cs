/*
 * Builds the overlay of the casual game as one canvas and returns the CasualHud that gives access
 * to its parts. The nested initializers assign each widget to the hud while the tree is being
 * created, so the hud is complete only when Build returns. PlaceOfHint serves both the first
 * layout and CasualHud, which calls it again when a banner comes or goes.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

internal static class CasualHudLayout
{
    private const int SORTING_ORDER = 10;
    /// <summary>
    /// The settings panel starts at TOP + BAR + 40 = 228, so a change of TOP or BAR moves it along
    /// with the power bar.
    /// </summary>
    private const float EDGE = 48, TOP = 36, BAR = 152, BANNER = 170;

    public static CasualHud Build(SceneObject scene)
    {
        var hud = new CasualHud();
        scene.AddChild(new Canvas("Hud", SORTING_ORDER)
        {
            Behaviours = [hud.group = new Group()],
            Children =
            [
                hud.settingsButton = new ToolButton { Symbol = "Settings", Place = Place.At(Spot.TOP_LEFT, EDGE, TOP) },
                BuildPowerBar(hud),
                new Overlay(hud.hintWords,
                    hud.hintToast = new Toast { Text = Localization.Say(LocKey.CASUAL_GAME_HINT), Place = PlaceOfHint(aboveBanner: false) }),
                BuildSettings(hud),
            ],
        });
        return hud;
    }

    /// <summary>
    /// The distance from the bottom is 48 without a banner and 170 + 48 / 2 = 194 with one, which
    /// leaves a gap of 24 above the banner's 170.
    /// </summary>
    public static Place PlaceOfHint(bool aboveBanner) => Place.At(Spot.BOTTOM, 0, aboveBanner ? BANNER + EDGE / 2 : EDGE);

    private static Panel BuildPowerBar(CasualHud hud)
    {
        // The row is the visible parent of the shares, while the pool comes out through items. It
        // has to exist before the panel, because CasualPowerBar requires it when it is created.
        Row shares = new Row { Place = Place.Fill(), Across = Align.STRETCH }
            .Pool(out ObjectPool<CasualPowerBarItem, CasualPowerBarItemData> items, () => new CasualPowerBarItem());
        return new Panel
        {
            Bite = 30,
            Place = Place.Top(BAR, 268, TOP, EDGE),
            Behaviours = [hud.powerBar = new CasualPowerBar { itemPool = items }],
            Children = [new Box { Place = Place.Fill(36, 30, 36, 30), Children = [shares, new InkFrame { Place = Place.Fill() }] }],
        };
    }

    // A small panel, because the game isn't paused while it is open.
    private static EdgePanel BuildSettings(CasualHud hud) => new(hud.settings, Spot.LEFT)
    {
        Place = Place.At(Spot.TOP_LEFT, EDGE, TOP + BAR + 40, 860, 468),
        Content =
        [
            new Column
            {
                Place = Place.Fill(Panel.MARGIN), Spacing = 40, Across = Align.STRETCH,
                Children =
                [
                    hud.continueButton = new EmberButton { Text = Localization.Say(LocKey.CONTINUE), Height = 150 },
                    hud.surrenderButton = new EmberButton
                    {
                        Text = Localization.Say(LocKey.SURRENDER), Symbol = "Surrender", Kind = ButtonKind.WAX, Height = 150,
                    },
                ],
            },
        ],
    };

    private sealed class InkFrame : Widget
    {
        protected override void Draw(SKCanvas canvas) => canvas.Outline(Shapes.Rounded(SKRect.Create(Width, Height), 4), Palette.INK, 8);
    }
}
