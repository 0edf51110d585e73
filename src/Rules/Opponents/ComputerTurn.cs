/*
 * Plays one turn for a computer player by handing actions to a table one at a time. Play chooses
 * the steps by round type and closes the turn with an EndTurnAction; in an ordinary round
 * PlayRound sets the command center, then handles cards, reinforcements, a transfer, more cards,
 * attacks and a last move, in that order. The steps pass nothing to each other directly: they read
 * the table's list again through Planned, so a later step sees what earlier ones added. The
 * repeated steps return a bool, and false ends their loop.
 */
namespace EmberAndOath.Rules;

/// <summary>
/// Plans the turn of one computer player: cards, reinforcements, attacks, and a move between own territories. Each step takes
/// into account what was planned before it, and ends when the table accepts no more moves.
/// </summary>
public sealed partial class ComputerTurn(ITurnTable table, Player player, AIDifficulty difficulty)
{
    public const int EASY_MAX_CONQUER_NATIONS_PER_TURN = 2;
    public const int TUTORIAL_MAX_ATTACKS_PER_TURN = 1;

    private readonly Game game = table.Game;
    private readonly long userId = player.UserId;

    /// <summary>
    /// Asked from the table at each use, because PlayAction may replace the list and a kept
    /// reference could miss the newest actions.
    /// </summary>
    private List<PlayerAction> Planned => table.GetTurnActionsForPlayer(userId);

    public void Play()
    {
        // The round may have ended since this turn was scheduled.
        if (!table.CanMakeActions(player))
            return;

        switch (game.RoundType)
        {
            case RoundType.SELECT_CARDS:
                ProcessCardSelectionPlayAtTheSameTime();
                break;
            case RoundType.SELECT_NATIONS:
                ProcessNationSelectionPlayAtTheSameTime();
                break;
            // Other round types come here only if the player owns a nation; without one, nothing
            // but the end of the turn is played.
            case var _ when player.NationsOwnedIds.Count > 0:
                PlayRound();
                break;
        }

        table.PlayAction(new EndTurnAction(userId, false));
    }

    /// <summary>Places all reinforcements, and leaves the turn open.</summary>
    public void PlaceTroops()
    {
        while (ProcessReinforcementsPlayAtTheSameTime()) { }
    }

    private void PlayRound()
    {
        ProcessCommandCenterSelectionPlayAtTheSameTime();
        while (difficulty != AIDifficulty.VERY_EASY && ProcessCardsBeforeReinforcements()) { }
        PlaceTroops();
        ProcessTransferTerritory();
        while (difficulty != AIDifficulty.VERY_EASY && ProcessCardsBeforeAttacks()) { }
        Attack();
        // Attacks and moves draw on one count. An EASY player who stopped at its own lower limit
        // can still move here, while one who used up the maximum can't.
        if (HasMoveLeft())
            ProcessFortificationsPlayAtTheSameTime();
    }

    private void ProcessCardSelectionPlayAtTheSameTime()
    {
        var offers = game.CardDraftTuples.GetValueOrDefault(userId, []);
        // Takes one random card from each offer, so an offer must not be empty. Without an entry
        // for this player, the action carries an empty list.
        table.PlayAction(new SelectCardsAction(userId, offers.ConvertAll(offer => offer[RulesHost.Random.Next(offer.Count)])));
    }

    private void ProcessNationSelectionPlayAtTheSameTime()
    {
        if (AIAlgorithms_PlaySameTime.SelectNation(game, userId) is { } choice)
            table.PlayAction(new SelectNationAction(userId, choice.nationId));
    }

    private void ProcessCommandCenterSelectionPlayAtTheSameTime()
    {
        if (game.gameSettings.withCommandCenter && PlayerUtils.GetCommandCenterNationId(game, Planned, userId) == 0)
            table.PlayAction(new SetCommandCenterAction(userId, AIAlgorithms_PlaySameTime.SelectCommandCenter(game, userId).nationId));
    }

    // True when troops were placed.
    private bool ProcessReinforcementsPlayAtTheSameTime()
    {
        int left = PlayerUtils.GetReinforcements(game, Planned, userId);
        if (left <= 0 || AIAlgorithms_PlaySameTime.PlanReinforcements(game, userId, Planned) is not { } plan)
            return false;

        // A plan may ask for more than is left: 5 planned with 3 left places 3.
        int troops = Math.Min(plan.troops, left);
        // A second plan for the same nation raises the earlier action in place, so a nation
        // doesn't get two placements.
        if (Planned.OfType<PlaceTroopAction>().FirstOrDefault(placement => placement.targetNationId == plan.nationId) is { } earlier)
            earlier.troops += troops;
        else
            table.PlayAction(new PlaceTroopAction(userId, plan.nationId, troops));
        // Success means that the remaining count has dropped. If the table refuses the action, or
        // the plan has no troops, this is false and the loop in PlaceTroops ends.
        return PlayerUtils.GetReinforcements(game, Planned, userId) < left;
    }

    private void Attack()
    {
        // Read once before the loop, so that EASY draws its random limit once per turn and not
        // again after each attack.
        int limit = GetAttackLimit();
        while (ProcessAttackPlayAtTheSameTime() && PlayerUtils.GetAttackOrMoveCount(game, Planned, userId) < limit) { }
    }

    private int GetAttackLimit()
    {
        if (Data.Instance.gameContext == GameContext.TUTORIAL)
            return TUTORIAL_MAX_ATTACKS_PER_TURN;

        // Next leaves out its upper bound: for EASY, Next(2) gives 0 or 1, so the limit is 1 or 2.
        return difficulty switch
        {
            AIDifficulty.VERY_EASY => 1,
            AIDifficulty.EASY => RulesHost.Random.Next(EASY_MAX_CONQUER_NATIONS_PER_TURN) + 1,
            _ => PlayerUtils.GetMaxAttackOrMoveCount(game, Planned, userId),
        };
    }

    private bool ProcessAttackPlayAtTheSameTime() =>
        AIAlgorithms_PlaySameTime.PlanAttack(game, userId, Planned) is { } plan
        && TryPlay(new AttackOrTransferAction(game, userId, plan.nationFromId, plan.nationToId, plan.troops));

    private bool HasMoveLeft() =>
        PlayerUtils.GetAttackOrMoveCount(game, Planned, userId) < PlayerUtils.GetMaxAttackOrMoveCount(game, Planned, userId);

    private bool ProcessFortificationsPlayAtTheSameTime() =>
        AIAlgorithms_PlaySameTime.PlanFortification(game, Planned, userId) is { } plan
        && TryPlay(new AttackOrTransferAction(game, userId, plan.nationFromId, plan.nationToId, plan.troops));

    /// <summary>
    /// PlayAction doesn't report a refusal, so the list is searched afterwards. In the attack loop,
    /// false stops further attempts.
    /// </summary>
    private bool TryPlay(PlayerAction action)
    {
        table.PlayAction(action);
        return Planned.Contains(action);
    }
}
