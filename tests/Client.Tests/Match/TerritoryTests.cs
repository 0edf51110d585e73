/*
 * Exercises how territories, continents and their labels look on the map: fog, colours, conquest,
 * light, glow, planned events and zoom. Most tests get a ready table from MapTestMatch.Set, take a
 * view controller from it, start an animation or change a setting, and step the shared stage by a
 * set time before they read the result. Times matter here, as several checks look at an animation
 * half way and again after its end.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

public sealed class TerritoryTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so no two cases share a stage,
    /// and Dispose takes it down afterwards.
    /// </summary>
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Fog_covers_what_lies_far_from_the_viewer()
    {
        MapTable table = MapTestMatch.Set(fog: FogType.BASIC);
        // Picks a nation that the fog hides and the first nation, which the viewer can see, so
        // both outcomes are checked on one map.
        Nation hidden = table.Game.Map.Nations.Find(nation => !nation.IsVisible(null))!, own = table.Game.Map.Nations[0];

        // A hidden nation must not give its owner away by colour, so it gets the fog texture
        // although the real owner is passed in.
        Assert.Same(GameAssetHelper.Instance.fogTexture, table.View(hidden).GetPlayerTexture(hidden.Owner));
        Assert.Same(ColorType.BLUE.GetTexture2D(), table.View(own).GetPlayerTexture(own.Owner));
        Assert.False(table.View(hidden).TerritoryView.mainContainerGo.Active);
        Assert.True(table.View(own).TerritoryView.mainContainerGo.Active);
    }

    [Fact]
    public void Neutral_land_shows_its_troops_in_the_older_map_style_too()
    {
        var chip = new PlainChip { ChipColor = ColorType.NEUTRAL.GetChipColor(), Place = Place.Centre(92, 92) };
        stage.Add(chip);
        chip.Show(troops: 8, extras: 0);

        using Picture picture = stage.Draw();
        // Looks along 21 pixels of the middle row, from 10 left of the centre to 10 right of it.
        // One pixel of ink is enough, so the check does not depend on the exact shape of the
        // digit.
        Assert.Contains(Enumerable.Range(-10, 21), x => picture[Screen.Width / 2 + x, Screen.Height / 2] == Palette.INK);
    }

    /// <summary>
    /// Covers a missing key, a key without a text and a key made of digits only. All three must
    /// lead to the name field and not to an empty label or the key itself.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("NO_SUCH_TEXT")]
    [InlineData("987654")]
    public void A_territory_without_a_known_text_goes_by_its_own_name(string? key)
    {
        MapViewController map = MapTestMatch.Set().MapViewController;
        TerritoryData territory = map.MapData.territories[0];
        territory.nameLocKey = key;
        territory.name = "Saltmarsh";

        Assert.Equal("Saltmarsh", map.GetNationName(territory.id));
    }

    [Fact]
    public void A_conquered_territory_ends_in_the_cloth_of_its_new_owner()
    {
        MapTable table = MapTestMatch.Set();
        Nation from = table.Game.Map.Nations[0], to = table.Game.Map.Nations[^1];
        Player attacker = from.Owner!, defender = to.Owner!;
        // The rules have already handed the nation over when the animation starts, which is why
        // the former owner is passed on separately as the defender.
        to.Owner = attacker;
        Routine conquest = table.View(to).AnimateConquest(table.Parameters, from, attacker, defender);
        MeshRenderer land = table.View(to).SceneObject.GetBelow<NationPartView>()!.meshRenderer;

        stage.StepSeconds(0.25);
        // Half way, the land still wears the red of the defender while FillTime of its material
        // tells how far the conquest has spread.
        Assert.Same(ColorType.RED.GetTexture2D(), land.Values.Texture);
        Assert.InRange(land.Material.Values.FillTime, 0.3f, 0.7f);
        stage.StepUntil(() => conquest.IsFinished, 1);
        Assert.Same(ColorType.BLUE.GetTexture2D(), land.Values.Texture);
        // At the end the land is back on the common template material, so the one with the fill is
        // used only during the animation.
        Assert.Same(GameAssetHelper.Instance.territoryMaterialTemplate, land.Material);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_conquered_continent_says_what_it_is_worth_and_goes_on_if_the_player_wants_to_know(bool isWanted)
    {
        MapTable table = MapTestMatch.Set();
        // A continent with a bonus of 0 would have nothing to announce, so the first one with
        // another value is taken.
        ContinentViewController continent = table.MapViewController.continentViewControllers.First(view => view.continent!.Bonus != 0);
        // With the tag shown beforehand, the bonus must outlast the animation; without it, the
        // bonus must go when the animation ends. In both cases it is visible after half a second.
        if (isWanted)
            continent.ShowTag();
        continent.AnimateConquest(table.Game.Players[0]);
        stage.StepSeconds(0.5);
        Assert.True(continent.continentBonusInfoView!.SceneObject.Active);
        stage.StepUntil(() => !continent.IsAnimating, 3);
        Assert.Equal(isWanted, continent.continentBonusInfoView.SceneObject.Active);
    }

    /// <summary>
    /// The expected points fit a direction stretched until its longer side is 1 and then moved from
    /// the range -1 to 1 into 0 to 1. For (0.6, 0.8) that gives (0.75, 1) and then (0.875, 1); for
    /// (0.8, -0.6) it gives (1, -0.75) and then (1, 0.125).
    /// </summary>
    [Theory]
    [InlineData(1, 0, 1, 0.5f)]
    [InlineData(-1, 0, 0, 0.5f)]
    [InlineData(0, 1, 0.5f, 1)]
    [InlineData(0, 0, 0.5f, 0)]
    [InlineData(0.6f, 0.8f, 0.875f, 1)]
    [InlineData(0.8f, -0.6f, 1, 0.125f)]
    public void Conquest_spreads_from_the_side_of_the_attacker(float x, float y, float startX, float startY)
    {
        Vector2 start = NationViewController.CalculateConquestStart(new Vector2(x, y));
        Assert.Equal((startX, startY), (start.X, start.Y));
    }

    [Fact]
    public void A_darkened_territory_stays_as_it_is_until_there_is_light_again()
    {
        NationViewController view = MapTestMatch.Set().MapViewController.nationViewControllers[0]!;
        view.AnimateToShadowed(0.55f);
        stage.StepSeconds(1);
        // A second call with another value must change nothing while the land is dark: the light
        // stays at 0.55 until AnimateToLit brings it back to 1.
        view.AnimateToShadowed(0.2f);
        stage.StepSeconds(1);
        Assert.Equal(0.55f, view.GetLightValue());
        view.AnimateToLit();
        stage.StepSeconds(1);
        Assert.Equal(1, view.GetLightValue());
    }

    [Fact]
    public void One_blink_glows_and_goes_while_a_looped_one_stays_until_it_is_stopped()
    {
        NationViewController view = MapTestMatch.Set().MapViewController.nationViewControllers[0]!;
        view.BlinkLight(looped: false, fast: true);
        // This moment lies within the single blink, so the glow is partly up; one second later it
        // must have gone by itself.
        stage.StepSeconds(0.13);
        Assert.InRange(view.GetGlowValue(), 0.5f, 0.8f);
        stage.StepSeconds(1);
        Assert.Equal(0, view.GetGlowValue());

        view.BlinkLight(looped: true, fast: true);
        // Longer than the single blink lasted above, so a glow that is still there can only come
        // from the loop.
        stage.StepSeconds(2.1);
        Assert.True(view.GetGlowValue() > 0);
        view.StopGlowAnimation(resetValue: true);
        // The glow is read only after a short wait, so the test leaves time for it to fade and
        // does not expect 0 at once.
        stage.StepSeconds(0.3);
        Assert.Equal(0, view.GetGlowValue());
    }

    [Fact]
    public void What_is_planned_stands_beside_what_is_there()
    {
        MapTable table = MapTestMatch.Set();
        Nation nation = table.Game.Map.Nations[0];
        nation.BlockadeDuration = 1;
        // One blockade is planned for the nation under test and a bunker for a different one. The
        // nation also has a blockade already, so two blockade icons are due, and the bunker must
        // not be among them.
        var plans = new Plans(new BlockadeAction(1, nation.NationId, 7), new BunkerAction(table.Game, 1, table.Game.Map.Nations[1].NationId, 8));

        var events = TerritoryEvents.Find(table.Game, nation, plans);
        Assert.Equal([NationEventIconType.BLOCKADE, NationEventIconType.BLOCKADE], events.Select(shown => shown.Type));
    }

    [Fact]
    public void Names_come_out_as_the_map_comes_nearer_and_go_with_their_setting()
    {
        MapTable table = MapTestMatch.Set();
        TerritoryView chip = table.MapViewController.nationViewControllers[0]!.TerritoryView;
        Assert.False(chip.territoryNameLabel.SceneObject.ActiveInHierarchy);

        table.CameraController.SetNormalizedZoom(0.35f);
        // At a zoom of 0.35 the names are only a quarter opaque, give or take 0.01; at the lowest
        // level they were inactive altogether.
        Assert.Equal(0.25, chip.territoryNameLabel.SceneObject.GetInParents<Group>()!.Alpha, 0.01);
        table.CameraController.SetNormalizedZoom(1);
        Assert.True(chip.territoryNameLabel.SceneObject.ActiveInHierarchy);

        // Still at full zoom, so only the setting can be what hides the name.
        SettingsController.ShowTerritoryNames = false;
        Assert.False(chip.territoryNameLabel.SceneObject.ActiveInHierarchy);
    }

    /// <summary>
    /// Tries both ends of the zoom range, because other parts of the chip, such as the name, do
    /// depend on the zoom.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Figures_stand_on_the_map_at_every_zoom(float zoom)
    {
        MapTable table = MapTestMatch.Set();
        table.CameraController.SetNormalizedZoom(zoom);
        NationViewController land = table.MapViewController.nationViewControllers[0]!;
        land.TerritoryView.SetTroops(SkinType.DEFAULT, null, 5, 0);
        Assert.True(land.TerritoryView.SceneObject.GetAllBelow<TroopMapIconView>().Single().SceneObject.ActiveInHierarchy);
    }

    /// <summary>
    /// Gives TerritoryEvents a fixed set of planned actions in place of a match. They count as
    /// those of the local player and of user 1, any other user has none, and there are no
    /// teammates. A new list is built on each call, so a caller that changes its list does not
    /// affect the next one.
    /// </summary>
    private sealed class Plans(params PlayerAction[] actions) : ILocalPlayerActionHolder
    {
        public List<PlayerAction> GetTurnActionsForLocalPlayer() => [.. actions];

        public List<PlayerAction> GetTurnActionsForPlayerInLocalTeam(long userId) => userId == 1 ? [.. actions] : [];

        public Dictionary<long, List<PlayerAction>> GetTurnActionsForTeammates() => [];
    }
}
