/*
 * Builds example screens of menus from fixed texts and numbers and puts them on a TestStage. The
 * methods marked as samples are independent of each other and share no state; each starts with a
 * Backdrop, and what is added later belongs in front of it. Pages leaves its rules and seats to
 * AddRules and AddSeats, while the others build their screen alone. Repeated elements get their
 * place from the loop index, so a changed size usually needs a changed step, too.
 */
using SkiaSharp;
using static EmberAndOath.Client.SampleText;

namespace EmberAndOath.Client;

/// <summary>The elements of menus and lobbies on their usual background.</summary>
internal static class MenuSamples
{
    [Sample]
    public static void Pages(TestStage stage)
    {
        stage.Add(new Backdrop());
        stage.Add(new TitleBar { Text = Say("Create match") });
        AddRules(stage);
        AddSeats(stage);
        string[] tiles = ["Missions", "Daily reward"];
        // The index also picks the variant: tile 0 at x 64 shows progress and a badge of 2, tile 1
        // at x 664 is ready and has a badge of 1.
        for (int i = 0; i < tiles.Length; i++)
        {
            MenuTile tile = stage.Add(new MenuTile
            {
                Title = Say(tiles[i]), Symbol = i == 0 ? "Missions" : "Calendar", Text = Say(i == 0 ? "3 of 5 done" : "Ready"),
                IsReady = i == 1, Place = Place.At(Spot.BOTTOM_LEFT, 64 + i * 600, 250),
            });
            tile.AddChild(new Badge { Count = 2 - i, Place = Place.At(Spot.TOP_RIGHT, -4, -10) });
        }

        stage.Add(new EmberButton { Text = Say("Create"), Glow = 110, Place = Place.At(Spot.BOTTOM, 340, 260, 960, 250) });
        // Covers the states of a tab: the first is on, two have only a symbol and a text beyond
        // that or a count, and the counts differ.
        stage.Add(new TabBar
        {
            Tabs =
            [
                new BarTab { Text = Say("Battle"), Symbol = "Attack", IsOn = true }, new BarTab { Text = Say("Deck"), Symbol = "Cards", Count = 2 },
                new BarTab { Text = Say("Clan"), Symbol = "Clan" }, new BarTab { Text = Say("Events"), Symbol = "Events", Count = 1 },
                new BarTab { Text = Say("Shop"), Symbol = "Shop", Count = 3 },
            ],
        });
    }

    [Sample]
    public static void Settings(TestStage stage)
    {
        stage.Add(new Backdrop());
        stage.Add(new Dim());
        // The panel is filled completely before it is added to the stage at the end. The places of
        // its children are relative to the panel, not to the stage.
        var modal = new ModalPanel { Title = Say("Settings"), Place = Place.At(Spot.CENTRE, 0, 0, ModalPanel.WIDE, 1660) };
        (string Text, string Symbol)[] tabs = [("General", "Sliders"), ("Language, sound", "Music"), ("Account", "User"), ("Other games", "Play")];
        // Only the first tab is on. The step comes from the constants of SideTab, so the column
        // follows when the height or gap of the tabs changes.
        for (int i = 0; i < tabs.Length; i++)
            modal.AddChild(new SideTab
            {
                Text = Say(tabs[i].Text), Symbol = tabs[i].Symbol, IsOn = i == 0,
                Place = Place.At(Spot.TOP_LEFT, 20, 150 + i * (SideTab.HEIGHT + SideTab.GAP)),
            });

        string[] rows = ["Territory names", "New map style", "Darken what is out of reach"];
        modal.AddChild(new Heading { Text = Say("Map"), Place = Place.At(Spot.TOP_LEFT, 930, 156, 1100, 88) });
        // Rows of 116 in steps of 126 leave gaps of 10, with tops at 262, 388 and 514. The caption
        // keeps 240 free at the right for the switch, which is on in the first two rows and off in
        // the last.
        for (int i = 0; i < rows.Length; i++)
        {
            var row = new ListRow { Touchable = false, Place = Place.At(Spot.TOP_LEFT, 930, 262 + i * 126, 1100, 116) };
            row.AddChild(new Caption { Text = Say(rows[i]), Format = TextStyle.Body(52), Place = Place.Fill(40, 0, 240, 0) });
            row.AddChild(new ToggleSwitch { IsOn = i < 2, Place = Place.At(Spot.RIGHT, 28, 0) });
            modal.AddChild(row);
        }

        modal.AddChild(new Heading { Text = Say("Frame rate"), Place = Place.At(Spot.TOP_LEFT, 2110, 156, 1160, 88) });
        modal.AddChild(new DropDown { Choices = [new(Say("60 frames a second"))], Value = 0, Place = Place.At(Spot.TOP_LEFT, 2110, 262, 1160, 116) });
        modal.AddChild(new EmberButton
        {
            Kind = ButtonKind.IRON, Text = Say("Patch notes"), Symbol = "Orders", Place = Place.At(Spot.BOTTOM_LEFT, 64, 64, 770, 120),
        });
        stage.Add(modal);
    }

