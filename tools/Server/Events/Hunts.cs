/*
 * Adds event points to ordinary ranked matches. PlayerFinished works out what a match yields for
 * each active event that isn't a tournament, writes it into the result, and passes it to Collect.
 * Collect enters the user as a team of one if needed, adds the points and awards what they reach.
 * Seeding calls Collect directly, without a match.
 */
namespace EmberAndOath.Server;

/// <summary>Events that need no entry: while one runs, ordinary ranked matches bring eggs, keys or twice the tokens.</summary>
public sealed class Hunts : Area
{
    private Editions Editions => Get<Editions>();

    /// <summary>While the fog-of-war event runs, the matches of its queue have fog, and keys to collect.</summary>
    public void AddFog(GameSettings settings, QueueType queue)
    {
        // An event names its queue by text, so the queue's enum name must equal matchSettingsName.
        if (GameData.gameEvents.Exists(each =>
            each is { type: GameEventType.FOG_OF_WAR, state: GameEventState.ACTIVE } && each.matchSettingsName == $"{queue}"))
        {
            settings.fogType = FogType.BASIC;
            settings.collectMapItems = true;
        }
    }

    public override void PlayerFinished(RunningMatch match, User user, MatchResultData result)
    {
        if (user.isMadeUp || match.Settings is not { ranked: true, gameEventType: GameEventType.NONE })
            return;

        foreach (GameEvent gameEvent in GameData.gameEvents.Where(each => each is { state: GameEventState.ACTIVE, IsTournament: false }))
        {
            int[] yields = match.Settings.teamGame ? gameEvent.collectionTeamPoints : gameEvent.collectionPoints;
            // Yields are indexed by position, and positions past the end bring 0: with [5, 3],
            // position 0 gives 5 and position 2 gives 0.
            int found = gameEvent.type == GameEventType.FOG_OF_WAR ? result.mapItemsCollected : yields.ElementAtOrDefault(result.position);
            if (yields.Length > 0)
                result.collectionEventPoints[gameEvent.type] = found;
            if (gameEvent.type == GameEventType.TOKEN_MADNESS)
                DoubleTokens(user, result.tokenGain);
            Editions.Announce(Collect(gameEvent, Editions.Latest(gameEvent), user, found));
        }
    }

    public EventTeam Collect(GameEvent gameEvent, Edition edition, User user, int points)
    {
        EventTeam team = edition.TeamOf(user.Id) ?? Editions.Enter(gameEvent, edition, [user.Id]);
        team.entry.totalCollectionPoints += points;
        team.phases[0].points = team.entry.totalCollectionPoints;
        // Passes all rewards up to the total each time, including those reached by earlier
        // matches.
        Editions.Award(team, gameEvent.rewards.Where(reward => reward.points <= team.entry.totalCollectionPoints));
        return team;
    }

    private void DoubleTokens(User user, TokenGain gain)
    {
        int room = Math.Max(0, GameData.battleChestTokenLimit - user.Economy.battleChestTokens);
        // Boosted tokens aren't doubled, and the chest's limit caps the extra. With a limit of
        // 100, 95 owned, and 20 earned of which 5 are boosted, the room of 5 beats 15, so the gain
        // becomes 25.
        gain.tokenMadnessEarned = Math.Min(room, gain.chestTokensEarned - gain.boostTokensUsed);
        gain.chestTokensEarned += gain.tokenMadnessEarned;
        user.Economy.battleChestTokens += gain.tokenMadnessEarned;
    }
}
