/*
 * Builds the widgets of the card details and stores those that change later in the fields of
 * CardInfoView. There are three columns: the card with its upgrade button, the facts with the deck
 * buttons, and the side with the demo and the affected cards. Values, visibility and handlers are
 * left to CardInfoView and its controller, so everything built here stays blank or unconnected
 * until they have run.
 */
namespace EmberAndOath.Client;

public static class CardInfoLayout
{
    /// <summary>
    /// CARD is the size of the card and also the height of the demo's frame, so both are 1010 high
    /// and line up.
    /// </summary>
    private const float CARD = 1010, SIDE = 1070, GAP = 100;

    /// <summary>
    /// The content is built before the assignment to panelRectTransform takes place, so the methods
    /// below can't use that field yet.
    /// </summary>
    public static Modal Build(CardInfoView view) => view.panelRectTransform = new Modal(view)
    {
        Content =
        [
            new Row
            {
                // The side column is kept in the view, which hides it and narrows the panel when
                // it has nothing to show.
                Spacing = GAP, Padding = new Edges(56, 40, 36, 36), Across = Align.STRETCH,
                Children = [BuildCard(view), BuildFacts(view), view.sideColumn = BuildSide(view)],
            },
        ],
    };

    private static Column BuildCard(CardInfoView view)
    {
        // Made before the column, because the box takes its width from it and the upgrade effect
        // needs the card itself.
        view.cardView = new CardView { Size = CARD, Touchable = false, Place = Place.At(Spot.CENTRE) };
        return new Column
        {
            Across = Align.STRETCH,
            Children =
            [
                new Box
                {
                    Width = view.cardView.Width, Height = CARD,
                    Children = [view.cardView, view.upgradeEffect = new UpgradeEffect(view.cardView)],
                },
                view.copiesRoom = new Box { Width = 0, Height = 160 },
                view.upgradeButtonContainer = new Column
                {
                    Grow = 1,
                    Along = Align.END,
                    Across = Align.STRETCH,
                    Children =
                    [
                        new Caption
                        {
                            Text = Localization.Say(LocKey.CARD_UPGRADE_TITLE), Format = TextStyle.BODY.Centred, Width = 0, Height = 100,
                        },
                        view.upgradeButtonGo = new PriceButton { Height = 150 },
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// CardInfoViewController connects these buttons; UpdateUI shows them only in a development
    /// environment and not for the practice deck.
    /// </summary>
    private static Row BuildDebugButtons(CardInfoView view)
    {
        return new Row
        {
            Spacing = 20,
            Children = [view.debugGetButton = Cheat("Get"), view.debugUpgradeButton = Cheat("Upgrade"), view.debugFillButton = Cheat("Fill")],
        };

        // With no width of their own and an equal Grow, the three buttons share the row evenly,
        // whatever their texts.
        static EmberButton Cheat(string text) => new() { Kind = ButtonKind.WAX, Text = text, Width = 0, Grow = 1 };
    }

    /// <summary>
    /// The add and remove buttons are both built here, but ShowButtons shows at most one of them.
    /// The rows for stolen cards are made by the pool, once the view knows the card.
    /// </summary>
    private static Column BuildFacts(CardInfoView view) => new()
    {
        Width = 1090, Spacing = 24, Across = Align.STRETCH,
        Children =
        [
            view.cardRarityLabel = new Caption { Format = TextStyle.Body(50, 700), LocalizesAlignment = true, Height = 60 },
            view.cardDescriptionLabel = new Caption
            {
                Format = TextStyle.PARAGRAPH.Flowing, LocalizesAlignment = true, Sizing = { MinHeight = 160 },
            },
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
            view.stealPanel = Section(
                new Column { Spacing = ListRow.GAP, Across = Align.STRETCH }.Pool(out view.stealPool, CardInfoCardLayoutItem.Build)),
            new Column
            {
                Grow = 1,
                Spacing = 24,
                Along = Align.END,
                Across = Align.STRETCH,
                Children =
                [
                    view.debugButtons = BuildDebugButtons(view),
                    view.addButton = new EmberButton
                    {
                        Kind = ButtonKind.IRON, Symbol = "Plus", Text = Localization.Say(LocKey.CARD_DECK_ADD), Height = 150,
                    },
                    view.removeButton = new EmberButton
                    {
                        Kind = ButtonKind.IRON, Symbol = "Minus", Text = Localization.Say(LocKey.REMOVE), Height = 150,
                    },
                ],
            },
        ],
    };

    /// <summary>
    /// The picture is stored apart from its frame: the frame is shown or hidden, while the picture
    /// is handed to MapPreview when the first demo begins.
    /// </summary>
    private static Column BuildSide(CardInfoView view) => new()
    {
        Width = SIDE, Spacing = 32, Across = Align.STRETCH,
        Children =
        [
            view.demoFrame = new CameraFrame(view.demoPicture = new CameraImage()) { Width = SIDE, Height = CARD },
            view.cardsAffectedPanel = Section(new Row { Spacing = 24 }.Pool(out view.cardsAffectedPool, () => CardInfoCardItem.Build(190))),
        ],
    };

    /// <summary>
    /// The heading is inside the returned column, so hiding that column hides the heading and the
    /// cards together.
    /// </summary>
    private static Column Section(Widget cards) => new()
    {
        Spacing = 16, Across = Align.STRETCH, Children = [new Heading { Text = Localization.Say(LocKey.CARDS_AFFECTED) }, cards],
    };
}
