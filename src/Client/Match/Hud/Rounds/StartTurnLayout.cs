/*
 * Lays out the panel that shows a round's income, with troops on one side, energy on the other and
 * a button to continue. Build calls BuildSide once for each half and hands the parts that change
 * later to the fields of StartTurnViewController, which fills them at each Show.
 */
namespace EmberAndOath.Client;

internal static class StartTurnLayout
{
    private const float WIDTH = 2240, ICON = 300, HEAD = 360, LIGHT = 520;

    public static Modal Build(StartTurnViewController view)
    {
        Column troops = BuildSide(LargeShapes.RALLY, WoodcutImage.BONE, out view.troopsFlyingIcon, out view.mainTroopsLabel,
            out view.troopBreakdownPool);
        // Only the troops have a minimum. The controller may hide the caption, but the box around
        // it keeps its height of 60, so the column doesn't shrink.
        troops.AddChild(new Box
        {
            Height = 60,
            Children =
            [
                view.minTroopsLabel = new Caption
                {
                    Format = TextStyle.SMALL.In(Palette.TEXT_FAINT), Place = Place.Fill(BreakdownItem.MARGIN, 0, 0, 0),
                },
            ],
        });
        Column energy = BuildSide(Logo.FLAME, WoodcutImage.FIRE, out view.energyFlyingIcon, out view.mainEnergyLabel,
            out view.energyBreakdownPool);
        // With CanClose off, the player leaves through the button, which also carries an EnterKey.
        return new Modal(view)
        {
            CanClose = false,
            PanelWidth = WIDTH,
            Content =
            [
                new Box
                {
                    // Being free, this box takes no room among the rows of the content, and the
                    // mask cuts the rays off at its edge. The lights stand 2240 / 4 = 560 to the
                    // left and right of the centre, one for each half.
                    Place = Place.Fill(16), Sizing = { IsFree = true }, Behaviours = [new Mask()],
                    Children =
                    [
                        BuildLight(Palette.BRASS.Bright.Fade(0.13f), -WIDTH / 4),
                        BuildLight(Palette.EMBER.Bright.Fade(0.14f), WIDTH / 4),
                    ],
                },
                new Row
                {
                    Width = WIDTH - 2 * Panel.MARGIN, Spacing = 62, Across = Align.STRETCH,
                    Children = [troops, new Divider { Width = 3, Height = 0 }, energy],
                },
                view.dismissButton = new EmberButton
                {
                    Text = Localization.Say(LocKey.CONTINUE), Width = 800, Height = 168, Glow = 80, Behaviours = [new EnterKey()],
                },
            ],
        };
    }

    /// <summary>
    /// The square is 2 * 520 = 1040 wide and high and is placed by its upper edge. Subtracting
    /// LIGHT therefore puts its middle, where the rays start, at the height given by the other
    /// terms.
    /// </summary>
    private static LightRays BuildLight(SkiaSharp.SKColor color, float x) => new()
    {
        Color = color, Place = Place.At(Spot.TOP, x, Panel.MARGIN + TitlePlate.HEIGHT / 2 + HEAD / 2 - LIGHT, 2 * LIGHT, 2 * LIGHT),
    };

    private static Column BuildSide(string shape, SkiaSharp.SKColor[] tones, out FlyingIcon icon, out Caption amount,
        out ObjectPool<BreakdownItem, (string title, string value)> breakdown)
    {
        // The controller moves this picture out of the panel for its flight. The box of 300 around
        // it stays behind, so the amount beside it keeps its place.
        var picture = new WoodcutImage { Outline = shape, Tones = tones, Place = Place.Centre(ICON, ICON) };
        icon = picture.SceneObject.Add(new FlyingIcon());
        // A width of 0 with Grow = 1 gives both halves an equal share of the row, however long
        // their texts are.
        return new Column
        {
            Grow = 1, Spacing = 24, Across = Align.STRETCH, Width = 0,
            Children =
            [
                new Row
                {
                    Spacing = 40, Across = Align.CENTRE, Height = HEAD,
                    Children =
                    [
                        new Box { Width = ICON, Height = ICON, Sizing = { MinWidth = ICON }, Children = [picture] },
                        amount = new Caption
                        {
                            Format = TextStyle.Display(62).In(Palette.TEXT_QUIET).Raised(6) with { Wrap = true, LineHeight = 54 }, Grow = 1,
                            Width = 0, Height = HEAD,
                        },
                    ],
                },
                new Column { Spacing = ListRow.GAP, Across = Align.STRETCH }.Pool(out breakdown, BreakdownItem.Build),
            ],
        };
    }
}
