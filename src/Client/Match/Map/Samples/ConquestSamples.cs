/*
 * Sets up real map tables through MapSamples.Show and brings them into states that are hard to
 * reach by playing. The numbered steps go through Play, which picks two hostile neighbours, starts
 * the Attack routine and moves time forward to one moment of it. The other samples mark
 * territories, start endless fights or switch to the view of the continents. Attack changes the
 * nations of the match itself, in the order in which the animations need it, while FightOn leaves
 * them alone and so can repeat.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The steps of an attack that conquers a territory, and maps with many marks and effects at once.</summary>
public static class ConquestSamples
{
    // Samples are drawn a second after they were built. The attack begins a second late, so that the picture shows the intended moment.
    private const float BEFORE = 1;

    /// <summary>
    /// The time counts from the start of the attack, since the wait of BEFORE uses up the second
    /// that passes before drawing. This one shows the attack 0.2 seconds after the arrow sets out.
    /// </summary>
    [Sample]
    public static void Step1(TestStage stage) => Play(stage, 0.2f);

    [Sample]
    public static void Step2(TestStage stage) => Play(stage, 0.5f);

    [Sample]
    public static void Step3(TestStage stage) => Play(stage, 1.15f);

    [Sample]
    public static void Step4(TestStage stage) => Play(stage, 1.85f);

    [Sample]
    public static void Step5(TestStage stage) => Play(stage, 3);

    /// <summary>A selected territory, a target, a planned attack and transfer, fog, and a territory under the pointer.</summary>
    [Sample]
    public static void Plans(TestStage stage)
    {
        MapTable table = MapSamples.Show(stage, MapType.CLASSIC_WORLD, near: 6, settings => settings.fogType = FogType.BASIC);
        Player viewer = table.Game.Players.Find(player => player.ColorType == ColorType.BLUE)!;
        // Needs a territory of the viewer that borders on another player's; land without an owner
        // doesn't count. The friend below must exist as well, because it is used without a check.
        Nation from = table.Game.Map.Nations.Find(nation =>
            nation.Owner == viewer && nation.ConnectingNations.Exists(other => other.Owner != viewer && other.Owner != null))!;
        Nation target = from.ConnectingNations.Find(other => other.Owner != viewer && other.Owner != null)!;
        Nation friend = from.ConnectingNations.Find(other => other.Owner == viewer)!;
        table.CameraController.MoveToNation(from, 1, immediate: true);
        table.View(from).Mark = TerritoryMarkType.SELECTED;
        table.View(target).Mark = TerritoryMarkType.TARGET;
        table.View(friend).ShowBorder();
        // Up is negative Z, away from the ground. The two previews differ in their last argument:
        // the first is an attack with 9 troops, the second a transfer of 3 between the viewer's
        // own territories.
        table.Add(Arrow.Build()).AnimateAttackPreview(table.Place(from), table.Place(target), -Vector3.UnitZ, 9, viewer, offensive: true);
        table.Add(Arrow.Build()).AnimateAttackPreview(table.Place(friend), table.Place(from), -Vector3.UnitZ, 3, viewer, offensive: false);
    }

    /// <summary>The map with the most territories, with more fights at once than a match ever shows, under a moving camera.</summary>
    [Sample]
    public static void Everywhere(TestStage stage)
    {
        const int FIGHTS = 8;
        MapTable table = MapSamples.Show(stage, MapType.OPERATION_OVERLORD, near: 30);
        for (int i = 0; i < FIGHTS; i++)
        {
            // Takes every eighth territory to spread the fights, so the last index is 56 and the
            // map needs at least 57 territories, each of these with a neighbour.
            Nation from = table.Game.Map.Nations[i * 8];
            // The routines run on the map's controller because they never end by themselves: its
            // Stop, which is also called when it is disabled, ends them.
            table.MapViewController.StartRoutine(FightOn(table, from, from.ConnectingNations[0]));
        }

        table.MapViewController.StartRoutine(Wander(table.CameraController));
    }

    /// <summary>Continents in their colours, with their bonuses.</summary>
    [Sample]
    public static void Continents(TestStage stage)
    {
        MapTable table = MapSamples.Show(stage, MapType.CLASSIC_WORLD);
        foreach (NationViewController? nation in table.MapViewController.nationViewControllers)
            nation!.AnimateToMapInfoMode();
        foreach (ContinentViewController continent in table.MapViewController.continentViewControllers)
            continent.ShowTag();
        table.CameraController.Camera.Layers = GameAssetHelper.Instance.mapInfoLayerMask;
    }

    private static void Play(TestStage stage, float seconds)
    {
        // Takes the first pair of neighbours where BLUE can attack another player. The patterns
        // also rule out land without an owner, which Attack relies on when it reads both owners.
        // Throws if there is no such pair.
        MapTable table = MapSamples.Show(stage, MapType.CLASSIC_WORLD, near: 6);
        (Nation from, Nation to) = table.Game.Map.Nations.SelectMany(nation => nation.ConnectingNations.Select(other => (nation, other)))
            .First(pair => pair.nation.Owner is { ColorType: ColorType.BLUE } && pair.other.Owner is { ColorType: not ColorType.BLUE });
        table.CameraController.MoveToNation(to, 1, immediate: true);
        table.MapViewController.StartRoutine(Attack(table, from, to));
        stage.StepSeconds(seconds);
    }

    private static IEnumerator FightOn(MapTable table, Nation from, Nation to)
    {
        Arrow arrow = table.Add(Arrow.Build());
        // One arrow and one outcome serve all rounds. No owner or troop count changes, so each
        // round starts from the same state.
        var outcome = new AttackOutcome { attacker = from.Owner, fromNation = from, toNation = to };
        while (true)
        {
            Vector3 start = table.Place(from), end = table.Place(to);
            yield return arrow.AnimateAttackIn(start, end, -Vector3.UnitZ, 7, from.Owner);
            // The explosion isn't waited for; it plays on while the arrow pauses and is then
            // driven back with 3 of its 7 troops.
            table.Parameters.explosionPoolController.GetExplosion(SkinType.DEFAULT).PlayVFX(end, table.Parameters, outcome);
            yield return Wait.Seconds(0.5f);
            yield return arrow.AnimateAttackRejected(start, end, -Vector3.UnitZ, 3, from.Owner);
        }
    }

    private static IEnumerator Wander(CameraController camera)
    {
        for (int frame = 0; ; frame++)
        {
            // Moves by frames and not by time, so each run covers the same path however fast it is
            // drawn. The direction turns full circle in 2π * 40, about 251 frames, and the zoom
            // swings in and out in about 157.
            camera.Move(new Vector3(MathF.Cos(frame / 40f), MathF.Sin(frame / 40f), 0) * 3);
            camera.Zoom(MathF.Sin(frame / 25f) * 8);
            yield return null;
        }
    }

    private static IEnumerator Attack(MapTable table, Nation from, Nation to)
    {
        // Both owners are kept here because the conquest below overwrites the owner of the target,
        // while later animations still need the defender.
        Player attacker = from.Owner!, defender = to.Owner!;
        Vector3 start = table.Place(from), end = table.Place(to), up = -Vector3.UnitZ;
        Arrow arrow = table.Add(Arrow.Build());
        TroopChange losses = table.Add(TroopChange.Build());
        yield return Wait.Seconds(BEFORE);
        yield return arrow.AnimateAttackIn(start, end, up, 7, attacker);
        table.Parameters.explosionPoolController.GetExplosion(attacker.SkinType).PlayVFX(end, table.Parameters,
            new AttackOutcome { attacker = attacker, defender = defender, fromNation = from, toNation = to, fromNationTroops = 9 });
        yield return Wait.Seconds(0.4f);
        yield return losses._AnimateTroopChange(end, -4, defender, false);
        // The match changes only after the losses were shown, and before the conquest is animated.
        // The numbers fit together: of 9 troops 7 attack and 2 stay behind, and 5 of the 7 arrive.
        to.Owner = attacker;
        to.Troops = 5;
        from.Troops = 2;
        table.View(to).AnimateConquest(table.Parameters, from, attacker, defender);
        yield return arrow.AnimateAttackOut(start, end, up, 5, attacker);
        arrow.SceneObject.Active = false;
        yield return Wait.Seconds(0.3f);
        // Brings both territories in line with the match, including the new troop counts, once the
        // arrow is gone.
        table.View(to).UpdateAll();
        table.View(from).UpdateAll();
    }
}
