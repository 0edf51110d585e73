/*
 * Lays out the client's widgets on a test stage as two sample screens, one a catalogue of elements
 * and states, the other a mock match. Both put a ground over the whole stage first and then add
 * widgets on top of it. The catalogue hands the stage from one private helper to the next; the
 * helpers share nothing but that stage and the list of control states. Positions are absolute
 * stage units, so a section that grows does not push its neighbours away. The widgets are filled
 * with fixed sample values.
 */
using SkiaSharp;
using static EmberAndOath.Client.SampleText;

namespace EmberAndOath.Client;

/// <summary>The basic elements in their states, side by side.</summary>
internal static class ElementSamples
{
    /// <summary>
    /// Enum.GetValues sorts by numeric value, and AddButtons turns that value into a column. A new
    /// state therefore gets its own column of buttons without further work, provided its value
    /// follows on from the others.
    /// </summary>
    private static readonly ControlState[] STATES = Enum.GetValues<ControlState>();

    [Sample]
    public static void Sheet(TestStage stage)
    {
        // The ground covers the whole stage, so it has to go in before the widgets that are meant
        // to lie on it.
        stage.Add(new Ground { Place = Place.Fill() });
        AddButtons(stage);
        AddSealsAndTools(stage);
        AddTabsAndRows(stage);
        AddFields(stage);
        AddCountersAndBars(stage);
        AddCards(stage);
        AddChipsAndAvatars(stage);
        AddMessages(stage);
        AddType(stage);
    }

    /// <summary>The elements at the edges of a match, in their places.</summary>
    [Sample]
    public static void Match(TestStage stage)
    {
        stage.Add(new Ground { Place = Place.Fill() });
        string[] tools = ["Menu", "Map", "Statistics", "Orders"];
        for (int i = 0; i < tools.Length; i++)
        {
            // The column alternates while the row keeps growing, so the tools form a zigzag: 0 and
            // 2 stand at 44, 1 and 3 one STEP_ACROSS further right, and each is one STEP_DOWN
            // below the last. Map is the selected one and Orders carries the count of 4.
            stage.Add(new ToolButton
            {
                Symbol = tools[i], Count = i == 3 ? 4 : 0, IsSelected = i == 1,
                Place = Place.At(Spot.TOP_LEFT, 44 + i % 2 * ToolButton.STEP_ACROSS, 45 + i * ToolButton.STEP_DOWN),
            });
        }

        // The contents share the 700 units by their distance from the right edge: the number takes
        // 30 to 160, the hourglass 180 to 246, the divider 270 to 273, and the text keeps clear
        // with a right margin of 290. Changing one width means checking the others.
        var round = new Panel { Bite = 30, Place = Place.At(Spot.TOP, 0, 36, 700, 140) };
        round.AddChild(new Label
        {
            Text = "Round <b><size=70>4</size></b> / 15", Format = TextStyle.BODY.Centred, Place = Place.Fill(30, 0, 290, 0),
        });
        round.AddChild(new Divider { Width = 3, Place = Place.At(Spot.RIGHT, 270, 0, 3, 80) });
        round.AddChild(new SymbolImage { Symbol = "Hourglass", Color = Palette.EMBER.Bright, Place = Place.At(Spot.RIGHT, 180, 0, 66, 66) });
        round.AddChild(new Label { Text = "42", Format = TextStyle.Display(76), Place = Place.At(Spot.RIGHT, 30, 0, 130, 100) });
        stage.Add(round);

        // The avatars take these colours in order, and the troop figures further down use entries
        // 1 to 4 again, so reordering the list changes both.
        ColorType[] colors = [ColorType.BLUE, ColorType.RED, ColorType.YELLOW, ColorType.GREEN, ColorType.MAGENTA, ColorType.CYAN];
        for (int i = 0; i < colors.Length; i++)
        {
            // The avatar is found by adding to the enum value, which relies on the five values
            // after AVATAR_0 being avatars too. The states are spread over the column: the first
            // is acting, the fourth is done, the sixth has fallen.
            stage.Add(new AvatarHexagon
            {
                Avatar = AvatarType.AVATAR_0 + i, PlayerColor = colors[i], Country = Country.BR, IsActing = i == 0, IsDone = i == 3,
                HasFallen = i == 5,
                Size = 196, Place = Place.At(Spot.TOP_RIGHT, 52, 640 + i * 241),
            });
        }

        AddWheel(stage);
        stage.Add(new EnergyGauge { Energy = 65, Place = Place.At(Spot.BOTTOM_LEFT, 230, 20) });
        stage.Add(new Seal { Text = Say("End turn"), Radius = Seal.END_TURN_RADIUS, Place = Place.At(Spot.BOTTOM_RIGHT, 352, 50) });
        CardType[] cards = [CardType.AIR_RAID, CardType.MEDIC, CardType.BLITZKRIEG, CardType.FLAK_TOWER];
        for (int i = 0; i < cards.Length; i++)
        {
            // A passive card has no energy cost to show, so it gets null and the tag instead; the
            // others get their cost and an empty tag. Odd cards sit 140 lower, at 1340 instead of
            // 1200.
            stage.Add(new HandCard
            {
                Type = cards[i], Cost = cards[i].IsPassive() ? null : cards[i].GetEnergyCost(), Tag = cards[i].IsPassive() ? Say("Passive") : "",
                Place = Place.At(Spot.TOP_LEFT, 100 + i * 265, 1200 + i % 2 * 140),
            });
        }

        // It counts from 1 because i is also the argument of the figure. The sizes run from 260 to
        // 440 and the colours from RED to MAGENTA, entries 1 to 4 of the list above.
        for (int i = 1; i <= 4; i++)
            stage.Add(new TroopFigure(i) { PlayerColor = colors[i], Size = 200 + i * 60, Place = Place.At(Spot.TOP_LEFT, 700 + i * 400, 500) });
        stage.Add(new CardSlot { Size = 400, Place = Place.At(Spot.TOP_LEFT, 500, 500) });
    }

