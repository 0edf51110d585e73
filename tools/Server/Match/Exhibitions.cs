namespace EmberAndOath.Server;

/// <summary>
/// Shows some made-up players as being in a match, so that there is always one to watch. It only begins when a spectator asks for it.
/// </summary>
public sealed class Exhibitions : Area
{
    /// <summary>Plus the player's id, this is the match's id. It is far above those that <see cref="World.NextId"/> returns.</summary>
    private const long FIRST_ID = 1_000_000_000;

    public override void SeedWorld()
    {
        foreach (User user in World.MadeUpUsers.Where(user => user.presence.state == PresenceState.LOCAL_MATCH && user.Id % 2 == 0))
        {
            user.presence.state = PresenceState.FRIENDLY_MATCH;
            user.presence.data = new() { ["matchId"] = FIRST_ID + user.Id, ["matchStart"] = Now, ["fastMatch"] = true };
        }
    }

    /// <summary>Null unless a made-up player is shown as being in a match of that id.</summary>
    public RunningMatch? Begin(long matchId)
    {
        if (World.FindUser(matchId - FIRST_ID) is not { isMadeUp: true, presence.state: PresenceState.FRIENDLY_MATCH } star)
            return null;

        GameSettings settings = GameData.NewSettings($"{QueueType.EMBER_AND_OATH}");
        List<SlotInfo> slots = [];
        foreach (User user in Chance.PickSome(World.MadeUpUsers.Where(user => user != star), settings.teamAmount - 1).Prepend(star))
            slots.Add(Get<Seating>().SlotFor(user, slots.Count, slots));
        settings.ranked = false;
        settings.mapType = MapType.EUROPEAN_THEATER;
        settings.slotInfos = [.. slots];
        return Get<Matches>().Begin(matchId, settings);
    }

    public override void MatchEnded(EndedMatch match)
    {
        if (World.FindUser(match.MatchId - FIRST_ID) is { } star)
            Get<Presences>().Change(star, PresenceState.MENU);
    }
}
