/*
 * Builds the page of a collection event in three areas: the poster, the yields of battles on the
 * right and the ladder of rewards along the bottom. The shared helpers in EventPageLayout create
 * widgets and store them in the view's fields, and this code then adjusts them. Build must finish
 * before the view updates, because the view writes into these fields.
 */
namespace EmberAndOath.Client;

public static class CollectionEventLayout
{
    private const float GAP = 40, SIDE_WIDTH = 1200, LADDER_HEIGHT = 620, CUP_ROOM = 1000;

    public static Page Build(CollectionEventView view)
    {
        view.subtitleLabel = new Caption
        {
            Text = Localization.Say(LocKey.GAME_EVENT_GATHER_EGGS), Format = TextStyle.Display(66).Centred, Height = 96,
        };
        // Description and PlayButton assign the view's fields while the arguments are evaluated,
        // so the changes to both widgets below must come after this call.
        EventPageLayout.Poster(view, CUP_ROOM, view.subtitleLabel, EventPageLayout.Description(view), EventPageLayout.PlayButton(view));
        // Leaves 1240 free on the right and 660 at the bottom, which is the yields panel and the
        // ladder, each with a gap of 40.
        view.poster.Place = Place.Fill(0, 0, SIDE_WIDTH + GAP, LADDER_HEIGHT + GAP);
        view.descriptionLabel.Text = Localization.Say(LocKey.GAME_EVENT_GATHER_EGGS_DESCRIPTION);
        // Replaces the shared height of 230, since this poster also has a subtitle.
        view.descriptionLabel.Height = 150;
        view.playButton.Text = Localization.Say(LocKey.REWARDS);

        // The foot of 170 keeps the rewards above the progress bar, which takes 80 plus a margin
        // of 60.
        Panel ladder = EventPageLayout.Ladder(view, Place.Bottom(LADDER_HEIGHT), foot: 170);
        ladder.AddChild(view.progressBar = new ProgressBar { Place = Place.Bottom(80, 60, 60, 60) });

        return new Page(view) { Children = [BuildYields(view), ladder, view.poster] };
    }

    private static Panel BuildYields(CollectionEventView view)
    {
        // The number of labels fixes how many places are listed: four for a battle and two for a
        // team battle. The view fills them by index and writes 0 where the event has no points for
        // a place.
        view.battleLabels = [Yield(), Yield(), Yield(), Yield()];
        view.teamBattleLabels = [Yield(), Yield()];
        return new Panel
        {
            Place = Place.Right(SIDE_WIDTH, 0, 0, LADDER_HEIGHT + GAP),
            Children =
            [
                new Column
                {
                    Place = Place.Fill(Panel.MARGIN, 44, Panel.MARGIN, 56), Spacing = ListRow.GAP, Across = Align.STRETCH,
                    Children =
                    [
                        new Heading { Text = Localization.Say(LocKey.BATTLE) }, .. view.battleLabels.Select(Line),
                        new Heading { Text = Localization.Say(LocKey.TEAM_BATTLE) }, .. view.teamBattleLabels.Select(Line),
                    ],
                },
            ],
        };
    }

    private static Caption Yield() => new() { Format = TextStyle.Display(58).AtRight, Width = 0, Grow = 1 };

    /// <summary>
    /// Select passes the index within its own group, so the ranks start again at 1 under the second
    /// heading.
    /// </summary>
    private static ListRow Line(Caption yield, int place) => new()
    {
        Touchable = false, Grow = 1,
        Cells =
        [
            new PlaceMark { Rank = place + 1, Width = 100, Height = 76 }, yield,
            new Image { Sprite = GameEventType.EASTER_RUSH.GetCupSprite(), Touchable = false, Width = 84, Height = 84 },
        ],
    };
}