    private static void AddWheel(TestStage stage)
    {
        var strip = new WheelStrip { Place = Place.At(Spot.BOTTOM, 0, 90, 1180, WheelStrip.HEIGHT) };
        // Positions and formats both follow from the distance to 5, the chosen number: 2 stands
        // three steps left of the centre and 8 three steps right, and both ask for the format of
        // distance 3.
        for (int number = 2; number <= 8; number++)
        {
            // The mark added below writes the 5 itself, so a label here would put the number there
            // twice.
            if (number != 5)
                strip.AddChild(new Label
                {
                    Text = number.ToString(), Format = WheelStrip.NumberFormat(Math.Abs(number - 5)),
                    Place = Place.At(Spot.CENTRE, (number - 5) * WheelStrip.STEP, 0, 140, 120),
                });
        }

        // Added after the numbers so that it lies over the strip's other children.
        strip.AddChild(new WheelMark { Text = "5", Place = Place.At(Spot.CENTRE) });
        stage.Add(strip);
        // The two buttons belong to the stage and not to the strip, because they stand beyond its
        // ends: the strip reaches 590 to either side of the middle, the buttons are 700 and 710
        // away.
        stage.Add(new RoundButton { Symbol = "Close", Radius = 88, Place = Place.At(Spot.BOTTOM, -700, 97) });
        stage.Add(new Seal { Kind = SealKind.CONFIRM, Symbol = "Accept", Place = Place.At(Spot.BOTTOM, 710, 81) });
    }

    private static void AddButtons(TestStage stage)
    {
        (ButtonKind Kind, string Text)[] kinds =
        [
            (ButtonKind.EMBER, "Play"), (ButtonKind.VERDIGRIS, "240"), (ButtonKind.IRON, "Cancel"), (ButtonKind.WAX, "Surrender"),
        ];
        // The buttons form a grid, with a column for each state and a row for each kind.
        AddHeading(stage, "Buttons", 60, 56);
        foreach (ControlState state in STATES)
        {
            // The column comes from the enum's value, not from a loop counter. At 356 a column,
            // buttons 320 wide leave gaps of 36.
            int column = (int)state;
            // Turns a name such as HOVER into "Hover". The invariant lower case keeps the result
            // the same under cultures with their own casing, such as the Turkish I. The note is
            // centred on 220, which is 60 plus half the button's 320.
            AddNote(stage, state.ToString()[..1] + state.ToString()[1..].ToLowerInvariant(), 220 + column * 356, 116);
            for (int row = 0; row < kinds.Length; row++)
            {
                // Add hands back the widget it was given, so ShowAs can be chained to hold the
                // button in the look of this column without any input. Rows are 158 apart for
                // buttons 118 high, and just the VERDIGRIS kind gets a picture beside its text.
                stage.Add(new EmberButton
                {
                    Kind = kinds[row].Kind,
                    Text = Say(kinds[row].Text),
                    TextSize = 54,
                    Picture = kinds[row].Kind == ButtonKind.VERDIGRIS ? "softcurrency" : null,
                    Place = Place.At(Spot.TOP_LEFT, 60 + column * 356, 146 + row * 158, 320, 118),
                }).ShowAs(state);
            }
        }
    }