    [Sample]
    public static void Alert(TestStage stage)
    {
        stage.Add(new Backdrop());
        stage.Add(new Dim());
        stage.Add(new ModalPanel
        {
            Emblem = "Flame",
            Place = Place.Centre(ModalPanel.ALERT, 700),
            Children =
            [
                new Caption
                {
                    // The line break gives the message at least two lines. Its room ends 280 above
                    // the lower edge of the panel, while the buttons reach from 84 to 252, so 28
                    // stay free between them. A higher button row needs a larger lower margin
                    // here.
                    Text = Say("Do you want to surrender?\nYour troops will stand without a leader."), Format = TextStyle.MESSAGE.Centred,
                    Place = Place.Fill(80, 170, 80, 280),
                },
                new Row
                {
                    Place = Place.Bottom(168, 0, 84), Along = Align.CENTRE, Spacing = 80,
                    Children =
                    [
                        new EmberButton { Kind = ButtonKind.IRON, Text = Say("No"), Width = 640, Height = 168 },
                        new EmberButton { Text = Say("Yes"), Glow = 60, Width = 640, Height = 168 },
                    ],
                },
            ],
        });
    }

    /// <summary>A card and its levels, the places of a match, and an offer.</summary>
    [Sample]
    public static void Details(TestStage stage)
    {
        // The screen has three columns: the card from x 110, the facts and rows from 860 to 1940,
        // and the offer with the pictures from 2030 to 3730.
        stage.Add(new Backdrop { Darkness = 0.4f });
        var card = new CardFace
        {
            Type = CardType.AIR_RAID, Title = Say("Air Raid"), Level = Say("Level 4"), Cost = 20, Place = Place.At(Spot.TOP_LEFT, 110, 170),
        };
        card.Size = 853;
        card.cardProgressView.Active = true;
        card.cardProgressView.ShowCopies(24, 20);
        stage.Add(card);
        stage.Add(new EmberButton
        {
            Kind = ButtonKind.VERDIGRIS, Text = Say("1,200"), Picture = "softcurrency",
            Place = Place.At(Spot.TOP_LEFT, 110, 1216, 640, 168),
        });

        stage.Add(new FactTile { Symbol = "Flame", Title = Say("Energy"), Value = "20", Place = Place.At(Spot.TOP_LEFT, 860, 170) });
        stage.Add(new FactTile { Symbol = "Hourglass", Title = Say("Cooldown"), Value = "3", Place = Place.At(Spot.TOP_LEFT, 1410, 170) });
        // Level 4 is marked as the own one, to match the text on the card, and level 5 as the
        // gain. The tops run from 356 to 886 in steps of 106, so the last row ends at 984, above
        // the first place at 1040.
        for (int level = 1; level <= 6; level++)
        {
            var row = new ListRow
            {
                IsOwn = level == 4, IsGain = level == 5, Touchable = false,
                Place = Place.At(Spot.TOP_LEFT, 860, 250 + level * 106, 1080, 98),
            };
            // The row's colour is read once, when the label is made, so the row must have its
            // flags by then. Changing them later wouldn't reach the label from here.
            row.AddChild(new Label { Text = level.ToString(), Format = TextStyle.Display(56).In(row.TextColor), Place = Place.Fill(60, 0, 60, 0) });
            // Integer division makes up a plausible range: level 1 gives 0 – 2 and level 5 gives 2
            // – 6. The label shares its room with the level's number and is therefore aligned
            // right.
            row.AddChild(new Label
            {
                Text = $"{level / 2} – {level + 1}", Format = TextStyle.Body(52, 700).In(row.TextColor).AtRight,
                Place = Place.Fill(60, 0, 60, 0),
            });
            stage.Add(row);
        }

        // Counts from 1, as the rank is shown and also added to BLUE. The four colours are thus
        // the values that follow BLUE in ColorType, and reordering that enum changes them. The
        // name keeps 250 free at the right, enough for the button's 180 and its distance of 20.
        for (int rank = 1; rank <= 4; rank++)
        {
            var row = new ListRow { Touchable = false, Place = Place.At(Spot.TOP_LEFT, 860, 900 + rank * 140, 1080, 130) };
            row.AddChild(new PlaceMark { Rank = rank, Place = Place.At(Spot.LEFT, 30, 0) });
            row.AddChild(new ColorStrip { PlayerColor = ColorType.BLUE + rank, Place = Place.Left(44, 190, 14, 14) });
            row.AddChild(new Label { Text = "Mirova", Format = TextStyle.PANEL_TITLE, Place = Place.Fill(270, 0, 250, 0) });
            row.AddChild(new EmberButton { Kind = ButtonKind.IRON, Symbol = "Info", Place = Place.At(Spot.RIGHT, 20, -4, 180, 100) });
            stage.Add(row);
        }

        // A container of 1700 by 1000 for the offer, whose children are placed relative to it. The
        // two figures stand 260 to the left and right of its centre, the larger one on the left.
        var offer = new Stage { Place = Place.At(Spot.TOP_LEFT, 2030, 170, 1700, 1000) };
        offer.AddChild(new Caption { Text = Say("Legion of Ash"), Format = TextStyle.Display(118).Outlined(8), Place = Place.Top(160, 70, 50, 500) });
        offer.AddChild(new SymbolPill { Text = Say("2 d 04 h"), Place = Place.At(Spot.TOP_RIGHT, 70, 62) });
        offer.AddChild(new TroopFigure(4)
        {
            Skin = SkinType.ROMAN, PlayerColor = ColorType.RED, Size = 560, Place = Place.At(Spot.CENTRE, -260, 20),
        });
        offer.AddChild(new TroopFigure(1) { Skin = SkinType.ROMAN, PlayerColor = ColorType.RED, Size = 400, Place = Place.At(Spot.CENTRE, 260, 90) });
        offer.AddChild(new EmberButton
        {
            Kind = ButtonKind.VERDIGRIS, Text = Say("$4.99"), TextSize = 100, Place = Place.At(Spot.BOTTOM_RIGHT, 70, 70, 570, 172),
        });
        offer.AddChild(new BrassTag { Text = Say("VIP"), Place = Place.At(Spot.BOTTOM_LEFT, 90, 110) });
        stage.Add(offer);
        // Two frames of 830 with a gap of 40 are exactly as wide as the offer above them: the
        // second starts at 2900 and ends at 3730. Only the first is picked.
        for (int i = 0; i < 2; i++)
            stage.Add(new PictureFrame
            {
                Sprite = Artwork.Background("Chart"), IsPicked = i == 0, Place = Place.At(Spot.TOP_LEFT, 2030 + i * 870, 1250, 830, 520),
            });
    }

