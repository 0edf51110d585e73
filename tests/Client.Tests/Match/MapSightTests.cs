/*
 * Measures on the screen whether panels, window edges, troops and tags get in each other's way.
 * The tests go through the built-in maps in a loop, with a new stage and match for each, and
 * collect what is wrong as text, so that one failure names all the places on all the maps.
 * Overlaps are found with rectangles, some of them shrunk by a few pixels so that a slight touch
 * is allowed.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

/// <summary>Numbers and tags on the map hide nothing and are hidden by nothing, on every map.</summary>
public sealed class MapSightTests
{
    [Theory]
    [InlineData(1920, 1080, false)]
    [InlineData(1920, 1080, true)]
    [InlineData(1440, 1080, false)]
    [InlineData(1440, 1080, true)]
    public void No_panel_and_no_edge_hides_a_fight_or_the_troops_lost_in_it(int width, int height, bool isListed)
    {
        var hidden = new List<string>();
        foreach (MapType map in BuiltInMaps.All)
        {
            // Disposed at the end of each pass, so that the match on one map is gone before the
            // next map gets its stage.
            using var stage = new TestStage(width, height);
            GameViewController match = HudSamples.Start(stage, map: map);
            match.cameraController.ShowsFights = true;
            if (isListed)
                match.roundSimulationView.Show(4, 15, []);
            stage.StepSeconds(1.5);
            ActionStage fights = match.mapViewController.SceneObject.Add(new ActionStage { Parameters = match.CreateRunParameters() });
            foreach (Nation nation in match.Game.Map.Nations)
            {
                // Tries a number straight above the troops and to the upper right and left of
                // them, since it may appear on any of these sides.
                foreach (Vector2 side in new[] { Vector2.UnitY, new(1.2f, 0.7f), new(-1.2f, 0.7f) })
                    fights.ShowChange(nation, -12, nation.Owner, number: number => number.Side = side);
            }

            // The numbers are measured while they are still shown, so this wait should not grow
            // beyond the time that they stay.
            stage.StepSeconds(0.75);
            // Panels lose 8 pixels on each side, so a panel of 200 by 100 counts as 184 by 84 and
            // a slight overlap is accepted.
            SKRect[] panels = [.. Eyes.All<MapCover>().Select(cover => SKRect.Inflate(OnScreen.Find(cover.Rect), -8, -8))];
            IEnumerable<SKRect> numbers = Eyes.All<TroopChange>().Select(number => FindOnScreen(number, match.cameraController.Camera));
            // The screen gets one pixel more on each side, which allows for rounding at its edges.
            hidden.AddRange(numbers.Where(number => !SKRect.Inflate(OnScreen.Whole, 1, 1).Contains(number) || panels.Any(number.IntersectsWith))
                .Select(number => $"{map}: the number at {number}"));
            hidden.AddRange(match.Game.Map.Nations.Where(nation => panels.Any(FindFight(nation).IntersectsWith))
                .Select(nation => $"{map}: the fight for {nation.NationId}"));

            // The attackers come to a stop above or beside the troops that they attack.
            SKRect FindFight(Nation nation)
            {
                SKRect troops = OnScreen.FindTroops(fights.PlaceOf(nation), match.cameraController.Camera);
                // Y grows upwards, so the added 80 lie above the troops. Troops from 100 to 140
                // across and 200 to 230 up give a fight from 65 to 175 and 200 to 310.
                return new SKRect(troops.Left - 35, troops.Top, troops.Right + 35, troops.Bottom + 80);
            }
        }

        Assert.True(hidden.Count == 0, string.Join("\n", hidden));
    }

    [Theory]
    [InlineData(Language.EN)]
    [InlineData(Language.RU)]
    public void The_tag_of_a_continent_covers_no_troops(Language language)
    {
        var hidden = new List<string>();
        int shown = 0;
        foreach (MapType map in BuiltInMaps.All)
        {
            using var stage = new TestStage();
            // The language is chosen before the match starts, so the tags are measured with the
            // words of that language, whose length decides their width.
            Localization.SelectedLanguage = language;
            GameViewController match = HudSamples.Start(stage, map: map);
            stage.StepSeconds(1);
            foreach (ContinentViewController continent in match.mapViewController.continentViewControllers)
            {
                continent.ShowTag();
                // Skips a continent without a tag as well as one whose tag stays inactive. The
                // count of shown tags keeps the test from passing when nearly all are skipped.
                if (continent.continentBonusInfoView is not { IsActiveAndEnabled: true } tag)
                    continue;

                shown++;
                SKRect seen = OnScreen.Find(tag.SceneObject.GetBelow<MapTag>()!.Rect);
                int covered = match.Game.Map.Nations.Count(nation => SKRect.Inflate(seen, -8, -8).IntersectsWith(OnScreen.FindTroops(
                    match.mapViewController.GetNationViewController(nation.NationId)!.GetTroopPosition(), match.cameraController.Camera)));
                if (covered > 0)
                    hidden.Add($"{map} {continent.id}: {covered}");
            }
        }

        Assert.True(shown > 40);
        Assert.True(hidden.Count == 0, string.Join("\n", hidden));
    }

    [Fact]
    public void Each_tag_stands_at_its_own_continent_and_covers_no_other()
    {
        var wrong = new List<string>();
        foreach (MapType map in BuiltInMaps.All)
        {
            using var stage = new TestStage(1440, 1080);
            GameViewController match = HudSamples.Start(stage, map: map);
            match.Game.gameSettings.objectives = true;
            stage.StepSeconds(1);
            match.ButtonClick_MapInfo();
            Check("bonuses", isAtHome: false);
            foreach (Objective objective in match.Game.Map.Objectives)
            {
                // Leaves the map information on the first pass and the previous objective on later
                // ones, before the next is opened.
                match.ViewNormalMode();
                match.Game.GetLocalPlayer()!.ObjectiveId = objective.Id;
                match.ButtonClick_Objective();
                Check($"objective {objective.Id}", isAtHome: true);
            }

            void Check(string what, bool isAtHome)
            {
                (ContinentViewController Continent, SKRect Place)[] tags = [.. match.mapViewController.continentViewControllers
                    .SelectMany(continent => new Component?[] { continent.continentBonusInfoView, continent.objectiveContinentTagView }
                        .Where(tag => tag is { IsActiveAndEnabled: true })
                        .Select(tag => (continent, OnScreen.Find(tag!.SceneObject.GetBelow<MapTag>()!.Rect))))];
                Assert.NotEmpty(tags);
                foreach ((ContinentViewController continent, SKRect place) in tags)
                {
                    // Tags of the same continent are not compared with each other, only those of
                    // different ones.
                    if (tags.Any(other => other.Continent != continent && other.Place.IntersectsWith(place)))
                        wrong.Add($"{map}, {what}: {continent.id} touches another tag");
                    // Asked only for objectives, because the tags of the bonuses may stand away
                    // from their land.
                    if (isAtHome && FindLandAt(new Vector2(place.MidX, place.MidY), match) != continent.continent)
                        wrong.Add($"{map}, {what}: {continent.id} stands elsewhere");
                }
            }
        }

        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
    }

    private static Continent FindLandAt(Vector2 place, GameViewController match)
    {
        // The nearest troops decide, not the borders: a place belongs to the continent of the
        // nation whose troops lie closest to it on the screen.
        return match.Game.Map.Nations.MinBy(nation => Vector2.Distance(place, FindTroops(nation)))!.Continent;

        Vector2 FindTroops(Nation nation)
        {
            SKRect troops = OnScreen.FindTroops(
                match.mapViewController.GetNationViewController(nation.NationId)!.GetTroopPosition(), match.cameraController.Camera);
            return new Vector2(troops.MidX, troops.MidY);
        }
    }

    private static SKRect FindOnScreen(TroopChange number, Camera camera)
    {
        // Corners 0 and 2 lie opposite each other, so they are enough for the rectangle. The span
        // needs room for all four.
        Span<Vector3> corners = stackalloc Vector3[4];
        ((RectTransform)number.SceneObject.GetBelow<TroopEmblem>()!.Transform.Parent!).GetWorldCorners(corners);
        return OnScreen.Find(new SKRect(corners[0].X, corners[0].Y, corners[2].X, corners[2].Y), camera);
    }
}
