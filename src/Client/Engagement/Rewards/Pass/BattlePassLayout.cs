/*
 * Builds the widgets of the battle pass screen and stores those that change later in the fields of
 * the view. Build puts together the season header, the progress panel and the tracks, then
 * connects the buttons to the view's click methods. The header and the progress panel lie outside
 * the content box, so they can stay visible while a pass is loading. The class keeps no state of
 * its own.
 */
namespace EmberAndOath.Client;

public static class BattlePassLayout
{
    /// <summary>
    /// The widths of the ticket on the left and of the end reward on the right. The scrolled steps
    /// fill what is left between them.
    /// </summary>
    private const float TICKET = 860, END = 440;

    public static TitledScreen Build(BattlePassView view)
    {
        var frame = new TitledScreen(view)
        {
            Title = Localization.Say(LocKey.BATTLE_PASS),
            Content = [BuildSeason(view), BuildProgress(view), BuildTracks(view), view.spinner = new Spinner()],
        };
        // The clicks can be connected only now, since the build methods above assign these fields
        // while the content is created.
        view.prevSeasonButton.onClick += view.ButtonClick_PrevSeason;
        view.nextSeasonButton.onClick += view.ButtonClick_NextSeason;
        view.infoButton.onClick += view.ButtonClick_ProgressInfo;
        view.skipButton.onClick += view.ButtonClick_Skip;
        view.ticket.buyButton.onClick += view.ButtonClick_Activate;
        // Uses the stand's own signal, not its button's, so a click on a locked end reward also
        // arrives and can be answered with a hint.
        view.endReward.OnClaim += view.ButtonClick_ClaimEndReward;
        return frame;
    }

    /// <summary>
    /// The labels keep 120 free on both sides for the round buttons, which are 108 across.
    /// </summary>
    private static Box BuildSeason(BattlePassView view) => new()
    {
        Place = Place.At(Spot.TOP_RIGHT, 1880, 36, 860, 170),
        Children =
        [
            view.prevSeasonButton = new RoundButton { Symbol = "Left", Radius = 54, Place = Place.At(Spot.LEFT) },
            view.seasonLabel = new Caption { Format = TextStyle.Display(76).Centred.Raised(5), Place = Place.Top(100, 120, 0, 120) },
            view.seasonEndLabel = new Caption
            {
                Format = TextStyle.BODY.In(Palette.TEXT_QUIET).Centred, Place = Place.Bottom(70, 120, 0, 120),
            },
            view.nextSeasonButton = new RoundButton { Symbol = "Right", Radius = 54, Place = Place.At(Spot.RIGHT) },
        ],
    };

    private static Widget BuildProgress(BattlePassView view) => view.progressPanel = new Panel
    {
        Bite = 30,
        Place = Place.At(Spot.TOP_RIGHT, 240, 36, 1580, 168),
        Children =
        [
            new Row
            {
                Place = Place.Fill(56, 0, 40, 6),
                Spacing = 36,
                Children =
                [
                    new ProgressBar { Width = 0, Grow = 1, Behaviours = [view.stepProgressBar = new RectTransformFillBar()] },
                    view.infoButton = new RoundButton { Symbol = "Info", Radius = 48 },
                    view.skipButton = new EmberButton { Kind = ButtonKind.VERDIGRIS, Width = 480, Height = 104, TextSize = 52 },
                ],
            },
        ],
    };

    /// <summary>
    /// Everything that needs a loaded pass is in this one box, so the view can hide it in one step.
    /// The bands reach 60 further than the steps on each side, behind the ticket and the pennant.
    /// </summary>
    private static Widget BuildTracks(BattlePassView view) => view.content = new Box
    {
        Place = Place.Fill(48, 260, 48, 48),
        Children =
        [
            new PassBands { Place = Place.Fill(TICKET - 60, 36, END - 60, 36) },
            view.scrollRect = new ScrollList(BuildSteps(view)) { Place = Place.Fill(TICKET, 36, END, 0) },
            new Row
            {
                Place = Place.At(Spot.TOP_LEFT, TICKET + 30, 70, 900, 84),
                Spacing = 16,
                Children = [new BrassTag { Text = Localization.Say(LocKey.BATTLE_PASS) }, view.paidLocked = new LockMark { Size = 84 }],
            },
            new Ribbon
            {
                IsSoot = true, Text = Localization.Say(LocKey.BATTLE_PASS_FREE_TRACK), Place = Place.At(Spot.LEFT, TICKET + 30, 140, 380, 80),
            },
            view.ticket = new PassTicket { Place = Place.Left(TICKET) },
            BuildEnd(view),
        ],
    };

    private static Row BuildSteps(BattlePassView view)
    {
        // Starts half a step, 240, to the left of the first step. The width is 0 here because
        // BattlePassView.ShowSteps sets it once the number of steps is known.
        Place onTrack = Place.At(Spot.LEFT, -BattlePassItem.WIDTH / 2, 0, 0, TrackBar.HEIGHT);
        // The plain track comes first and the progress bar second, so that the progress lies over
        // the track. Both are in the row with the steps and so scroll with them.
        var bars = new Box
        {
            Place = Place.Fill(),
            Sizing = { IsFree = true },
            Children =
            [
                view.track = new TrackBar { Place = onTrack },
                view.progressBar = new TrackBar { Fill = Palette.EMBER.Base, Place = onTrack },
            ],
        };
        // The steps are direct children of the list, so that those outside the visible part aren't drawn.
        return new Row { Across = Align.STRETCH, Children = [bars] }
            .Pool(out view.itemPool, () => new BattlePassItem { ClaimRewardEvent = view.OnClaim });
    }

    /// <summary>
    /// The chest is set once here, since the view changes only the state of the end reward.
    /// </summary>
    private static Pennant BuildEnd(BattlePassView view)
    {
        // These values are applied after the ClaimStand's constructor and replace its size of 440
        // with 360.
        view.endReward =
            new ClaimStand { Place = Place.At(Spot.CENTRE, 0, 120), stand = { Size = 360, prize = { Chest = ChestType.BATTLE_SILVER } } };
        // The ClaimStand puts its button at 560, below a stand of 440. With the smaller stand it
        // moves up to 420 and is narrowed from 400 to 350.
        view.endReward.claimButton.Place = Place.At(Spot.TOP, 0, 420, 350, 124);
        return new Pennant
        {
            Tone = StageTone.TEAL,
            LightAt = new(0.5f, 0.46f),
            Place = Place.Right(END, 0, 10, 0),
            Children =
            [
                new SymbolImage { Symbol = "Laurels", Place = Place.At(Spot.CENTRE, 0, -500, 310, 310) },
                new SymbolImage { Symbol = "Repeat", Color = Palette.BRASS.Light, Place = Place.At(Spot.CENTRE, 0, -510, 120, 120) },
                view.endReward,
                new Rod { Place = Place.Top(54, -24, -27, -24) },
            ],
        };
    }
}
