/*
 * Builds one player's turn as a list of random actions. The phase methods append to the shared
 * list, and End closes it with the end of the turn and hands it out. Their order matters, because
 * the ready cards, reinforcements and moves are worked out from what is planned so far. Only what
 * goes through Plan is checked with IsValid. The other actions are added as they are.
 */
using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>One turn of random moves.</summary>
internal sealed class RandomTurn(Game game, Player player)
{
    private const int TRIES = 8;

    private readonly List<PlayerAction> planned = [];
    private readonly long userId = player.UserId;
    private readonly List<Nation> own = game.Map.GetNations(player.NationsOwnedIds);

    public void SelectCards() => planned.Add(new SelectCardsAction(userId, game.CardDraftTuples[userId].ConvertAll(Pick)));

    public void SelectNations()
    {
        var free = game.Map.Nations.FindAll(nation => nation.Owner == null);
        free.Shuffle();
        // Without a fixed number, the free territories are shared out, rounded up: 42 free ones
        // among 5 players give (42 + 4) / 5 = 9. Take copes with fewer free ones than wanted, and
        // takes none if the number is zero or less.
        int wanted = game.gameSettings.initialTerritories == 0
            ? (free.Count + game.Players.Count - 1) / game.Players.Count
            : game.gameSettings.initialTerritories - own.Count;
        planned.AddRange(free.Take(wanted).Select(nation => new SelectNationAction(userId, nation.NationId)));
    }

    public void PlaceCommandCenter()
    {
        if (game.gameSettings.withCommandCenter && player.CommandCenterNationId == 0 && own.Count > 0)
            planned.Add(new SetCommandCenterAction(userId, Pick(own).NationId));
    }

    public void PlayCards()
    {
        var hand = new RandomCards(game, player);
        // The ready cards are asked for again in each pass, because a card planned just before
        // changes the answer. Each try inside Plan may pick another of them.
        for (int i = 0; i < player.Cards.Count; i++)
            if (PlayerUtils.GetCardsReadyToUse(game, planned, userId) is { Count: > 0 } ready)
                Plan(() => hand.Play(Pick(ready)));

        foreach (var launcher in own.Where(nation => nation.Rockets != null))
            Plan(() => new RocketAttackAction(game, userId, launcher.NationId, Pick(game.Map.Nations).NationId));
        if (game.gameSettings.teamGame && RulesHost.Random.Next(20) == 0)
            Plan(() => new GiftNationAction(userId, Pick(own).NationId, Pick(game.Players).UserId));
    }

    public void PlaceTroops()
    {
        if (own.Count == 0)
            return;

        // A negative number counts as zero, so that no negative troops are placed.
        foreach (int troops in NumberUtils.SplitEvenly(Math.Max(0, PlayerUtils.GetReinforcements(game, planned, userId)), 2))
            planned.Add(new PlaceTroopAction(userId, Pick(own).NationId, troops));
        if (PlayerUtils.GetMilitiaReinforcements(game, planned, userId) is > 0 and var militia)
            planned.Add(new PlaceMilitiaTroopAction(userId, Pick(own).NationId, militia));
    }

    public void AttackAndMove()
    {
        // The number is fixed before the loop, so a move for which no valid proposal is found is
        // used up all the same.
        int moves = PlayerUtils.GetMaxAttackOrMoveCount(game, planned, userId);
        for (int i = 0; i < moves; i++)
            Plan(() =>
            {
                var from = Pick(own);
                return new AttackOrTransferAction(game, userId, from.NationId, Pick(from.ConnectingNations).NationId, GetSpareTroops(from));
            });
    }

    public List<PlayerAction> End()
    {
        if (RulesHost.Random.Next(200) == 0)
            planned.Add(new SurrenderAction(userId));
        planned.Add(new EndTurnAction(userId, false));
        return planned;
    }

    /// <summary>
    /// Keeps one troop back: 5 left give 4 to send. With 1 or 0 left it still proposes 1, and
    /// IsValid decides.
    /// </summary>
    private int GetSpareTroops(Nation nation) =>
        Math.Max(1, NationUtils.GetTroopsAfterActions(game, planned, nation.NationId) - 1);

    /// <summary>
    /// Calls the proposal anew for each try, so each one draws other random targets. After eight
    /// invalid ones nothing is planned. Without own territories it isn't called at all, because
    /// Pick fails on an empty list.
    /// </summary>
    private void Plan(Func<PlayerAction> propose)
    {
        for (int i = 0; i < TRIES && own.Count > 0; i++)
        {
            var action = propose();
            if (!action.IsValid(game))
                continue;
            planned.Add(action);
            return;
        }
    }

    private static T Pick<T>(List<T> choices) => choices[RulesHost.Random.Next(choices.Count)];
}
