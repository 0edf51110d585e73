/*
 * Starts whole matches on several maps and window sizes, opens and closes panels, lets the camera
 * settle, and then projects places on the map to the screen to see whether the interface covers
 * them. Further tests compare camera positions before and after a look at an objective, a list or
 * a card's page, and around the taps of an order. Camera moves take time unless they are
 * immediate, so the stage runs for a second or more before a position is judged. Window size and
 * interface style are set before the match starts; only the last test changes the size while one
 * runs.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

/// <summary>The camera adapts to the panels that cover a part of the map.</summary>
public sealed class MapRoomTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(1920, 1080, true, MapType.CLASSIC_WORLD)]
    [InlineData(1920, 1080, true, MapType.STALINGRAD)]
    [InlineData(1440, 1080, true, MapType.OPERATION_OVERLORD)]
    [InlineData(2560, 1080, true, MapType.LARGE_WORLD)]
    [InlineData(1280, 720, false, MapType.CLASSIC_WORLD)]
    [InlineData(1440, 1080, false, MapType.EUROPEAN_THEATER)]
    public void No_panel_covers_a_chip_whatever_opens(int width, int height, bool isHexagonal, MapType map)
    {
        Screen.SetSize(width, height);
        SettingsController.NewInGameUI = isHexagonal;
        GameViewController match = HudSamples.Start(stage, map: map);
        // Five cards fill the deck before the interface is updated, so that folding and opening it
        // below has something to move.
        match.Game.GetLocalPlayer()!.Cards = [.. Enumerable.Range(0, 5).Select(i => new Card(900 + i, CardType.REINFORCEMENTS, 1))];
        match.UpdateUserInterface();
        CheckChips("at rest");
        match.CardDeckView.Hide(immediate: false);
        CheckChips("with the cards folded");
        match.CardDeckView.Show(immediate: false);
        CheckChips("with the cards open");
        match.roundSimulationView.Show(4, 15, []);
        CheckChips("beside the list of the round");
        SettingsController.NewMapStyle = false;
        EventsManager.Instance.OnMapStyleChanged.Invoke(false);
        CheckChips("in the flat style");

        void CheckChips(string when)
        {
            // Called after each change of the panels. The wait gives both the panel and the camera
            // time to finish their movement before the chips are measured.
            stage.StepSeconds(1.5);
            // The map has to fit beside the panels while the zoom stays at 0, its farthest. The
            // value is rounded to three decimals, so 0.0004 passes and 0.0006 does not.
            Assert.Equal(0, match.cameraController.NormalizedZoom, 3);
            foreach (NationViewController? land in match.mapViewController.nationViewControllers)
            {
                Vector3 chip = match.cameraController.Camera.WorldToScreen(land!.GetTroopPosition());
                // Only the point where the troops stand is tested, not the whole outline of the
                // chip.
                Assert.False(Pointers.IsOverInterface(new Vector2(chip.X, chip.Y)), $"{land.SceneObject.Name} is covered {when}");
                Assert.InRange(chip.X, 0, width);
                Assert.InRange(chip.Y, 0, height);
            }
        }
    }

    [Theory]
    [InlineData(1920, 1080, true, MapType.CLASSIC_WORLD)]
    [InlineData(1440, 1080, true, MapType.LARGE_WORLD)]
    [InlineData(1920, 1080, false, MapType.PACIFIC_THEATER)]
    [InlineData(1920, 1080, true, MapType.OPERATION_OVERLORD)]
    [InlineData(1440, 1080, false, MapType.CLASSIC_WORLD)]
    public void No_panel_covers_the_words_of_an_objective(int width, int height, bool isHexagonal, MapType map)
    {
        Screen.SetSize(width, height);
        SettingsController.NewInGameUI = isHexagonal;
        GameViewController match = HudSamples.Start(stage, map: map, change: settings => settings.objectives = true);
        foreach (Objective objective in match.Game.Map.Objectives)
        {
            // The button shows the objective of the local player, so the id must be set before the
            // click.
            match.Game.GetLocalPlayer()!.ObjectiveId = objective.Id;
            match.ButtonClick_Objective();
            stage.StepSeconds(1.5);
            SKRect close = OnScreen.Find(Eyes.All<MapModeBar>().Single().closeObjectiveButton.Rect);
            // The button that closes the view counts as a panel too, although it is found
            // separately from the covers.
            SKRect[] panels = [close, .. Eyes.All<MapCover>().Select(cover => OnScreen.Find(cover.Rect))];
            SKRect[] words = [.. Eyes.All<MapTag>().Select(tag => OnScreen.Find(tag.Rect))];
            // One tag is expected per conquest target. Without this count, the check below would
            // pass on an empty list.
            Assert.Equal(objective.ConquestTargets.Count, words.Length);
            // A tag must lie wholly on the screen and overlap no panel. Rectangles that merely
            // share an edge do not count as overlapping.
            Assert.All(words, tag => Assert.True(OnScreen.Whole.Contains(tag) && !panels.Any(panel => panel.IntersectsWith(tag)), $"{tag} is covered"));
            // Leaves the objective before the next one is set, so that each click opens the view
            // from the normal mode.
            match.ViewNormalMode();
        }
    }

    [Fact]
    public void The_land_of_an_objective_comes_into_sight_when_the_map_is_zoomed_in()
    {
        GameViewController match = HudSamples.Start(stage, change: settings => settings.objectives = true);
        stage.StepSeconds(1);
        foreach (Objective objective in match.Game.Map.Objectives)
        {
            match.Game.GetLocalPlayer()!.ObjectiveId = objective.Id;
            // Starts fully zoomed in on one nation, so the land of the objective comes into sight
            // only if the view moves the camera itself.
            match.cameraController.MoveToNation(match.Game.Map.Nations[0], 1, immediate: true);
            match.ButtonClick_Objective();
            stage.StepSeconds(1.5);
            Assert.All(Eyes.All<MapTag>(), tag => Assert.True(OnScreen.Whole.Contains(OnScreen.Find(tag.Rect)), $"Objective {objective.Id} is out of sight"));
            match.ViewNormalMode();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_look_at_the_objective_the_map_is_where_it_was_unless_the_player_has_moved_it(bool isMoved)
    {
        GameViewController match = HudSamples.Start(stage, change: settings => settings.objectives = true);
        CameraController camera = match.cameraController;
        match.Game.GetLocalPlayer()!.ObjectiveId = match.Game.Map.Objectives[0].Id;
        camera.MoveToNation(match.Game.Map.Nations[5], 0.8f, immediate: true);
        stage.StepSeconds(1);
        Vector3 expected = camera.CameraPosition;
        match.ButtonClick_Objective();
        stage.StepSeconds(1.5);
        // Makes sure that the look at the objective has really moved the camera. Otherwise the
        // return checked below would prove nothing.
        Assert.True(Vector3.Distance(expected, camera.CameraPosition) > 100);
        if (isMoved)
        {
            // The player zooms by 1.2 while the objective is still shown. From then on the new
            // position is the expected one, and the way back to the normal mode must not undo it.
            camera.Magnify(new Vector2(960, 540), 1.2f);
            expected = camera.CameraPosition;
        }

        match.ViewNormalMode();
        stage.StepSeconds(1.5);
        Assert.True(Vector3.Distance(expected, camera.CameraPosition) < 1);
    }

    [Fact]
    public void The_map_keeps_the_zoom_that_the_player_has_chosen_when_it_makes_room()
    {
        GameViewController match = HudSamples.Start(stage);
        CameraController camera = match.cameraController;
        stage.StepSeconds(1);
        camera.Magnify(new Vector2(960, 540), 1.6f);
        Vector3 chosen = camera.CameraPosition;
        match.turnActionListViewController.Show();
        stage.StepSeconds(1);
        // Only the height of the camera is compared while the list is open, since the camera may
        // shift sideways to make room. Once the list is hidden, the whole position must be back
        // within one unit.
        Assert.Equal(chosen.Z, camera.CameraPosition.Z, 0.1f);
        match.turnActionListViewController.Hide();
        stage.StepSeconds(1);
        Assert.True(Vector3.Distance(chosen, camera.CameraPosition) < 1);
    }

    [Fact]
    public void From_near_each_land_can_be_brought_out_from_under_the_panels()
    {
        GameViewController match = HudSamples.Start(stage);
        stage.StepSeconds(1);
        foreach (Nation nation in match.Game.Map.Nations)
        {
            // An immediate move takes effect at once, so the chip can be projected without running
            // a frame in between.
            match.cameraController.MoveToNation(nation, 1, immediate: true);
            Vector3 chip = match.cameraController.Camera.WorldToScreen(match.mapViewController.GetNationViewController(nation.NationId)!.GetTroopPosition());
            Assert.False(Pointers.IsOverInterface(new Vector2(chip.X, chip.Y)), $"Territory {nation.NationId} stays covered");
        }
    }

    [Fact]
    public void The_small_map_on_a_card_s_page_changes_nothing_about_the_map_behind_it()
    {
        GameViewController match = HudSamples.Start(stage);
        List<(Vector3 Camera, Vector2 Balloon)> before = LookAtAll();
        InGameCardInfoViewController page = Screens.Get<InGameCardInfoViewController>();
        page.Show(new Card(900, CardType.AIR_RAID, 1), match);
        // The page must have got as far as giving its small map a game, or closing it would test
        // nothing about the effect of that map.
        stage.StepUntil(() => Scenes.FindFirst<MapPreview>()?.Game != null, 5);
        page.Close();
        // Compares the lists item by item and without tolerance, so the slightest lasting change
        // to the camera or the balloon's place shows up.
        Assert.Equal(before, LookAtAll());

        List<(Vector3 Camera, Vector2 Balloon)> LookAtAll()
        {
            stage.StepSeconds(1);
            // Both looks begin with a settled camera that has just made room again, so a
            // difference between them comes from the page and not from movement left over from
            // before.
            match.cameraController.MakeRoom();
            stage.StepSeconds(1);
            return match.Game.Map.Nations.ConvertAll(nation =>
            {
                match.cameraController.MoveToNation(nation, 1, immediate: true);
                match.mapBalloonHelpViewController.Display("Here", match.mapViewController.GetNationViewController(nation.NationId)!, 0, 0);
                return (match.cameraController.CameraPosition, Scenes.FindFirst<BalloonView>()!.balloon.Rect.AnchoredPosition);
            });
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.3f)]
    [InlineData(1)]
    public void The_map_moves_between_two_clicks_only_if_a_possible_target_is_out_of_sight(float zoom)
    {
        GameViewController match = HudSamples.Start(stage);
        Player player = match.Game.GetLocalPlayer()!;
        match.PlayAction(new PlaceTroopAction(player.UserId, player.NationsOwnedIds[0], PlayerUtils.GetReinforcements(match.Game, [], player.UserId)));
        // All own lands get the same number of troops, so the starting points of the orders differ
        // only in where they lie.
        player.NationsOwnedIds.ForEach(id => match.Game.Map.GetNationWithId(id).Troops = 5);
        stage.StepSeconds(1);
        foreach (Nation from in match.Game.Map.GetNations(player.NationsOwnedIds))
        {
            match.cameraController.MoveToNation(from, zoom, immediate: true);
            stage.Step();
            Vector3 before = match.cameraController.CameraPosition;
            // The land that is tapped counts as well as its neighbours, so the camera may not lose
            // it when it turns to the targets.
            Nation[] targets = [from, .. from.ConnectingNations];
            // Sight is judged before the tap, because the tap may move the camera.
            bool wasInSight = targets.All(IsInSight);
            match.ActiveTool!.OnTap(from);
            stage.StepSeconds(2);
            // Works in both directions: with everything in sight the position must stay exactly
            // equal, and with one target hidden it must change. The check after it demands that
            // all targets are in sight in either case.
            Assert.Equal(wasInSight, before == match.cameraController.CameraPosition);
            Assert.All(targets, target => Assert.True(IsInSight(target), $"{target.NationId} is out of sight from {from.NationId}"));
            match.ActiveTool.OnTap(from);
        }

        bool IsInSight(Nation nation)
        {
            Vector3 chip = match.cameraController.Camera.WorldToScreen(match.mapViewController.GetNationViewController(nation.NationId)!.GetTroopPosition());
            // The edges of the window still count as in sight, but a chip under a panel does not,
            // even if it lies within the window.
            return chip.X >= 0 && chip.X <= Screen.Width && chip.Y >= 0 && chip.Y <= Screen.Height && !Pointers.IsOverInterface(chip.AsVector2());
        }
    }

    [Theory]
    [InlineData(0.05)]
    [InlineData(1.5)]
    public void The_wheel_covers_neither_end_of_an_order_however_quickly_it_is_given(double seconds)
    {
        GameViewController match = HudSamples.Start(stage);
        Player player = match.Game.GetLocalPlayer()!;
        // World Y grows towards the north, so the smallest Y gives the southernmost own land, the
        // one nearest to the wheel at the bottom of the screen.
        Nation from = match.Game.Map.GetNations(player.NationsOwnedIds).MinBy(nation => PlaceOf(nation).Y)!;
        Nation to = from.ConnectingNations.Find(nation => nation.Owner != player)!;
        match.PlayAction(new PlaceTroopAction(player.UserId, from.NationId, PlayerUtils.GetReinforcements(match.Game, [], player.UserId)));
        stage.StepSeconds(1);
        match.ActiveTool!.OnTap(from);
        // After 0.05 seconds the second tap can come while the camera is still on its way from the
        // first; after 1.5 seconds it has had time to arrive. The result must be the same.
        stage.StepSeconds(seconds);
        match.ActiveTool.OnTap(to);
        stage.StepSeconds(2);
        foreach (Nation nation in new[] { from, to })
        {
            Vector3 chip = match.cameraController.Camera.WorldToScreen(PlaceOf(nation));
            Assert.False(Pointers.IsOverInterface(new Vector2(chip.X, chip.Y)), $"Territory {nation.NationId} is covered");
        }

        Vector3 PlaceOf(Nation nation) => match.mapViewController.GetNationViewController(nation.NationId)!.GetTroopPosition();
    }

    [Theory]
    [InlineData(1920, 1440)]
    [InlineData(1440, 1920)]
    public void The_map_stays_above_the_open_wheel_when_the_window_changes(int width, int newWidth)
    {
        Screen.SetSize(width, 1080);
        GameViewController match = HudSamples.Start(stage);
        CameraController camera = match.cameraController;
        // The top of an SKRect is its smaller Y, which is the southern edge here because world Y
        // grows towards the north.
        var southernEdge = new Vector3(camera.mapBounds.MidX, camera.mapBounds.Top, 0);
        stage.StepSeconds(1);
        camera.RiseAboveWheel(southernEdge);
        stage.StepSeconds(1);
        Assert.True(FindHeight() > camera.wheelHeight);
        // The camera is not asked again to rise, so it has to keep the edge above the wheel by
        // itself when the window becomes narrower or wider.
        Screen.SetSize(newWidth, 1080);
        stage.StepSeconds(1);
        Assert.True(FindHeight() > camera.wheelHeight);

        // Screen Y counts upwards from the bottom in pixels. Dividing by the scale makes it
        // comparable with the height of the wheel: 300 pixels at a scale of 1.5 are 200.
        float FindHeight() => camera.Camera.WorldToScreen(southernEdge).Y / ScreenScaler.Scale;
    }
}
