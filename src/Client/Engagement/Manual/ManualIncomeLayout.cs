/*
 * Lays out the income page of the manual, with explaining text on the left sheet and two worked
 * sums on the right, one for troops and one for energy. Build passes both halves to RulePage.
 * BuildSum turns a list of named amounts into a panel with a picture, and BuildLine makes the row
 * for each amount and for the total. The total is added up from the same parts that the rows show,
 * so the two cannot disagree.
 */
using static EmberAndOath.Client.ManualLayout;

namespace EmberAndOath.Client;

/// <summary>
/// Explains the income, with the example of a player who has twelve territories and a small continent, and has just conquered two
/// territories.
/// </summary>
public static class ManualIncomeLayout
{
    /// <summary>
    /// With these numbers the troops come to 12 / 2 + 3 = 9. The halving is an integer division, so
    /// an odd number of territories would lose its half. The energy for conquests is a plain
    /// product that is not capped here, so keep CONQUESTS low enough to stay within the maximum
    /// that its label names.
    /// </summary>
    private const int TERRITORIES = 12, CONTINENT_BONUS = 3, CONQUESTS = 2;

    public static Page Build(ManualIncomeView view) => RulePage(view, LocKey.MANUAL_INCOME,
        [
            Paragraph(LocKey.MANUAL_INCOME_DESC, lines: 4, size: 60),
            Rule(),
            Paragraph(LocKey.MANUAL_INCOME_TROOP_CALC, lines: 5, size: 60),
            Rule(),
            Paragraph(LocKey.MANUAL_INCOME_ENERGY_CALC, lines: 5, size: 60),
        ],
        new Row
        {
            Spacing = 40, Across = Align.STRETCH,
            Children =
            [
                BuildSum(LocKey.TROOPS, "Manual_Attacker", StageTone.BLUE,
                    (Localization.Say(LocKey.START_TURN_NATIONS, TERRITORIES), TERRITORIES / 2),
                    (Localization.Say(LocKey.CONTINENTS), CONTINENT_BONUS)),
                BuildSum(LocKey.ENERGY, "Manual_Energy", StageTone.WAX,
                    (Localization.Say(LocKey.START_TURN_BASE_ENERGY), Player.ENERGY_PER_TURN),
                    (Localization.Say(LocKey.START_TURN_CONQUERED_NATIONS_ENERGY, Player.MAX_CONQUER_ENERGY_PER_TURN),
                        CONQUESTS * Player.ENERGY_PER_CONQUER)),
            ],
        });

    /// <summary>
    /// The parts are enumerated twice, once for the rows and once for the total, which is harmless
    /// as they are an array.
    /// </summary>
    private static Stage BuildSum(LocKey title, string picture, StageTone tone, params (string Name, int Amount)[] parts) => new()
    {
        Tone = tone, LightAt = new(0.5f, 0.36f), Width = 0, Grow = 1,
        Children =
        [
            new Caption
            {
                Text = Localization.Say(title), Format = TextStyle.Display(104).Centred.Outlined(7), Place = Place.Top(150, 60, 50, 60),
            },
            new Image { Sprite = Artwork.Picture(picture), KeepsAspect = true, Place = Place.At(Spot.TOP, 0, 270, 580, 580) },
            new Column
            {
                Place = Place.Bottom(520, 72, 72, 72), Spacing = 12, Across = Align.STRETCH, Along = Align.END,
                Children =
                [
                    .. parts.Select(part => BuildLine(part.Name, part.Amount, isTotal: false)),
                    BuildLine(Localization.Say(LocKey.START_TURN_TOTAL), parts.Sum(part => part.Amount), isTotal: true),
                ],
            },
        ],
    };

    /// <summary>
    /// The plus sign is fixed text, so the amounts are meant to be gains. The total differs from
    /// the parts only in its height, type sizes, colours and the IsOwn look.
    /// </summary>
    private static ListRow BuildLine(string name, int amount, bool isTotal) => new()
    {
        Touchable = false, IsOwn = isTotal, Height = isTotal ? 170 : 130,
        Cells =
        [
            new Caption { Text = name, Format = isTotal ? TextStyle.Display(72).In(Palette.PAPER_INK) : TextStyle.Body(54), Width = 0, Grow = 1 },
            new Label
            {
                Text = Formats.Write($"+{amount}"), Format = TextStyle.Display(isTotal ? 104 : 72).In(isTotal ? Palette.WAX.Base : Palette.TEXT).AtRight,
            },
        ],
    };
}
