/*
 * Builds the manual page about attacks: rules with helmet rows and an example chance on one side,
 * and a battle to try out on the other. Build creates the widgets and stores those that change in
 * the view's fields, which the view needs before it can listen to its buttons or show a result.
 * The figures come from the game's own constants and from AttackChance, so the page follows the
 * rules when they are balanced anew.
 */
using SkiaSharp;
using static EmberAndOath.Client.ManualLayout;

namespace EmberAndOath.Client;

public static class ManualAttacksLayout
{
    /// <summary>Enough for the troops in any match, and few enough to simulate the attack without a delay.</summary>
    private const int MOST_DIGITS = 4;

    private const int HELMETS = 10, EXAMPLE_ATTACKERS = 7, EXAMPLE_DEFENDERS = 6;
    /// <summary>
    /// Distances from the middle of the stage. Attackers use them as negative numbers and defenders
    /// as positive ones, which keeps the two sides mirrored.
    /// </summary>
    private const float ARMIES = 620, FIELDS = 690;

    public static Page Build(ManualAttacksView view) => RulePage(view, LocKey.MANUAL_ATTACKS,
        [
            Paragraph(LocKey.MANUAL_ATTACKS_PERCENTAGES, lines: 3),
            BuildHelmets(LocKey.MANUAL_ATTACKERS, "Manual_Helmet_Attacker", Palette.SKY.Dark, Game.ATTACKING_KILL_RATE),
            BuildHelmets(LocKey.MANUAL_DEFENDERS, "Manual_Helmet_Defender", Palette.WAX.Dark, Game.DEFENDING_KILL_RATE),
            Rule(),
            Paragraph(LocKey.MANUAL_ATTACKS_RESOLUTION, lines: 3),
            Rule(),
            Paragraph(LocKey.MANUAL_ATTACKS_ATTACK_TOOL, lines: 3),
            BuildChance(),
        ],
        BuildSimulator(view));

    private static Box BuildHelmets(LocKey side, string helmet, SKColor color, float killRate)
    {
        // Rounded to whole helmets: a kill rate of 0.58 gives 5.8 and so 6 of 10 in colour. The
        // caption shows this rounded number, not the exact rate.
        int hits = (int)MathF.Round(killRate * HELMETS);
        return new Box
        {
            Height = 166,
            Children =
            [
                new Caption { Text = Localization.Say(side), Format = TextStyle.Display(50).In(color), Place = Place.Top(64, right: 200) },
                new Label
                {
                    Text = Formats.Write($"{hits} / {HELMETS}"), Format = TextStyle.Body(46, 700).In(Palette.PAPER_QUIET).AtRight, Place = Place.Top(64),
                },
                new Row
                {
                    Place = Place.Bottom(100), Children = [.. Enumerable.Range(0, HELMETS).Select(i => BuildHelmet(helmet, isHit: i < hits))],
                },
            ],
        };
    }

    /// <summary>
    /// A width of zero with equal growth shares the row evenly among the helmets. Those that aren't
    /// hits stay in place, but grey and faint.
    /// </summary>
    private static Image BuildHelmet(string picture, bool isHit) => new()
    {
        Sprite = Artwork.Picture(picture), KeepsAspect = true, Width = 0, Grow = 1, Height = 100,
        Greyness = isHit ? 0 : 1, Color = SKColors.White.Fade(isHit ? 1 : 0.22f),
    };

    private static Box BuildChance()
    {
        // Shows 0% if no chance is found for these numbers of troops.
        int chance = AttackChance.Find(EXAMPLE_ATTACKERS, EXAMPLE_DEFENDERS) ?? 0;
        var figures = new Row
        {
            Place = Place.Fill(), Spacing = 20, Along = Align.CENTRE,
            Children =
            [
                new SymbolImage { Symbol = "Attack", Color = Palette.EMBER.Bright, Size = 64 },
                new Label { Text = Formats.Number(EXAMPLE_ATTACKERS), Format = TextStyle.NUMBER },
                new Divider { Width = 3, Height = 60 },
                new Label { Text = $"{chance}%", Format = TextStyle.Body(60, 800).In(AttackChance.GetSuccessRateColor(chance)) },
            ],
        };
        return new Box { Height = 112, Children = [new Panel { Bite = 22, Place = Place.Centre(360, 112), Children = [figures] }] };
    }

