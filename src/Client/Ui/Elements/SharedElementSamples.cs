/*
 * Builds two test pages with made-up data, so that shared elements can be looked at side by side.
 * Rewards stacks three rows of stages, reward stands and small signs. Lists opens a modal with
 * four lists, one each for the filled, loading, empty and failed state. The filled list gets plain
 * indices, and NameRow derives everything it shows from its index, so the page looks the same each
 * time apart from the language.
 */
namespace EmberAndOath.Client;

/// <summary>Elements that several screens of the menu share.</summary>
internal static class SharedElementSamples
{
    /// <summary>
    /// Besides plain names there is one with a markup tag and one in a right-to-left script, to
    /// check how rows cope with names that players type. Each name makes one row in Lists.
    /// </summary>
    private static readonly string[] NAMES = ["Mirova", "<color=red>Okoro", "Yuna", "Hasan", "سارة", "Merel", "Kenji", "Varga", "Odalys", "Corvin"];

    [Sample]
    public static void Rewards(TestStage stage)
    {
        stage.Add(new Backdrop());
        stage.Add(new Column { Place = Place.Fill(60), Spacing = 80, Children = [BuildStages(), BuildStands(), BuildSigns()] });
    }

    [Sample]
    public static void Lists(TestStage stage)
    {
        var view = new SheetView();
        // Only the full list has a Place of its own; the other three fill wells in the column at
        // the right.
        PooledList<NameRow, int> full = new() { Place = Place.Left(1900, 0, 480) }, loading = new(), failed = new();
        // The text for a list without entries. Say looks for a game text with the same English
        // words and otherwise keeps the English.
        PooledList<NameRow, int> empty = new() { Empty = SampleText.Say("Nobody is here yet.") };
        stage.Add(new Backdrop());
        stage.Add(new LargeModal(view)
        {
            Title = Localization.Say(LocKey.FRIENDS),
            Content =
            [
                new TabRow((LocKey.FRIENDS, "Friends"), (LocKey.CLAN, "Clan"), (LocKey.SETTINGS, "Settings")),
                new FigureStrip(new Figure(LocKey.FRIENDS, "Players") { Value = "42 / 50" }, new Figure(LocKey.CLAN, "Trophy") { Number = 68420 })
                {
                    Place = Place.At(Spot.TOP_LEFT, 0, 170, 1900, 256),
                },
                full,
                new Column
                {
                    Place = Place.Right(1500, 0, 156), Spacing = 30, Across = Align.STRETCH,
                    Children = [.. new[] { loading, empty, failed }.Select(list => new Well { Grow = 1, Children = [list] })],
                },
            ],
        });
        view.Show();
        // The entries are the numbers 0 to 9, which Initialize uses as indices into NAMES.
        full.Show(Enumerable.Range(0, NAMES.Length));
        loading.ShowLoading();
        // An empty sequence, unlike ShowLoading, means that the answer is known and has no
        // entries, so the Empty text applies.
        empty.Show([]);
        failed.ShowError(LocKey.ERROR_UNKNOWN_ERROR, null);
    }

    private static Row BuildStages()
    {
        // 52 hours in seconds, a little over two days, so the countdown has both days and hours to
        // express.
        var pill = new SymbolPill { Text = Localization.Prepare(Countdown.Plain(52 * 3600)), Place = Place.At(Spot.BOTTOM, 0, 50) };
        return new Row
        {
            Spacing = 60,
            Children =
            [
                new Stage
                {
                    // The only stage with IsReady, for comparison with the others in the row.
                    Width = 900, Height = 760, IsReady = true,
                    Children = [new PrizePicture { Kind = PrizeKind.DIAMONDS, Place = Place.At(Spot.CENTRE) }, pill],
                },
                new Stage
                {
                    Width = 600, Height = 760, Tone = StageTone.TEAL,
                    Children = [new AmountLabel { Amount = 1500, Place = Place.Fill(30) }, new AlertDot()],
                },
                new Stage
                {
                    Width = 500, Height = 760, Tone = StageTone.SOOT, Children = [new DayWinSun { Place = Place.At(Spot.CENTRE) }, new EditButton()],
                },
                new Pennant
                {
                    Width = 560, Height = 760, Tone = StageTone.WAX,

                    Children = [new ClanShieldView { shieldColor = 4, avatarType = AvatarType.WOLF, Size = 400, Place = Place.At(Spot.TOP, 0, 90) }],
                },
                new Pennant
                {
                    Width = 400, Height = 760, Tone = StageTone.PLUM, Children = [new LockMark { Size = 220, Place = Place.At(Spot.CENTRE) }],
                },
                new Paper { Width = 400, Height = 760 },
            ],
        };
    }