    private static void AddSealsAndTools(TestStage stage)
    {
        AddHeading(stage, "Seals and pieces", 60, 822);
        (SealKind Kind, string? Symbol, string Name)[] seals =
        [
            (SealKind.ACT, null, "Act"), (SealKind.CONFIRM, "Accept", "Confirm"), (SealKind.WAITING, "Hourglass", "Waiting"),
            (SealKind.SWORN, "Flame", "Sworn"),
        ];
        for (int i = 0; i < seals.Length; i++)
        {
            // A seal shows either a symbol or words: where the symbol is null it says "End turn",
            // otherwise its text stays empty. With a radius of 112 and a left edge of 68 its
            // middle is at 180, where its note is centred.
            stage.Add(new Seal
            {
                Kind = seals[i].Kind,
                Symbol = seals[i].Symbol,
                Text = seals[i].Symbol is null ? Say("End turn") : "",
                Radius = 112,
                Place = Place.At(Spot.TOP_LEFT, 68 + i * 260, 878),
            });
            AddNote(stage, seals[i].Name, 180 + i * 260, 1134);
        }

        stage.Add(new ToolButton { Symbol = "Menu", Place = Place.At(Spot.TOP_LEFT, 1093, 915) });
        stage.Add(new ToolButton { Symbol = "Orders", Count = 4, Place = Place.At(Spot.TOP_LEFT, 1293, 915) });
        stage.Add(new RoundButton { Symbol = "Settings", Radius = 72, Place = Place.At(Spot.TOP_LEFT, 1498, 918) });
        stage.Add(new RoundButton { Symbol = "Close", Radius = 72, Place = Place.At(Spot.TOP_LEFT, 1668, 918) });
        AddNote(stage, "Tools", 1280, 1134);
        // Centred between the two round buttons, whose middles are at 1498 + 72 = 1570 and 1668 +
        // 72 = 1740.
        AddNote(stage, "Round", 1655, 1134);
    }

    private static void AddTabsAndRows(TestStage stage)
    {
        const float X = 1960;
        (string Name, ControlState State)[] shown =
            [("Selected", ControlState.REST), ("Rest", ControlState.REST), ("Hover", ControlState.HOVER), ("Disabled", ControlState.DISABLED)];
        AddHeading(stage, "Tabs", X, 56);
        AddHeading(stage, "Rows", X, 270);
        // One list feeds both the tabs and the rows. "Selected" and "Rest" share the state REST,
        // and the tabs tell them apart by IsOn, which is set for the first alone.
        for (int i = 0; i < shown.Length; i++)
        {
            stage.Add(new Tab
            {
                Text = Say(shown[i].Name), IsOn = i == 0, Place = Place.At(Spot.TOP_LEFT, X + i * 456, 96, 430, 110),
            }).ShowAs(shown[i].State);

            ControlState state = i == 0 ? ControlState.REST : shown[i].State;
            // A disabled row is also made not interactable, so that its behaviour matches the look
            // given to it at the end of the loop. Rows 86 high at a step of 96 leave gaps of 10.
            var row = new ListRow
            {
                IsOwn = i == 1, Interactable = state != ControlState.DISABLED, Place = Place.At(Spot.TOP_LEFT, X, 308 + i * 96, 880, 86),
            };
            // The text colour is read from the row once, here, so whatever it depends on has to be
            // set in the row's initialiser before the labels are made.
            row.AddChild(new Label
            {
                Text = i == 1 ? "Yourself" : shown[i].Name, Format = TextStyle.Body(40, 700).In(row.TextColor),
                Place = Place.Fill(40, 0, 40, 0),
            });
            // Name and value fill the same box and are kept apart by alignment alone, so a very
            // long name would run into the number.
            row.AddChild(new Label { Text = "1,996", Format = TextStyle.Body(40, 700).In(row.ValueColor).AtRight, Place = Place.Fill(40, 0, 40, 0) });
            stage.Add(row).ShowAs(state);
        }
    }

