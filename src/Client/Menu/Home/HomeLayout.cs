/*
 * Builds the home page and hands its parts to the view. The assignments inside the initializers
 * fill the fields of HomeView while the tree is being made, so a part is both placed on the page
 * and reachable from the view. Build makes the panels and the play button, BuildTiles adds the row
 * at the bottom, and the token fly-in is attached last.
 */
namespace EmberAndOath.Client;

public static class HomeLayout
{
    public const float SIDE_WIDTH = 780, SIDE_HEIGHT = 890;

    // The vertical position of the side panels, from the middle of the screen
    private const float RAISED = -365;

    public static Page Build(HomeView view)
    {
        // The season and tasks panels share one box and both start inactive, so neither is seen
        // until one is activated. The distances from the bottom, 288, 524 and 674, are fixed
        // numbers, so a new height for the tiles or the play area means adapting them by hand.
        var page = new Page(view)
        {
            Children =
            [
                view.mainBoxView = new MainBoxView { Place = Place.Fill() },
                view.battleChestView = new BattleChestView { Place = Place.At(Spot.LEFT, 48, RAISED, SIDE_WIDTH, SIDE_HEIGHT) },
                new Box
                {
                    Place = Place.At(Spot.RIGHT, 48, RAISED, SIDE_WIDTH, SIDE_HEIGHT),
                    Children =
                    [
                        view.seasonView = new SeasonView { Place = Place.Fill(), Active = false },
                        view.tasksView = new TasksView { Place = Place.Fill(), Active = false },
                    ],
                },
                view.playButton = new EmberButton
                {
                    Text = Localization.Say(LocKey.PLAY), Glow = 110, Place = Place.At(Spot.BOTTOM, 0, 674, 960, 250),
                },
                view.playArea = new PlayArea { Place = Place.Bottom(PlayArea.HEIGHT, 0, 524) },
                view.bottomButtonsGo = BuildTiles(view),
            ],
        };
        // This needs the play area and the chest view, whose fields are set only once the children
        // above have been made.
        view.tokenRewardViewController = page.SceneObject.Add(new TokenRewardViewController
        {
            tokensAvailableLabel = view.playArea.tokensAvailableLabel, battleChestView = view.battleChestView,
        });
        return page;
    }

    /// <summary>
    /// The daily reward button sits in a row of its own, and the view holds both, so either can be
    /// addressed.
    /// </summary>
    private static Row BuildTiles(HomeView view) => new()
    {
        Place = Place.Bottom(MenuTile.HEIGHT, 48, 288, 48), Along = Align.CENTRE, Spacing = 40,
        Children =
        [
            view.missionsButtonView = new MissionsButtonView(),
            view.battlePassButtonView = new BattlePassButtonView(),
            view.dailyRewardButtonsGo = new Row { Children = [view.dailyRewardsButtonView = new DailyRewardsButtonView()] },
            view.spinWheelView = new SpinWheelButtonView(),
            view.rankingButton = new MenuTile { Title = Localization.Say(LocKey.LEADERBOARD_TITLE), Symbol = "Rank", Width = HomeTile.WIDE },
            view.freeChestView = new FreeChestView(),
            view.casualGameButtonView = new CasualGameButtonView(),
        ],
    };
}
