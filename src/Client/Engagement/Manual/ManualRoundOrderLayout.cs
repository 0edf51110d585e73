/*
 * Lays out the manual page on the order of a round: text on the left, and on the right one row for
 * each phase with the cards played in it. Build numbers the entries of STEPS from zero, and
 * CardsOf asks the rules which cards have that phase number. BuildCard registers each card with
 * one shared CardTip, which is added to the page after the rows.
 */
using static EmberAndOath.Client.ManualLayout;

namespace EmberAndOath.Client;

public static class ManualRoundOrderLayout
{
    private const float CARD = 126;

    /// <summary>The phases of a round, in their order. Which cards belong to a phase comes from the rules.</summary>
    private static readonly (LocKey Title, string? Symbol)[] STEPS =
    [
        (LocKey.CARD_NAME_STEAL_CARD, null),
        (LocKey.MANUAL_STEP_PREPARATION, null),
        (LocKey.MANUAL_STEP_TROOPS, "Troops"),
        (LocKey.MANUAL_STEP_SUPPORT, null),
        (LocKey.MANUAL_STEP_ATTACKS, "Attack"),
        (LocKey.CARD_NAME_SKELETON_ARMY, null),
    ];

    /// <summary>
    /// The position of an entry in STEPS is its phase number in the rules, so the entries cannot be
    /// reordered on their own. A card whose phase has no entry is not shown.
    /// </summary>
    public static Page Build(ManualRoundOrderView view)
    {
        // Created before the rows, because each card is registered with it while the rows are
        // being built.
        var tip = new CardTip();
        Page page = RulePage(view, LocKey.MANUAL_ROUND_ORDER,
            [
                Paragraph(LocKey.MANUAL_ROUND_ORDER_DESC, lines: 4, size: 60),
                Rule(),
                Paragraph(LocKey.MANUAL_ROUND_ORDER_TURNS, lines: 4, size: 60),
                new Image { Sprite = Artwork.Picture("Manual_Orders"), KeepsAspect = true, Height = 0, Grow = 1 },
            ],
            new Column
            {
                Spacing = 14, Across = Align.STRETCH, Children = [.. STEPS.Select((step, phase) => BuildStep(phase, step.Title, step.Symbol, tip))],
            });
        page.AddChild(tip);   // last, in front of all steps
        return page;
    }

    /// <summary>
    /// The phase counts from zero and the label from one, so phase 0 is shown as 1. The symbol
    /// follows the cards in the same row, and is null for phases without one.
    /// </summary>
    private static ListRow BuildStep(int phase, LocKey title, string? symbol, CardTip tip) => new()
    {
        Touchable = false, Height = 0, Grow = 1,
        Children =
        [
            new Label { Text = Formats.Number(phase + 1), Format = TextStyle.HERO.In(Palette.BRASS.Bright).Centred, Place = Place.Left(170, 10) },
            new Caption { Text = Localization.Say(title), Format = TextStyle.Display(58), Place = Place.Top(76, 200, 14, 32) },
            new Row
            {
                Place = Place.Bottom(CARD, 196, 18), Spacing = 12,
                Children =
                [
                    .. CardsOf(phase).Select(card => BuildCard(card, tip)),
                    new SymbolImage { Symbol = symbol, Size = CARD - 16 },
                ],
            },
        ],
    };

    private static HandCard BuildCard(CardType type, CardTip tip)
    {
        var card = new HandCard { Type = type, Cost = null, Size = CARD };
        tip.Explain(card);
        return card;
    }

    /// <summary>
    /// Goes through all player actions, drops those without a card, and sorts the rest by their
    /// order within the phase. The result is empty if no action with a card belongs to the phase.
    /// </summary>
    private static IEnumerable<CardType> CardsOf(int phase) =>
        from action in Enum.GetValues<PlayerActionType>()
        let card = action.GetCardType()
        where card != CardType.NONE && action.GetOrder().phase == phase
        orderby action.GetOrder().order
        select card;
}
