namespace EmberAndOath.Client;

/// <summary>Builds the parts that the pages of events have in common.</summary>
public static class EventPageLayout
{
    public const float BUTTON_TEXT_SIZE = 120;

    private const float GAP = 40, SIDE_WIDTH = 1572, LADDER_HEIGHT = 486, CUP_ROOM = 900;

    /// <summary>Builds the page of a tournament or an elimination: the poster above the rewards on the left, and a panel on the right.</summary>
    /// <param name="belowButton">A row below the main button.</param>
    /// <param name="side">The content of the panel.</param>
    public static Page Contest(EventPageView view, EventTeam team, Widget belowButton, params Widget[] side)
    {
        Poster(view, CUP_ROOM, Description(view), PlayButton(view), belowButton);
        view.poster.Place = Place.Fill(0, 0, SIDE_WIDTH + GAP, LADDER_HEIGHT + GAP);
        view.poster.AddChild(team).Place = Place.At(Spot.BOTTOM_LEFT, 40, 50, CUP_ROOM - 60, EventTeam.HEIGHT);
        team.OnShown += isShown => view.poster.cup.Place = Place.Left(CUP_ROOM - 80, 50, 50, isShown ? EventTeam.HEIGHT + 10 : 50);

        return new Page(view)
        {
            Children =
            [
                new Panel { Place = Place.Right(SIDE_WIDTH), Children = side },
                Ladder(view, Place.Bottom(LADDER_HEIGHT, 0, 0, SIDE_WIDTH + GAP), foot: 44),
                view.poster,
            ],
        };
    }

    /// <param name="details">Widgets below the title and the time.</param>
    public static EventPoster Poster(EventPageView view, float cupRoom, params Widget[] details)
    {
        var poster = new EventPoster { CupRoom = cupRoom };
        view.poster = poster;
        poster.cup.Place = Place.Left(cupRoom - 80, 50, 50, 50);
        poster.titleLabel.Format = poster.titleLabel.Format.Centred with { Size = 104 };
        poster.titleLabel.Height = 140;
        poster.AddChild(new Column
        {
            Place = Place.Fill(cupRoom, 50, 70, 50), Along = Align.CENTRE, Spacing = 28,
            Children = [poster.titleLabel, poster.leaguesLabel, view.phaseLabel = new SymbolPill(), .. details],
        });
        poster.AddChild(view.closeButton = new RoundButton { Symbol = "Close", Place = Place.At(Spot.TOP_RIGHT, -30, -30) });
        return poster;
    }

    public static Caption Description(EventPageView view) =>
        view.descriptionLabel = new Caption { Format = TextStyle.Body(54, 500).Centred with { Wrap = true }, Height = 230 };

    public static EmberButton PlayButton(EventPageView view) =>
        view.playButton = new EmberButton { Width = 860, Height = 220, TextSize = BUTTON_TEXT_SIZE, Glow = 100 };

    /// <param name="foot">The space below the rewards.</param>
    public static Panel Ladder(EventPageView view, Place place, float foot) => new()
    {
        Place = place,
        Children =
        [
            new Caption
            {
                Text = Localization.Say(LocKey.REWARDS), Format = TextStyle.PANEL_TITLE, Place = Place.At(Spot.TOP_LEFT, 68, 36, 700, 90),
            },
            new Row { Place = Place.Fill(60, 40, 60, foot), Spacing = 16, Across = Align.STRETCH }
                .Pool(out view.rewardPool, () => new GameEventRewardItem()),
        ],
    };

    /// <summary>The selector at the top of the side panel, for a phase or a round.</summary>
    public static Selector Pager() => new() { Place = Place.At(Spot.TOP, 0, 46, 1100, 112) };
}