    private static void AddFields(TestStage stage)
    {
        const float X = 2900;
        AddHeading(stage, "Fields", X, 270);
        // One field for each case: empty with a placeholder, filled, wrong, and locked. The loop
        // below gives them their places, and index 1 is shown as focused afterwards, so the order
        // matters.
        TextField[] fields =
        [
            new() { Placeholder = Say("Name") }, new() { Text = "Aldric" }, new() { Text = "Al", IsWrong = true },
            new() { Text = "Locked", Interactable = false },
        ];
        for (int i = 0; i < fields.Length; i++)
        {
            fields[i].Place = Place.At(Spot.TOP_LEFT, X, 308 + i * 112, 420, TextField.HEIGHT);
            stage.Add(fields[i]);
        }

        fields[1].ShowAs(ControlState.FOCUSED);
        // Covers the four combinations in two rows: the upper pair can be used, the lower pair
        // cannot, and in both the left switch is on and the right one off.
        for (int i = 0; i < 4; i++)
            stage.Add(new ToggleSwitch
            {
                IsOn = i % 2 == 0, Interactable = i < 2, Place = Place.At(Spot.TOP_LEFT, X + 480 + i % 2 * 200, 312 + i / 2 * 112),
            });
        stage.Add(new Slider { Value = 0.6f, Place = Place.At(Spot.TOP_LEFT, X + 480, 552, 370, 84) });
        // Initialisers assign in the order written, so the list of choices is there before Value
        // is set to 0.
        stage.Add(new DropDown { Choices = [new(Say("English"))], Value = 0, Place = Place.At(Spot.TOP_LEFT, X + 470, 644, 390, 96) });
    }

    private static void AddCountersAndBars(TestStage stage)
    {
        const float X = 1960;
        AddHeading(stage, "Counters and bars", X, 790);
        // The amount is set on the animator that AddCounting returns, not on the counter itself.
        // This counter keeps its own width of 340 and so ends 30 units before the next one, which
        // is narrowed to 300.
        stage.Add(new CurrencyCounter { Picture = "softcurrency", HasPlus = true, Place = Place.At(Spot.TOP_LEFT, X, 828) }).AddCounting().SetValue(12450);
        stage.Add(new CurrencyCounter { Picture = "hardcurrency", Place = Place.At(Spot.TOP_LEFT, X + 370, 828, 300, 92) }).AddCounting().SetValue(320);
        // The offsets are uneven because the badges hold one, two and three digits. The loop runs
        // over this list and reads counts by the same index, so both need the same length.
        float[] badges = [702, 768, 855];
        int[] counts = [3, 12, 120];
        for (int i = 0; i < badges.Length; i++)
            stage.Add(new Badge { Count = counts[i], Place = Place.At(Spot.TOP_LEFT, X + badges[i], 846) });

        (ProgressKind Kind, float Share, string Text)[] bars =
        [
            (ProgressKind.COPIES, 0.6f, "12 / 20"), (ProgressKind.READY, 1, "31 / 30"), (ProgressKind.HIGHEST, 1, "MAX"),
            (ProgressKind.EMBER, 0.68f, "34 / 50"),
        ];
        // Share and Text are independent, so they have to be kept in step by hand: 12 / 20 goes
        // with 0.6 and 34 / 50 with 0.68. "31 / 30" is past its goal and still gets a share of 1,
        // a full bar.
        for (int i = 0; i < bars.Length; i++)
            stage.Add(new ProgressBar
            {
                Kind = bars[i].Kind, Share = bars[i].Share, Text = bars[i].Text, Place = Place.At(Spot.TOP_LEFT, X + i * 460, 960, 420, 52),
            });
    }

