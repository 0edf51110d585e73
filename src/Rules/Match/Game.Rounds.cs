/*
 * Drives a match from round to round. StartGame picks the first round type and starts the round;
 * each EndTurn then counts one finished turn. When the round or its type is over, EndTurn either
 * finishes the match or switches the round and starts the next one. The counters set by StartRound
 * decide when that happens.
 */
namespace EmberAndOath.Rules;

/// <summary>
/// How rounds follow each other. Players plan at the same time; each end of a turn is counted, and the last one ends the
/// round.
/// </summary>
public sealed partial class Game
{
    /// <summary>A challenge is won by surviving this attack round.</summary>
    private const int CHALLENGE_ROUNDS = 10;

    public void StartGame()
    {
        Started = true;
        RoundType = gameSettings.selectCards ? RoundType.SELECT_CARDS : GetRoundTypeAfterDraft();
        StartRound();
    }

    public void StartRound()
    {
        foreach (var player in Players)
            player.StartRound();
        // Only players alive at this moment are expected to end a turn.
        RoundEndTurnCount = 0;
        RoundEndTurnTarget = GetPlayersAlive().Count;
    }

    public void EndTurn()
    {
        if (Finished)
            return;

        RoundEndTurnCount++;
        bool roundOver = RoundEndTurnCount == RoundEndTurnTarget;
        // Choosing cards or command centers can be over before everybody has ended his turn.
        bool roundTypeOver = IsRoundTypeOver();
        if (!roundOver && !roundTypeOver)
            return;

        if (Data.Instance.gameContext == GameContext.CHALLENGE && AttackRoundNumber >= CHALLENGE_ROUNDS)
        {
            // The win must be marked first, because the next call makes everybody without a win or
            // loss lose.
            GetLocalPlayer()?.SetPlayerWon(true);
            SetGameFinishedByObjective();
        }
        else if (ShouldFinishByRoundLimit())
        {
            SetGameFinishedByRoundLimit();
        }
        else
        {
            SwitchToNextRound(roundOver, roundTypeOver);
            StartRound();
        }
    }

    private bool IsRoundTypeOver() => RoundType switch
    {
        RoundType.SELECT_CARDS => GetPlayersAlive().TrueForAll(player => player.Cards.Count > 0),
        RoundType.SELECT_NATIONS => RoundEndTurnCount == RoundEndTurnTarget && AreNationsSelected(),
        RoundType.COMMAND_CENTER_SELECTION => GetPlayersAlive().TrueForAll(player => player.CommandCenter != null),
        _ => false,
    };

    /// <summary>
    /// With 0 initial territories, the selection goes on until the whole map is owned.
    /// </summary>
    private bool AreNationsSelected() => gameSettings.initialTerritories == 0
        ? Map.AllNationsHaveOwner()
        : GetPlayersAlive().TrueForAll(player => player.NationsOwnedIds.Count >= gameSettings.initialTerritories);

    private RoundType GetRoundTypeAfterDraft() => gameSettings.selectNations ? RoundType.SELECT_NATIONS : RoundType.ATTACK;

    /// <summary>
    /// A type that isn't over matches no case, so another round of the same type follows;
    /// RoundNumber rises either way.
    /// </summary>
    private void SwitchToNextRound(bool roundOver, bool roundTypeOver)
    {
        switch (RoundType)
        {
            case RoundType.SELECT_CARDS when roundTypeOver:
                RoundType = GetRoundTypeAfterDraft();
                break;
            case RoundType.SELECT_NATIONS when roundTypeOver:
                if (gameSettings.collectMapItems)
                    PlaceMapItems();
                RoundType = RoundType.ATTACK;
                break;
            case RoundType.COMMAND_CENTER_SELECTION when roundTypeOver:
            case RoundType.REINFORCEMENT when roundOver:
                RoundType = RoundType.ATTACK;
                break;
            case RoundType.ATTACK when roundOver:
                // Only finished attack rounds count here, and only they pass on the first place.
                AttackRoundNumber++;
                SwitchToNextFirstPlayer();
                break;
        }

        RoundNumber++;
        RulesHost.LogInfo(
            $"Switched to round: {RoundNumber} attackRound: {AttackRoundNumber} type: {RoundType} firstPlayer: {RoundStartPlayerIndex}");
    }

    private void SwitchToNextFirstPlayer()
    {
        // Without a living player the search below would never end.
        if (GetPlayersAlive().Count == 0)
            return;

        // Moves at least one place and wraps around: with 4 players, 3 is followed by 0, or by 1
        // if player 0 has lost.
        do
            RoundStartPlayerIndex = (RoundStartPlayerIndex + 1) % Players.Count;
        while (Players[RoundStartPlayerIndex].Lost);
        PlayersTurnIndex = RoundStartPlayerIndex;
    }
}