    private static BattleStage BuildSimulator(ManualAttacksView view)
    {
        // Created ahead of the stage because it is needed twice, as a child and as a target of the
        // animation.
        Image blast = Picture("Manual_Blast", 0, 250, 620);
        var stage = new BattleStage
        {
            Children =
            [
                new Caption
                {
                    Text = Localization.Say(LocKey.MANUAL_ATTACKS_EXAMPLE), Format = TextStyle.Display(104).Centred.Outlined(7),
                    Place = Place.Top(150, 60, 46, 60),
                },
                blast,
                Picture("Manual_Attacker", -ARMIES, 370, 560),
                Picture("Manual_Defender", ARMIES, 370, 560),
                view.attackersLost = Losses(-ARMIES),
                view.defendersLost = Losses(ARMIES),
                view.conqueredLabelGo = new Ribbon
                {
                    Text = Localization.Say(LocKey.MANUAL_CONQUERED), IsGain = true, Place = Place.At(Spot.TOP, 0, 860, 700, 130),
                },
                FieldTitle(LocKey.MANUAL_ATTACKERS, -FIELDS),
                view.attackersInputField = Field(-FIELDS),
                FieldTitle(LocKey.MANUAL_DEFENDERS, FIELDS),
                view.defendersInputField = Field(FIELDS),
                view.simulateButton = new EmberButton
                {
                    Text = Localization.Say(LocKey.MANUAL_SIMULATE), TextSize = 104, Glow = 80, Place = Place.At(Spot.BOTTOM, 0, 104, 760, 200),
                },
            ],
        };
        // The targets include view fields that are assigned while the stage's children are
        // created, so this has to come after the stage. The view plays it by the same key.
        var fight = new Anim(AnimConstants.PulseKey)
        {
            Land(blast, 0.3f), Land(view.attackersLost, 2), Land(view.defendersLost, 2), Land(view.conqueredLabelGo, 0.5f),
        };
        view.fightAnimController = stage.SceneObject.Add(new AnimController { animations = { fight } });
        return stage;
    }

    /// <summary>
    /// Scales a piece to its normal size. The blast grows from 0.3 and the losses shrink from
    /// double size, so they seem to drop onto the stage.
    /// </summary>
    private static ScaleAnim Land(Widget piece, float fromScale) =>
        new() { targetTransform = piece.Transform, fromScale = fromScale, toScale = 1, duration = Motion.SLOW, curve = Motion.Landing };

    private static Image Picture(string name, float x, float top, float size) =>
        new() { Sprite = Artwork.Picture(name), KeepsAspect = true, Place = AroundItsMiddle(x, top, size, size) };

    private static Label Losses(float x) => new() { Format = TextStyle.HERO.Centred.Outlined(8), Place = AroundItsMiddle(x, 210, 560, 180) };

    /// <summary>
    /// Takes the top edge but places the middle, so that scaling doesn't shift the piece. The
    /// losses have a top of 210 and a height of 180, which puts their middle at 300.
    /// </summary>
    private static Place AroundItsMiddle(float x, float top, float width, float height) =>
        Place.At(Spot.TOP, x, top + height / 2, width, height) with { Pivot = new(0.5f) };

    private static Caption FieldTitle(LocKey text, float x) =>
        new() { Text = Localization.Say(text), Format = TextStyle.PANEL_TITLE.Centred, Place = Place.At(Spot.BOTTOM, x, 320, 540, 90) };

    /// <summary>
    /// Digits of other scripts count as digits too and are turned into 0 to 9, because the view
    /// parses the text as a plain number. An Arabic three becomes '3', for example. Other
    /// characters give '\0'. With four digits, the largest number is 9999.
    /// </summary>
    private static TextField Field(float x) => new()
    {
        MaxLength = MOST_DIGITS, Filter = (_, _, typed) => char.IsDigit(typed) ? (char)('0' + char.GetNumericValue(typed)) : '\0',
        OwnFormat = TextStyle.Display(120).Centred with { MinSize = 0 }, Place = Place.At(Spot.BOTTOM, x, 108, 420, 190),
    };
}
