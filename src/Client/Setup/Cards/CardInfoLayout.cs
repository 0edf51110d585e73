namespace EmberAndOath.Client;

public static class CardInfoLayout
{
    private const float CARD = 1010, SIDE = 1070, GAP = 100;

    public static Modal Build(CardInfoView view) => view.panel = new Modal(view)
    {
        Content =
        [
            new Row
            {
                Spacing = GAP, Padding = new Edges(56, 40, 36, 36), Across = Align.START,
                Children = [view.cardView = new CardView { Size = CARD, Touchable = false }, BuildFacts(view), view.sideColumn = BuildSide(view)],
            },
        ],
    };

    private static Column BuildFacts(CardInfoView view) => new()
    {
        Width = 1090, Spacing = 24, Across = Align.STRETCH,
        Children =
        [
            view.cardRarityLabel = new Caption { Format = TextStyle.Body(50, 700), LocalizesAlignment = true, Height = 60 },
            view.cardDescriptionLabel = new Caption { Format = TextStyle.PARAGRAPH.Flowing, LocalizesAlignment = true, Sizing = { MinHeight = 160 } },
            new Row
            {
                Spacing = 20, Along = Align.STRETCH,
                Children =
                [
                    view.energyCostLabel = new FactTile { Symbol = "Flame", Title = Localization.Say(LocKey.ENERGY) },
                    view.cooldownLabel = new FactTile { Symbol = "Hourglass", Title = Localization.Say(LocKey.CARD_STATS_COOLDOWN) },
                ],
            },
            view.cardLevelTableView = new CardLevelTableView(),
        ],
    };

    private static Column BuildSide(CardInfoView view) => new()
    {
        Width = SIDE, Spacing = 32, Across = Align.STRETCH,
        Children =
        [
            view.demoFrame = new DemoFrame(view.demoPicture = new CameraImage()) { Width = SIDE, Height = CARD },
            view.cardsAffectedPanel = Section(new Row { Spacing = 24 }.Pool(out view.cardsAffectedPool, () => CardInfoCardItem.Build(190))),
            view.stealPanel = Section(
                new Column { Spacing = ListRow.GAP, Across = Align.STRETCH }.Pool(out view.stealPool, CardInfoCardLayoutItem.Build)),
        ],
    };

    private static Column Section(Widget cards) => new()
    {
        Spacing = 16, Across = Align.STRETCH, Children = [new Heading { Text = Localization.Say(LocKey.CARDS_AFFECTED) }, cards],
    };
}