    /// <summary>
    /// The nested braces after prize set properties of the picture that the stand has made itself;
    /// they don't replace it. Stands without a Reward stay PLAIN, so the row covers all four
    /// states. The locked card and the locked coins show the padlock over a child widget and over a
    /// painted picture.
    /// </summary>
    private static Row BuildStands() => new()
    {
        Spacing = 60,
        Children =
        [
            new RewardStand { prize = { Kind = PrizeKind.COINS }, Reward = RewardState.TAKEN },
            new RewardStand { prize = { Chest = ChestType.BATTLE_GOLD }, Reward = RewardState.READY },
            new RewardStand { prize = { Kind = PrizeKind.COINS }, Reward = RewardState.LOCKED },
            new RewardStand { prize = { Card = CardType.AIR_RAID }, Reward = RewardState.LOCKED },
            new RewardStand { prize = { Kind = PrizeKind.TOKEN_DOUBLER } },
            new RewardStand { prize = { Kind = PrizeKind.TOKENS } },
            new RewardStand { prize = { Kind = PrizeKind.DIAMONDS } },
        ],
    };

    private static Row BuildSigns()
    {
        var selector = new Selector();
        // Without a previous entry, so that the selector's two directions can be compared.
        selector.Show(Localization.Prepare("12"), hasPrevious: false);
        return new Row
        {
            Spacing = 60,
            Children =
            [
                new PriceButton { Coins = 12400, Width = 480 },
                new StruckPrice { Text = "$14.99" },
                new PriceButton { Money = "$4.99", Width = 400 },
                selector,
                new Ribbon { Text = SampleText.Say("Battle chest"), IsSoot = true, Width = 560 },
                new PictureCount(100) { Count = 68420 },
            ],
        };
    }

    /// <summary>
    /// Has no content of its own; LargeModal needs a view to belong to, and Lists shows the modal
    /// through it.
    /// </summary>
    private sealed class SheetView : View;

    private sealed class NameRow : ListRow, IPoolObject<int>
    {
        private readonly AvatarHexagon avatar = new() { Size = 136 };
        /// <summary>
        /// A width of 0 with Grow lets the name take just the room that the other cells leave,
        /// however long it is.
        /// </summary>
        private readonly Caption name = new() { Grow = 1, Width = 0 };
        private readonly PresenceLine presence = new() { Width = 440 };
        private readonly PictureCount trophies = new();

        public NameRow()
        {
            Height = 170;
            Cells = [avatar, name, presence, trophies, new YesNo(), new DotsButton()];
        }

        /// <summary>
        /// Rows come from a pool and may have shown another entry before, so each property that
        /// depends on the index is set on every call, including the null for Wash.
        /// </summary>
        public void Initialize(int index)
        {
            // Marks one row, the fourth, as the player's own, to show its different look among the
            // others.
            IsOwn = index == 3;
            avatar.Avatar = AvatarType.WOLF;
            avatar.PlayerColor = index % 2 == 0 ? ColorType.RED : ColorType.BLUE;
            // Needs the PlayerColor from the line above. Rows 0 and 2 get a dark red wash, row 1 a
            // dark blue one, and the rest none.
            Wash = index < 3 ? PlayerPaint.Of(avatar.PlayerColor).Dark : null;
            name.Format = TextStyle.PANEL_TITLE.In(TextColor);
            name.Written = NAMES[index];
            PresenceState state = index % 2 == 0 ? PresenceState.MENU : PresenceState.OFFLINE;
            // Row 5 was away for 5 hours. The text is passed for players in the menu as well,
            // although only odd rows are offline.
            string away = StringUtils.GetShortTimeString(TimeSpan.FromHours(index), Localization.SelectedLanguageCursive);
            presence.Show(state, Localization.Say(state.GetLocKey(), away), IsOwn);
            // Falls from 2310 in row 0 to 1437 in row 9, so the list looks sorted by trophies.
            trophies.Count = 2310 - 97 * index;
            trophies.TextColor = TextColor;
        }
    }
}
