namespace EmberAndOath.Server;

/// <summary>Lets a test begin a match without queue and draft, and change the rules of those that come from a queue.</summary>
public sealed class StagedMatches : Area
{
    /// <param name="accounts">In the order of the seats, team after team. Computer players take the rest.</param>
    [Handles("/control/startMatch")]
    private Reply StartMatch(QueueType queue, List<string> accounts)
    {
        GameSettings settings = GameData.NewSettings($"{queue}");
        List<SlotInfo> slots = [];
        int seats = settings.teamAmount * settings.teamPlayerAmount;
        foreach (User user in accounts.Select(World.UserNamed).Concat(World.MadeUpUsers).Distinct().Take(seats))
        {
            slots.Add(Get<Seating>().SlotFor(user, slots.Count / settings.teamPlayerAmount, slots));
            slots[^1].slotState = slots.Count <= accounts.Count ? SlotState.HUMAN : SlotState.CPU;
        }

        settings.slotInfos = [.. slots];
        return Reply.Body(new { matchId = Get<Matches>().Begin(World.NextId(), settings, queue).Id });
    }

    /// <summary>Commits for an account what a computer player would plan.</summary>
    [Handles("/control/commit")]
    private void Commit(string account)
    {
        User user = World.UserNamed(account);
        RunningMatch match = Get<Matches>().Find(user.RunningMatchId) ?? throw new Refusal();
        Get<Matches>().Commit(match, user.Id, TurnTable.Plan(match.Game, match.Game.GetPlayerWithId(user.Id)!, AIDifficulty.HARD), user);
    }

    [Handles("/control/rules")]
    private void ChangeRules(QueueType queue, JObject change) =>
        JsonConvert.PopulateObject(change.ToString(), GameData.matchSettings.Single(rules => rules.name == $"{queue}").gameSettings);

    /// <summary>The state as the server has it, and the rounds that led there.</summary>
    [Handles("/control/match")]
    private Reply Inspect(long matchId)
    {
        RunningMatch match = Get<Matches>().Find(matchId) ?? throw new Refusal();
        return Reply.Body(new
        {
            gameJson = match.Game.Write(), rounds = match.Rounds, botHost = match.BotHost?.User.Id,
            awaited = match.Awaited.Select(player => player.UserId),
        });
    }
}