    private static void AddCards(TestStage stage)
    {
        AddHeading(stage, "Cards", 60, 1200);
        // AddCard sets what the cards have in common and returns the face, so that what is special
        // to one can be changed afterwards. Three of the cards switch their progress view on and
        // fill it; the one that is not owned leaves it alone.
        CardFace airRaid = AddCard(stage, 60, CardType.AIR_RAID, "Air Raid", "Level 4", "Common");
        airRaid.cardProgressView.Active = true;
        airRaid.cardProgressView.ShowCopies(12, 20);
        CardFace medic = AddCard(stage, 350, CardType.MEDIC, "Medic", "Level 3", "Special, ready");
        medic.cardProgressView.Active = true;
        // As many copies as are needed, which is the case the note calls ready.
        medic.cardProgressView.ShowCopies(10, 10);
        CardFace paratroopers = AddCard(stage, 640, CardType.PARATROOPERS, "Paratroopers", "Level 4", "Legendary, picked");
        paratroopers.cardProgressView.Active = true;
        paratroopers.cardProgressView.Initialize(CardType.PARATROOPERS, 4, 17);
        paratroopers.IsPicked = true;
        CardFace rockets = AddCard(stage, 930, CardType.ROCKETS, "Rockets", "", "Not owned");
        // AddCard has already filled in the cost of the type, so it is taken away again here.
        rockets.Cost = null;
        rockets.IsOwned = false;

        HandCard[] hand =
        [
            new() { Type = CardType.AIR_RAID }, new() { Type = CardType.MINEFIELD, RoundsToWait = 2 },
            new() { Type = CardType.NUCLEAR_BOMB, IsTooDear = true }, new() { Type = CardType.MEDIC, IsPicked = true },
        ];
        for (int i = 0; i < hand.Length; i++)
        {
            // The cost is looked up from the type, which the initialisers above must therefore
            // have set. The four cards form a square of two by two, with left edges at 1203 and
            // 1463 and tops at 1250 and 1500.
            hand[i].Cost = hand[i].Type.GetEnergyCost();
            hand[i].Size = 220;
            hand[i].Place = Place.At(Spot.TOP_LEFT, 1203 + i % 2 * 260, 1250 + i / 2 * 250);
            stage.Add(hand[i]);
        }
    }

    private static CardFace AddCard(TestStage stage, float x, CardType type, string title, string level, string note)
    {
        // The note is centred 125 right of the card's left edge and at a fixed height. Both
        // numbers go with the size of 333 below and need changing along with it.
        AddNote(stage, note, x + 125, 1668);
        return stage.Add(new CardFace
        {
            Type = type, Title = Say(title), Level = Say(level), Cost = type.GetEnergyCost(), Size = 333, Place = Place.At(Spot.TOP_LEFT, x, 1250),
        });
    }

    private static void AddChipsAndAvatars(TestStage stage)
    {
        AddHeading(stage, "Chips and avatars", 60, 1728);
        (ColorType Color, int Count)[] chips =
        [
            (ColorType.RED, 3), (ColorType.BLUE, 14), (ColorType.GREEN, 125), (ColorType.YELLOW, 7), (ColorType.MAGENTA, 9),
            (ColorType.ORANGE, 2), (ColorType.CYAN, 18), (ColorType.PURPLE, 4), (ColorType.LIGHT_GRAY, 6), (ColorType.NEUTRAL, 5),
        ];
        for (int i = 0; i < chips.Length; i++)
        {
            // This is the middle of the column, not its left edge: the hexagon starts 84 to the
            // left of it, the chip 41, about half its size of 83, and the note is centred on it.
            // The chip is added after the hexagon and so lies on top.
            float x = 120 + i * 174;
            stage.Add(new ColorHexagon { PlayerColor = chips[i].Color, Place = Place.At(Spot.TOP_LEFT, x - 84, 1765) });
            stage.Add(new TroopChip
            {
                PlayerColor = chips[i].Color, Count = chips[i].Count, Planned = i == 1 ? 5 : 0, Militia = i == 2 ? 2 : 0, Size = 83,
                Place = Place.At(Spot.TOP_LEFT, x - 41, 1797),
            });
            // LIGHT_GRAY would otherwise come out as "Light_gray". The other names need just the
            // change of case, such as NEUTRAL to "Neutral".
            string name = chips[i].Color.ToString().Replace("LIGHT_GRAY", "GREY");
            AddNote(stage, name[..1] + name[1..].ToLowerInvariant(), x, 1938);
        }

        AvatarHexagon[] avatars =
        [
            new() { Avatar = AvatarType.AVATAR_0, PlayerColor = ColorType.BLUE, Country = Country.DE, IsActing = true },
            new() { Avatar = AvatarType.PIRATE, PlayerColor = ColorType.YELLOW, Country = Country.TR, IsDone = true },
            new() { Avatar = AvatarType.SAMURAI, PlayerColor = ColorType.MAGENTA, Country = Country.KR, Frame = FrameType.JUNGLE },
            new() { Avatar = AvatarType.AVATAR_1, PlayerColor = ColorType.RED, HasFallen = true },
        ];
        for (int i = 0; i < avatars.Length; i++)
        {
            // Size and place are the same rule for the whole row, so they are set here, and the
            // initialisers above hold just what differs.
            avatars[i].Size = 146;
            avatars[i].Place = Place.At(Spot.TOP_LEFT, 66 + i * 230, 1983);
            stage.Add(avatars[i]);
        }

        AddNote(stage, "Done, framed, fallen", 1180, 2056);
    }

