/*
 * Tests the things that move or sound on the map: arrows, explosions, balloons, the serpent and
 * the choice of music. Arrow paths and balloon sides are pure calculations checked with plain
 * numbers, while explosions and the serpent need a match and stage time to run their course. The
 * music is chosen through a small host that supplies nothing but a game.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

public sealed class MapEffectTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(100, 10)]
    [InlineData(200, 20)]
    [InlineData(300, 30)]
    public void The_farther_an_arrow_flies_the_higher_it_rises(float distance, float height) =>
        Assert.Equal(height, ArrowPath.GetArcHeight(Vector3.Zero, new Vector3(distance, 0, 0)));

    [Fact]
    public void An_arrow_grows_out_of_its_source_and_vanishes_into_its_target()
    {
        Vector3 from = Vector3.Zero, to = new(300, 0, 0);
        // Two buffers, because the complete arrow stays the yardstick while the other is
        // overwritten below.
        Vector3[] whole = new Vector3[20], part = new Vector3[20];
        Assert.True(ArrowPath.CalculateArcArray(whole, from, to, 30, -Vector3.UnitZ, 1, false));
        // The arrow keeps clear of both places: of 300 units it leaves 25 free at the source and
        // 45 at the target.
        Assert.Equal((25, 255), (whole[0].X, MathF.Round(whole[^1].X)));
        Assert.True(whole[10].Z < whole[0].Z, "It rises towards the camera");

        // At progress 0 all points collapse into one. The last flag decides where: false puts them
        // at the source end, true at the target end.
        ArrowPath.CalculateArcArray(part, from, to, 30, -Vector3.UnitZ, 0, false);
        Assert.All(part, point => Assert.Equal(whole[0], point));
        ArrowPath.CalculateArcArray(part, from, to, 30, -Vector3.UnitZ, 0, true);
        Assert.All(part, point => Assert.True(Vector3.Distance(whole[^1], point) < 0.01f));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(40, 0)]
    [InlineData(70, 0)]
    [InlineData(40, 60)]
    [InlineData(130, 60)]
    public void Close_neighbours_get_a_short_arrow_and_one_place_gets_none(float distance, float chip)
    {
        var arc = new Vector3[20];
        var room = new ArrowRoom(chip, chip, chip, false);
        // With chips of 60 and a distance of 40, the room wanted at the ends exceeds the way
        // between them. The arrow must still point forwards and stay between the places. At
        // distance 0 nothing is drawn, yet the points must be finite.
        bool isDrawn = ArrowPath.CalculateArcArray(arc, Vector3.Zero, new Vector3(distance, 0, 0), 10, -Vector3.UnitZ, 1, false, room);
        Assert.Equal(distance > 0, isDrawn);
        Assert.All(arc, point => Assert.True(float.IsFinite(point.X + point.Y + point.Z)));
        Assert.True(!isDrawn || arc[^1].X > arc[0].X && arc[^1].X < distance);
    }

    [Fact]
    public void Explosions_of_one_army_are_used_again()
    {
        MapTable table = MapTestMatch.Set();
        ExplosionPoolController pool = table.Parameters.explosionPoolController;
        var outcome = new AttackOutcome { fromNation = table.Game.Map.Nations[0], toNation = table.Game.Map.Nations[1], fromNationTroops = 5 };
        ExplosionController first = Play(), second = Play();
        // The first explosion is still playing, so the pool has to hand out another. After three
        // seconds it is inactive, and the next request gets one of the two back.
        Assert.NotSame(first, second);
        stage.StepSeconds(3);
        Assert.False(first.SceneObject.Active);
        Assert.Contains(Play(), new[] { first, second });

        ExplosionController Play()
        {
            ExplosionController explosion = pool.GetExplosion(SkinType.SAVANNA_ANIMALS);
            explosion.PlayVFX(Vector3.Zero, table.Parameters, outcome);
            return explosion;
        }
    }

    [Theory]
    [InlineData(900, 900, TooltipSide.BOTTOM_LEFT)]
    [InlineData(100, 900, TooltipSide.BOTTOM_RIGHT)]
    [InlineData(500, 900, TooltipSide.BOTTOM)]
    [InlineData(500, 500, TooltipSide.TOP)]
    [InlineData(900, 100, TooltipSide.TOP_LEFT)]
    public void Balloons_open_towards_the_middle_of_the_map(float x, float y, TooltipSide side) =>
        Assert.Equal(side, MapBalloon.GetBestTooltipSide(new Vector3(x, y, 0), new SKRect(0, 0, 1000, 1000)));

    [Fact]
    public void The_serpent_gives_up_after_fifteen_pokes()
    {
        SceneObject map = MapTestMatch.Set(MapType.CLASSIC_WORLD).MapViewController.SceneObject;
        KrakenMapElement serpent = map.GetBelow<KrakenMapElement>()!;
        int beaten = 0;
        // The services are added before signing in and before the pokes, since the unlocked
        // achievement is what the test counts.
        stage.Root.AddChild(new SceneObject("Services", new RequestManager(), new AchievementManager()));
        stage.SignIn("recruit");
        EventsManager.Instance.OnAchievementUnlocked += _ => beaten++;
        for (int i = 0; i < 15; i++)
        {
            // If the second click counted too, the fifteenth would fall in the eighth pass and
            // this would fail in the ninth.
            Assert.Equal(0, beaten);
            serpent.OnClick();
            serpent.OnClick();   // ignored while it dives
            stage.StepSeconds(1);
        }

        Assert.Equal(1, beaten);
        Assert.False(serpent.SceneObject.Active);
    }

    [Theory]
    [InlineData(1, 0, BGS.BG_PLANNING_3, BGS.BG_BATTLE_3)]
    [InlineData(3, 3, BGS.BG_PLANNING_3, BGS.BG_BATTLE_4)]
    [InlineData(4, 0, BGS.BG_PLANNING_3, BGS.BG_BATTLE_5)]
    [InlineData(5, 10, BGS.BG_PLANNING_2, BGS.BG_BATTLE_3)]
    public void Each_round_has_its_music(int round, int rounds, BGS planning, BGS battle)
    {
        var host = new MusicHost { Game = new Game { RoundNumber = round, gameSettings = new GameSettings { maxAttackRounds = rounds } } };
        var music = new GameMusicController { gameViewController = host };
        Assert.Equal((planning, battle), (music.GetBestPlanningMusic(), music.GetBestBattleMusic()));
    }

    /// <summary>
    /// Only Game carries data; the other members give fixed, neutral answers to satisfy the
    /// interface.
    /// </summary>
    private sealed class MusicHost : IMapHost
    {
        public Game? Game { get; init; }

        public bool MapInfoMode => false;

        public bool ObjectiveInfoMode => false;

        public IMapTool? ActiveTool => null;

        public void ViewNormalMode() { }

        public bool CanMakeActions(Player player) => false;
    }
}