    [Sample]
    public static void Start(TestStage stage)
    {
        stage.Add(new Backdrop());
        // Add returns the element it was given, so the size can be set in the same statement,
        // after the logo is on the stage.
        stage.Add(new Logo { Place = Place.At(Spot.CENTRE, 0, -160) }).Size = 790;
        stage.Add(new ProgressBar { Share = 0.64f, Place = Place.At(Spot.CENTRE, 0, 510, 1500, 64) });
        stage.Add(new Toast { Text = Say("Troops on a border defend first and attack after."), Place = Place.At(Spot.CENTRE, 0, 840) });
    }

    [Sample]
    public static void Players(TestStage stage)
    {
        stage.Add(new Backdrop { Darkness = 0.5f });
        var modal = new ModalPanel { Title = Say("Round 4 / 15"), Place = Place.Centre(ModalPanel.WIDE, 1730) };
        // The rows differ on purpose in what they contain: with and without a clan, a long name
        // beside short ones, the own player first and a fallen one last. Their places are set in
        // the loop below.
        PlayerRow[] rows =
        [
            new()
            {
                Title = Say("Aldric"), Clan = Say("Hearth Guard"), PlayerColor = ColorType.BLUE, Avatar = AvatarType.AVATAR_0,
                Country = Country.DE, IsOwn = true,
            },
            new()
            {
                Title = Say("Mirova"), Clan = Say("Winter Court"), PlayerColor = ColorType.RED, Avatar = AvatarType.AVATAR_1,
                Country = Country.PL,
            },
            new() { Title = Say("Hasan"), PlayerColor = ColorType.PIRATES, Avatar = AvatarType.PIRATE, Country = Country.TR },
            new()
            {
                Title = Say("Maximiliane Hohenfels"), Clan = Say("Green Banner of the Isles"), PlayerColor = ColorType.GREEN,
                Avatar = AvatarType.SPARTAN_HELMET, Country = Country.BR,
            },
            new() { Title = Say("Yuna"), PlayerColor = ColorType.MAGENTA, Avatar = AvatarType.SAMURAI, Country = Country.KR },
            new() { Title = Say("Sable"), PlayerColor = ColorType.CYAN, Avatar = AvatarType.AVATAR_5, Country = Country.GB, HasFallen = true },
        ];
        CardType[] cards =
        [
            CardType.AIR_RAID, CardType.REINFORCEMENTS, CardType.ARTILLERY, CardType.MINEFIELD, CardType.PARATROOPERS, CardType.FLAK_TOWER,
        ];
        for (int i = 0; i < rows.Length; i++)
        {
            PlayerRow row = rows[i];
            // The step comes from the constants of PlayerRow, but the height of the panel is a
            // fixed number, so more or higher rows need a higher panel.
            row.Place = Place.Top(PlayerRow.HEIGHT, 64, 128 + i * (PlayerRow.HEIGHT + PlayerRow.GAP), 64);
            row.AddChild(new Medal { League = i + 1, Place = Place.At(Spot.LEFT, 710, 0, 184, 184) });
            row.AddChild(new SymbolImage { Symbol = "Attack", Color = row.SymbolColor, Place = Place.At(Spot.LEFT, 1130, 0, 66, 66) });
            row.AddChild(new Label { Text = "51", Format = TextStyle.Display(66).In(row.TextColor), Place = Place.At(Spot.LEFT, 1212, 0, 160, 100) });
            // Each row has one card less than the row before: six in the first, one in the sixth.
            // The card with index 3 is the one that has to wait, so it shows up only in the first
            // three rows. Tags count from 1.
            for (int card = 0; card < cards.Length - i; card++)
            {
                row.AddChild(new HandCard
                {
                    Type = cards[card], Tag = (card + 1).ToString(), RoundsToWait = card == 3 ? 2 : 0, Size = 154,
                    Place = Place.At(Spot.LEFT, 1570 + card * 186, -8),
                });
            }

            modal.AddChild(row);
        }

        stage.Add(modal);
    }