    private static void AddMessages(TestStage stage)
    {
        const float X = 1960;
        // Stands beside the counters, well above the heading of this section, in the space they
        // leave free on the right.
        stage.Add(new EnergyGauge { Energy = 65, Place = Place.At(Spot.TOP_LEFT, X + 960, 774) });
        AddHeading(stage, "Messages", X, 1080);
        stage.Add(new HelpBalloon { Text = Say("Not enough energy for this card"), PointerAt = 0.2f, Place = Place.At(Spot.TOP_LEFT, X, 1124) });
        stage.Add(new Toast { Text = Say("Choose a territory next to yours"), Place = Place.At(Spot.TOP_LEFT, X + 830, 1128) });
        stage.Add(new BusyFlames { Place = Place.At(Spot.TOP_LEFT, X + 370, 1280) });
        // The flames are 119.6 high, so their middle is at about 1280 + 60 = 1340, the height of
        // this note.
        AddNote(stage, "Busy", X + 560, 1340);
        stage.Add(new Ribbon { Text = Say("Season of Ash"), Place = Place.At(Spot.TOP_LEFT, X + 40, 1420, 560, 104) });
        // No size is given, so the banner keeps its own 1150 by 250. It spans 2629 to 3779 across
        // and ends at 1540, just above the next heading, whose box starts at 1560.
        stage.Add(new EventBanner
        {
            PlayerColor = ColorType.RED, Avatar = AvatarType.AVATAR_1, Title = Say("Mirova"), Text = Say("Bombers shot down"),
            Card = CardType.FLAK_TOWER,
            Place = Place.At(Spot.TOP_LEFT, X + 669, 1290),
        });
    }

