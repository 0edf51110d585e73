/*
 * Plays one seat of the casual game in a routine that Initialize starts. Play waits until the
 * screen is running, pauses for a random opening time, and then ticks until the game ends or its
 * player leaves the NORMAL state. A tick makes one call to TryAttack and then holds back the next
 * while too many territories are still sending.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// A computer player of the casual game. Every few seconds, its strongest idle territory attacks a near one that is weak enough.
/// </summary>
public sealed class CasualBot : Component
{
    private const float SHORTEST_OPENING = 1, LONGEST_OPENING = 5, BUSY_DELAY = 1;

    private CasualGameViewController gameViewController = null!;
    private CasualGame game = null!;
    private CasualPlayer player = null!;

    public void Initialize(CasualGameViewController gameViewController, CasualGame game, CasualPlayer player)
    {
        (this.gameViewController, this.game, this.player) = (gameViewController, game, player);
        StartRoutine(Play());
    }

    /// <summary>Starts one attack at most.</summary>
    public void TryAttack(List<CasualTerritory> ownedTerritories)
    {
        // Without a territory that qualifies, MaxBy gives null and the attack is skipped. At a
        // minimum of 5, a territory with 4 troops stays at home.
        CasualTerritory? source = ownedTerritories
            .Where(territory => territory.Troops >= game.AssetHelper.botMinTroopsToAttack && !territory.IsSending)
            .MaxBy(territory => territory.Troops);
        if (source?.FindTarget(game.AssetHelper.botAttackSafetyRatio) is { } target)
            source.SendTo(target);
    }

    private IEnumerator Play()
    {
        yield return Wait.Until(() => gameViewController.Running);
        yield return Wait.Seconds(float.Lerp(SHORTEST_OPENING, LONGEST_OPENING, RulesHost.Random.NextSingle()));
        while (gameViewController.Running && !game.Finished && player.State == CasualPlayerState.NORMAL)
        {
            yield return Wait.Seconds(game.AssetHelper.botTickDelay);
            List<CasualTerritory> owned = player.OwnedTerritories;
            TryAttack(owned);
            // At a limit of 2, one sending territory lets the next tick begin, while two hold it
            // back and are counted again after BUSY_DELAY.
            while (owned.Count(territory => territory.IsSending) >= game.AssetHelper.botMaxSimultaneousAttacks)
                yield return Wait.Seconds(BUSY_DELAY);
        }
    }
}