    private static void AddRules(TestStage stage)
    {
        const float X = 64, WIDTH = 560;
        stage.Add(new DropDown
        {
            Title = Say("Difficulty"), Choices = [new(Say("Hard"))], Value = 0, Place = Place.At(Spot.TOP_LEFT, X, 260, WIDTH, 190),
        });
        stage.Add(new DropDown
        {
            Title = Say("Start territories"), Choices = [new(Say("All"))], Value = 0,
            Place = Place.At(Spot.TOP_LEFT, X + WIDTH + 32, 260, WIDTH, 190),
        });
        (string Text, string Symbol, bool IsOn)[] rules =
        [
            ("Fast match", "Play", true), ("Teams", "Ally", true), ("Command centre", "Headquarters", false),
            ("Territorien auswählen", "Territory", false), ("Fog of war", "Fog", true), ("Luck", "Dice", false),
        ];
        // Fills two columns row by row: the remainder picks the column and the integer division
        // the row. Rule 3 is at x 656 and y 780. The columns line up with the two drop-downs
        // above, which use the same width and gap of 32.
        for (int i = 0; i < rules.Length; i++)
            stage.Add(new RuleTile
            {
                Text = Say(rules[i].Text), Symbol = rules[i].Symbol, IsOn = rules[i].IsOn,
                Place = Place.At(Spot.TOP_LEFT, X + i % 2 * (WIDTH + 32), 500 + i / 2 * 280, WIDTH, RuleTile.HEIGHT),
            });
    }