    private static void AddType(TestStage stage)
    {
        const float X = 1960;
        // The lines below mix Latin, Cyrillic, Korean and Arabic script, so that missing letters
        // or uneven heights between scripts show up side by side.
        AddHeading(stage, "Type", X, 1600);
        (string Text, TextFormat Format, float X, float Middle, bool IsRightToLeft)[] lines =
        [
            ("Ember & Oath", TextStyle.Display(92) with { Weight = 900 }, 0, 1682, false), ("Титул 1,234", TextStyle.NUMBER, 620, 1682, false),
            ("세계 정복", TextStyle.Display(68), 1030, 1682, false), ("ﺧﺮﻳﻄﺔ ﺍﻟﻌﺎﻟﻢ", TextStyle.Display(78).AtRight, 1000, 1676, true),
            ("Place 12 troops", TextStyle.LEAD, 0, 1772, false), ("Разместите отряды", TextStyle.LEAD, 420, 1772, false),
            ("병력을 배치하세요", TextStyle.LEAD, 930, 1772, false), ("ﺟﻨﮓ ﺑﺰﺭﮒ", TextStyle.LEAD.AtRight, 1000, 1772, true),
            ("Small print stays readable at 36 units and never goes below it.", TextStyle.LEAST.In(Palette.TEXT_FAINT), 0, 1836, false),
        ];
        // The lower-case x is an offset from the section's left edge X, and middle is the line's
        // vertical centre, hence the 60 taken off for a box 120 high. Right-to-left lines are
        // aligned right, so their box width decides where they start: 1000 + 810 puts that edge at
        // X + 1810.
        foreach ((string text, TextFormat format, float x, float middle, bool isRightToLeft) in lines)
            stage.Add(new Label
            {
                Text = text, Format = format, RightToLeft = isRightToLeft,
                Place = Place.At(Spot.TOP_LEFT, X + x, middle - 60, isRightToLeft ? 810 : 1200, 120),
            });

        (string Name, Accent Accent)[] accents =
        [
            ("Soot", new Accent(Palette.SOOT_0, Palette.SOOT_1, Palette.SOOT_2, Palette.SOOT_3, Palette.SOOT_4)), ("Ember", Palette.EMBER),
            ("Verdigris", Palette.VERDIGRIS), ("Wax", Palette.WAX), ("Brass", Palette.BRASS), ("Teal", Palette.TEAL),
        ];
        (string Name, SKColor Color)[] texts =
        [
            ("Text", Palette.TEXT), ("Quiet", Palette.TEXT_QUIET), ("Faint", Palette.TEXT_FAINT),
            ("Value", Palette.VALUE), ("Vellum", Palette.VELLUM), ("Ink", Palette.INK),
        ];
        // One loop fills two rows, a scale of accents and below it a text colour, so texts needs
        // at least as many entries as accents.
        for (int i = 0; i < accents.Length; i++)
        {
            Accent accent = accents[i].Accent;
            SKColor[] steps = [accent.Light, accent.Bright, accent.Base, accent.Dark, accent.Deep];
            // Five steps of 56, less the last gap of 4, make 276, exactly the width of the text
            // swatch below.
            for (int step = 0; step < steps.Length; step++)
                stage.Add(new Swatch { Color = steps[step], Place = Place.At(Spot.TOP_LEFT, X + i * 304 + step * 56, 1900, 52, 100) });
            AddNote(stage, accents[i].Name, X + i * 304 + 140, 2030);
            // The name becomes a child of the swatch and fills it. Index 5 is Ink, which is too
            // dark for PAPER_INK, so its name is written in TEXT.
            stage.Add(new Swatch { Color = texts[i].Color, Place = Place.At(Spot.TOP_LEFT, X + i * 304, 2064, 276, 60) })
                .AddChild(new Label
                {
                    Text = texts[i].Name, Format = TextStyle.Body(36, 700).In(i == 5 ? Palette.TEXT : Palette.PAPER_INK).Centred,
                    Place = Place.Fill(),
                });
        }
    }

    /// <summary>
    /// The x is the left edge, but middle is the vertical centre of the line: the box is 80 high
    /// and starts 40 above it.
    /// </summary>
    private static void AddHeading(TestStage stage, string text, float x, float middle) =>
        stage.Add(new Label
        {
            Text = text, Format = TextStyle.Display(50).In(Palette.BRASS.Bright), Place = Place.At(Spot.TOP_LEFT, x, middle - 40, 800, 80),
        });

    /// <summary>
    /// Unlike a heading, a note is centred both ways on the point given. For 220 and 116 the box
    /// runs from 20 to 420 and from 86 to 146, where the buttons begin.
    /// </summary>
    private static void AddNote(TestStage stage, string text, float middleX, float middle) =>
        stage.Add(new Label
        {
            Text = text, Format = TextStyle.Body(34).In(Palette.Rgb(0xB9CFCB)).Centred,
            Place = Place.At(Spot.TOP_LEFT, middleX - 200, middle - 30, 400, 60),
        });

    /// <summary>
    /// A plate of one colour, taken from the widget's own Color. The ink edge is drawn last, so
    /// neighbouring swatches stay distinct even when their colours are close.
    /// </summary>
    private sealed class Swatch : Widget
    {
        protected override void Draw(SKCanvas canvas)
        {
            Shape plate = Shapes.Plate(Width, Height, 12);
            canvas.Fill(plate, (SKColor)Color);
            canvas.Outline(plate, Palette.INK, 4);
        }
    }

    private sealed class Ground : Widget
    {
        /// <summary>
        /// Shared by the instances and free of any size; Draw stretches it over the current height.
        /// </summary>
        private static readonly Gradient SEA = new(Palette.Rgb(0x1E3A40), Palette.Rgb(0x12252A));

        protected override void Draw(SKCanvas canvas)
        {
            var room = SKRect.Create(Width, Height);
            canvas.Fill(room, SEA.Down(0, Height));
            // The grain goes over the colour, since the opaque fill would hide it.
            canvas.Grain(room);
        }
    }
}
