namespace EmberAndOath.Client;

internal static class StartTurnLayout
{
    private const float WIDTH = 2240, WIDTH_WITHOUT_ENERGY = 1260, ICON = 300, HEAD = 360, LIGHT = 520;

    public static Modal Build(StartTurnViewController view)
    {
        Column troops = BuildSide(LargeShapes.RALLY, WoodcutImage.BONE, out view.troopsFlyingIcon, out view.mainTroopsLabel, out view.troopBreakdownPool);
        troops.AddChild(new Box
        {
            Height = 60, Children = [view.minTroopsLabel = new Caption { Format = TextStyle.SMALL.In(Palette.TEXT_FAINT), Place = Place.Fill(BreakdownItem.MARGIN, 0, 0, 0) }],
        });
        Column energy = BuildSide(Logo.FLAME, WoodcutImage.FIRE, out view.energyFlyingIcon, out view.mainEnergyLabel, out view.energyBreakdownPool);
        var divider = new Divider { Width = 3, Height = 0 };
        LightRays energyLight = BuildLight(Palette.EMBER.Bright.Fade(0.14f));
        view.energyParts = [divider, energy, energyLight];
        return new Modal(view)
        {
            CanClose = false,
            Content =
            [
                new Box
                {
                    Place = Place.Fill(16), Sizing = { IsFree = true }, Behaviours = [new Mask()],
                    Children = [view.troopsLight = BuildLight(Palette.BRASS.Bright.Fade(0.13f)), energyLight],
                },
                view.sides = new Row { Spacing = 62, Across = Align.STRETCH, Children = [troops, divider, energy] },
                view.dismissButton = new EmberButton { Text = Localization.Say(LocKey.CONTINUE), Width = 800, Height = 168, Glow = 80 },
            ],
        };
    }

    /// <summary>Energy is only for cards: without them there is one side, and nothing said about the other.</summary>
    public static void ShowSides(StartTurnViewController view, Modal frame, bool hasEnergy)
    {
        float width = frame.PanelWidth = hasEnergy ? WIDTH : WIDTH_WITHOUT_ENERGY;
        view.sides.Width = width - 2 * Panel.MARGIN;
        foreach (Widget part in view.energyParts)
            part.Active = hasEnergy;
        view.troopsLight.Place = PlaceLight(hasEnergy ? -WIDTH / 4 : 0);
    }

    private static LightRays BuildLight(SkiaSharp.SKColor color) => new() { Color = color, Place = PlaceLight(WIDTH / 4) };

    private static Place PlaceLight(float x) => Place.At(Spot.TOP, x, Panel.MARGIN + TitlePlate.HEIGHT / 2 + HEAD / 2 - LIGHT, 2 * LIGHT, 2 * LIGHT);

    private static Column BuildSide(string shape, SkiaSharp.SKColor[] tones, out FlyingIcon icon, out Caption amount,
        out ObjectPool<BreakdownItem, (string title, string value)> breakdown)
    {
        var picture = new WoodcutImage { Outline = shape, Tones = tones, Place = Place.Centre(ICON, ICON) };
        picture.SceneObject.Add(icon = new FlyingIcon());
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
                            Format = TextStyle.Display(62).In(Palette.TEXT_QUIET).Raised(6) with { Wrap = true, LineHeight = 54 }, Grow = 1, Width = 0, Height = HEAD,
                        },
                    ],
                },
                new Column { Spacing = ListRow.GAP, Across = Align.STRETCH }.Pool(out breakdown, BreakdownItem.Build),
            ],
        };
    }
}
