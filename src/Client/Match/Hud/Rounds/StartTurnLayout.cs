namespace EmberAndOath.Client;

internal static class StartTurnLayout
{
    private const float WIDTH = 2240, ICON = 280;

    public static Modal Build(StartTurnViewController view)
    {
        Column troops = BuildSide(LargeShapes.RALLY, WoodcutImage.BONE, out view.troopsFlyingIcon, out view.mainTroopsLabel, out view.troopBreakdownPool);
        troops.AddChild(view.minTroopsLabel = new Caption { Format = TextStyle.SMALL.In(Palette.TEXT_FAINT), Height = 70 });
        Column energy = BuildSide(Logo.FLAME, WoodcutImage.FIRE, out view.energyFlyingIcon, out view.mainEnergyLabel, out view.energyBreakdownPool);
        return new Modal(view)
        {
            PanelWidth = WIDTH, CanClose = false,
            Content =
            [
                new Row { Spacing = 62, Across = Align.STRETCH, Width = WIDTH - 2 * Panel.MARGIN, Children = [troops, new Divider { Width = 3, Height = 0 }, energy] },
                view.dismissButton = new EmberButton { Text = Localization.Prepare(Localization.LocalizeKey(LocKey.CONTINUE)), Width = 800, Height = 168, Glow = 80 },
            ],
        };
    }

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
                    Spacing = 40, Across = Align.CENTRE, Height = ICON + 20,
                    Children = [new Box { Width = ICON, Height = ICON, Sizing = { MinWidth = ICON }, Children = [picture] }, amount = new Caption { Format = TextStyle.Display(116).Raised(6), Grow = 1, Width = 0, Height = 160 }],
                },
                new Column { Spacing = ListRow.GAP, Across = Align.STRETCH }.Pool(out breakdown, BreakdownItem.Build),
            ],
        };
    }
}
