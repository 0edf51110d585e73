/*
 * Answers the view's OnSimulate signal by calculating one random attack with the match rules,
 * without bunker or minefield, and hands the outcome back to the view.
 */
namespace EmberAndOath.Client;

/// <summary>Simulates an attack without any cards, by the rules of a match.</summary>
public sealed class ManualAttacksViewController() : UIViewController<ManualAttacksView>(ManualAttacksLayout.Build)
{
    public void Simulate(int attackers, int defenders)
    {
        var outcome = new AttackOutcome();
        Game.CalculateFairAttackOutcome(attackers, defenders, bunkerHealth: 0, Game.ATTACKING_KILL_RATE, Game.DEFENDING_KILL_RATE,
            hasMinefield: false, minefieldLevel: 1, new SeedRandom(RulesHost.Random.NextSeed()), Game.DEFAULT_LUCK_MODIFIER,
            AttackStatsManager.Instance.WinRates, outcome);
        // The field is conquered when all defenders fall. With 0 defenders, 0 losses are enough.
        outcome.conquest = outcome.defensiveLosses == defenders;
        view.UpdateSimulationResult(outcome);
        SoundController.Instance.PlayClip(SFX.ATTACK_OR_TRANSFER);
    }

    protected override void Connect() => view.OnSimulate += Simulate;
}
