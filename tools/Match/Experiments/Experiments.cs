/*
 * Finds a combat experiment by its name and runs it. The table of names is built in each run
 * around one RandomTests and one DiceBattles, which both write to the console, and its entries do
 * nothing until they are called. The exit code is 0 for success or a plain listing, 1 if a check
 * failed and 2 for an unknown name.
 */
namespace EmberAndOath.Tools.Match;

/// <summary>The experiments with combat, by the names under which the command line knows them.</summary>
public static class Experiments
{
    private static readonly (int, int)[] DICE_BATTLES = [(1, 1), (2, 1), (3, 1), (4, 1), (9, 2), (9, 9)];

    private static readonly (int, int)[] ATTACKS =
        [(1, 1), (2, 1), (3, 1), (4, 1), (5, 2), (7, 3), (6, 2), (1, 3), (2, 5), (3, 5), (4, 5), (10, 2), (10, 10), (100, 50), (100, 100)];

    /// <summary>The program's exit code. Without a name that it knows, it lists them all.</summary>
    public static int Run(string? name)
    {
        var combat = new RandomTests(Console.Out);
        OrderedDictionary<string, Action> all = ByName(combat, new DiceBattles(Console.Out));
        // Null is tested first because a dictionary lookup throws on a null key.
        if (name is null || !all.TryGetValue(name, out Action? experiment))
        {
            Console.WriteLine(string.Join('\n', all.Keys));
            return name is null ? 0 : 2;
        }

        experiment();
        // This must be read after the experiment, which sets it. Only the check against the win
        // rates does so; the others end with 0.
        return combat.HasFailed ? 1 : 0;
    }

    private static OrderedDictionary<string, Action> ByName(RandomTests combat, DiceBattles dice)
    {
        // Ordered, so that the listing shows the names as they are added here.
        OrderedDictionary<string, Action> all = new()
        {
            [nameof(dice.CountDiceValues)] = dice.CountDiceValues,
            [nameof(combat.TestAttackOrTransferGuaranteed)] = combat.TestAttackOrTransferGuaranteed,
            [nameof(RandomTests.GenerateOutcomes)] = RandomTests.GenerateOutcomes,
        };
        foreach ((int attackers, int defenders) in DICE_BATTLES)
        {
            // Each pass of the loop has its own variables, so each action keeps its pair: (3, 1)
            // yields TestAttackPooled3vs1_2Dice and two dice battles. A repeated pair would
            // replace its entries without an error.
            all[$"TestAttackPooled{attackers}vs{defenders}_2Dice"] = () => dice.TestAttackPooled(attackers, defenders, 2);
            all[$"TestAttack{attackers}vs{defenders}_2Dice"] = () => dice.TestAttack(attackers, defenders, 2);
            all[$"TestAttack{attackers}vs{defenders}_3Dice"] = () => dice.TestAttack(attackers, defenders, 3);
        }
        foreach ((int attackers, int defenders) in ATTACKS)
            all[$"TestAttackOrTransfer_{attackers}vs{defenders}"] = () => combat.TestAttackOrTransferAll(attackers, defenders);
        return all;
    }
}