    private static void AddSeats(TestStage stage)
    {
        // The step leaves 28 between two cloths. The ribbons use it up, as they extend 14 beyond
        // each side of their cloth, so a smaller gap would make neighbouring ribbons overlap.
        const float X = 1500, STEP = SeatCloth.WIDTH + 28;
        (string Name, ColorType? Color, AvatarType Avatar)[] seats =
        [
            ("Aldric", ColorType.BLUE, AvatarType.AVATAR_0), ("Grimsaw", ColorType.SPECIAL_5, AvatarType.EAGLE),
            ("Rauvin", ColorType.ORANGE, AvatarType.ROOSTER), ("Bellond", ColorType.RED, AvatarType.AVATAR_3), ("Open", null, default),
        ];
        for (int i = 0; i < seats.Length; i++)
        {
            var cloth = new SeatCloth { PlayerColor = seats[i].Color, Place = Place.At(Spot.TOP_LEFT, X + i * STEP, 280, SeatCloth.WIDTH, 1200) };
            // A seat without a colour is an open one and stays a bare cloth, so the name in its
            // entry is never shown. For the others, the pattern also unwraps the nullable colour
            // for the avatar.
            if (seats[i].Color is { } color)
            {
                cloth.AddChild(new AvatarHexagon
                {
                    Avatar = seats[i].Avatar, PlayerColor = color, Country = Country.DE, Size = 266, Place = Place.At(Spot.TOP, 0, 250),
                });
                cloth.AddChild(new Ribbon { Text = Say(seats[i].Name), IsOwn = i == 0, Place = Place.Top(112, -14, 640, -14) });
                cloth.AddChild(new Medal { League = i, Place = Place.At(Spot.TOP, 0, 780, 230, 230) });
            }

            stage.Add(cloth);
        }

        // Spans the first three seats and extends 20 beyond them on both sides: three cloths with
        // two gaps are 3 * STEP - 28 wide, and 40 more make 3 * STEP + 12. It reaches down to y
        // 304, over the upper 24 of the cloths, and is therefore added after them.
        stage.Add(new Rod { Text = Say("Team A"), Place = Place.At(Spot.TOP_LEFT, X - 20, 250, 3 * STEP + 12, 54) });
    }
}
