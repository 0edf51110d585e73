/*
 * Brings players together in two ways that both end in Form. An invitation is stored in its
 * edition and in the record of each person involved, collects one answer per invited user, and
 * forms the team on the last acceptance. A wish for any team-mates waits a few seconds, and is
 * then filled up with other waiting players and made-up ones. Form enters the team, takes the fee,
 * and clears the wishes and invitations that the new team has made obsolete.
 */
namespace EmberAndOath.Server;

/// <summary>Forms teams for events: by an invitation that all accept, or from players who ask for any team-mates.</summary>
public sealed class EventTeams : Area
{
    private const int SECONDS_TO_FIND_ANYBODY = 5;

    private Editions Editions => Get<Editions>();

    /// <summary>
    /// Makes no checks, so that seeding can use it too; the handler below does them first. The
    /// lists invitedUserIds and states run parallel: the answer of the user at index 1 is
    /// states[1].
    /// </summary>
    public UserGameEventInvitation Invite(Edition edition, User inviter, List<long> userIds)
    {
        edition.invitations.Add(new()
        {
            id = World.NextTextId(), userId = inviter.Id, gameEventType = edition.type, serie = edition.serie,
            invitedUserIds = userIds, states = userIds.ConvertAll(_ => GameEventInvitationState.INVITED),
        });
        Note(edition.invitations[^1]);
        return edition.invitations[^1];
    }

    [Handles("INVITE_TO_GAME_EVENT")]
    private Reply Invite(User user, GameEventType gameEventType, List<long> userIds)
    {
        GameEvent gameEvent = GameData.Get(gameEventType);
        List<User> invited = [.. userIds.Distinct().Where(userId => userId != user.Id).Select(userId => World.GetUser(userId))];
        // Comparing with userIds.Count refuses duplicates and the inviter's own id, since both
        // were filtered out above. For a team of three, [8, 8] shrinks to one user and fails,
        // while [8, 9] passes.
        Require(invited.Count > 0 && invited.Count == userIds.Count && invited.Count == Editions.TeamSize(gameEvent) - 1);
        Edition edition = Editions.Admit(gameEvent, [user, .. invited]);
        // If one of the invited has already asked this user and still waits for the answer, the
        // refusal carries that invitation, so that the client can show it instead.
        if (edition.invitations.Find(other => userIds.Contains(other.userId) && StateOf(other, user) == GameEventInvitationState.INVITED)
            is { } theirs)
            throw new Refusal(Result.ALREADY_HAS_INVITATION_FROM_USER, Reply.Plain(theirs));
        // One invitation per inviter and edition. A rejected one counts too, until it is cancelled
        // or removed by Form.
        Require(!edition.invitations.Exists(other => other.userId == user.Id));

        UserGameEventInvitation invitation = Invite(edition, user, userIds);
        Tell(invitation, except: user);
        // Made-up players answer later and by id, so the invitation is looked up again at that
        // time and may be gone.
        invited.FindAll(other => other.isMadeUp).ForEach(other => InAMoment(() => TryAccept(other, invitation.id)));
        return Reply.Plain(invitation);
    }

    [Handles("ACCEPT_GAME_EVENT_INVITATION")]
    private Reply Accept(User user, string invitationId)
    {
        (Edition edition, UserGameEventInvitation invitation) = Find(invitationId);
        GameEvent gameEvent = GameData.Get(edition.type);
        // The whole group is checked again before the answer is stored, because things can change
        // between invitation and acceptance. A refusal here leaves the states as they were.
        Editions.Admit(gameEvent, PeopleOf(invitation));
        Answer(invitation, user, GameEventInvitationState.ACCEPTED);
        // The inviter has no state of their own and counts as willing. One user who rejected, or
        // who has a team by now, keeps the team from being formed.
        if (invitation.states.Exists(state => state != GameEventInvitationState.ACCEPTED))
            return Reply.Plain(new { joined = false });

        EventTeam team = Form(gameEvent, edition, PeopleOf(invitation), user);
        return Reply.Plain(new
        {
            joined = true, userGameEvent = Json.Write(team.entry), userGameEventPhase = team.phases.Values.Select(Json.Write).FirstOrDefault(),
        });
    }

    /// <summary>
    /// Only the state changes. The invitation stays in the edition, and the others are told of the
    /// answer.
    /// </summary>
    [Handles("REJECT_GAME_EVENT_INVITATION")]
    private void Reject(User user, string invitationId) => Answer(Find(invitationId).Invitation, user, GameEventInvitationState.REJECTED);

    [Handles("CANCEL_GAME_EVENT_INVITATION")]
    private void Cancel(User user, string invitationId)
    {
        (Edition edition, UserGameEventInvitation invitation) = Find(invitationId);
        Require(invitation.userId == user.Id);
        // The people are read from the invitation itself, so Tell still reaches them after the
        // removal.
        Remove(edition, invitation);
        Tell(invitation, except: user, withdrawn: true);
    }

    [Handles("JOIN_GAME_EVENT_AUTO_MATCH")]
    private Reply JoinAutoMatch(User user, GameEventType gameEventType)
    {
        GameEvent gameEvent = GameData.Get(gameEventType);
        Require(gameEvent.IsElimination && Editions.TeamSize(gameEvent) > 1);
        Edition edition = Editions.Admit(gameEvent, [user]);
        var wish =
            new UserGameEventAutoMatch { id = World.NextTextId(), userId = user.Id, gameEventType = gameEventType, serie = edition.serie };
        // A repeated request replaces the earlier wish. The action scheduled for the old one then
        // no longer finds it in the list and does nothing.
        RemoveWishes(edition, [user.Id]);
        edition.autoMatches.Add(wish);
        user.info.userGameEventAutoMatches.GetOrAdd(edition.type)[edition.serie] = wish;
        Later(SECONDS_TO_FIND_ANYBODY, () => FindAnybody(gameEvent, edition, wish));
        return Reply.Plain(wish);
    }

    [Handles("CANCEL_GAME_EVENT_AUTO_MATCH")]
    private void CancelAutoMatch(User user, GameEventType gameEventType) =>
        RemoveWishes(Editions.Latest(GameData.Get(gameEventType)), [user.Id]);

    /// <summary>
    /// Null for anybody who wasn't invited, which includes the inviter.
    /// </summary>
    private static GameEventInvitationState? StateOf(UserGameEventInvitation invitation, User user) =>
        invitation.invitedUserIds.IndexOf(user.Id) is >= 0 and var own ? invitation.states[own] : null;

    /// <summary>
    /// Searches the open editions only. An unknown id gets the same refusal as a withdrawn
    /// invitation.
    /// </summary>
    private (Edition Edition, UserGameEventInvitation Invitation) Find(string invitationId) =>
        Editions.Open.FirstOrDefault(edition => edition.invitations.Exists(each => each.id == invitationId)) is { } holder
            ? (holder, holder.invitations.Find(each => each.id == invitationId)!)
            : throw new Refusal(Result.INVITATION_REMOVED);

    // The record of each player holds the invitations that they sent or received.
    private void Note(UserGameEventInvitation invitation)
    {
        // The same object is shared by the edition and all these records, so a state changed in
        // Answer shows in each of them.
        foreach (User user in PeopleOf(invitation))
            user.info.userGameEventInvitations.GetOrAdd(invitation.gameEventType).GetOrAdd(invitation.serie)[invitation.id] = invitation;
    }

    private void Remove(Edition edition, UserGameEventInvitation invitation)
    {
        edition.invitations.Remove(invitation);
        foreach (User user in PeopleOf(invitation))
            user.info.userGameEventInvitations.GetOrAdd(invitation.gameEventType).GetOrAdd(invitation.serie).Remove(invitation.id);
    }

    /// <summary>
    /// A wish is kept in two places, the edition's list and the user's record, and must leave both
    /// together. Users without a wish do no harm here.
    /// </summary>
    private void RemoveWishes(Edition edition, List<long> userIds)
    {
        edition.autoMatches.RemoveAll(wish => userIds.Contains(wish.userId));
        foreach (User user in World.FindUsers(userIds))
            user.info.userGameEventAutoMatches.GetOrAdd(edition.type).Remove(edition.serie);
    }

    private List<User> PeopleOf(UserGameEventInvitation invitation) => [.. World.FindUsers([invitation.userId, .. invitation.invitedUserIds])];

    private void Tell(UserGameEventInvitation invitation, User? except, bool withdrawn = false) =>
        PeopleOf(invitation).FindAll(user => user != except).ForEach(user => Push.EventInvitation(user, invitation, withdrawn));

    private void Answer(UserGameEventInvitation invitation, User user, GameEventInvitationState state)
    {
        // Must come before the index is used, which would be -1 for a user who wasn't invited.
        Require(StateOf(invitation, user) != null);
        invitation.states[invitation.invitedUserIds.IndexOf(user.Id)] = state;
        Tell(invitation, except: user);
    }

    /// <summary>
    /// Runs from the agenda, where no client waits for a reply, so a refusal has to end here.
    /// </summary>
    private void TryAccept(User madeUp, string invitationId)
    {
        try
        {
            Accept(madeUp, invitationId);
        }
        catch (Refusal)
        {
            // The invitation was withdrawn, or the event takes no more teams. A made-up player needs no answer.
        }
    }

    // The team is filled with others who wait, and then with made-up players.
    private void FindAnybody(GameEvent gameEvent, Edition edition, UserGameEventAutoMatch wish)
    {
        // Seconds have passed since the request: the wish may be cancelled, replaced or already
        // fulfilled by another player's team, and the event may be closed or full.
        if (!edition.autoMatches.Contains(wish) || !gameEvent.TakesEntries || edition.teams.Count >= gameEvent.maxTeams)
            return;

        int size = Editions.TeamSize(gameEvent);
        // The wish's owner is named first so that Take keeps them, and Distinct drops their second
        // mention from the list of wishes.
        IEnumerable<User> waiting = World.FindUsers([wish.userId, .. edition.autoMatches.Select(other => other.userId)]).Distinct();
        // Picks as many as a whole team, which is enough however few are waiting. With a size of 3
        // and two waiting players, one made-up player is used.
        IEnumerable<User> free = Chance.PickSome(World.MadeUpUsers.Where(user => edition.TeamOf(user.Id) == null), size);
        Form(gameEvent, edition, [.. waiting.Concat(free).Take(size)], answered: null);
    }

    /// <param name="answered">Gets the team in the answer to their request, and therefore no push.</param>
    private EventTeam Form(GameEvent gameEvent, Edition edition, List<User> users, User? answered)
    {
        List<long> userIds = users.ConvertAll(user => user.Id);
        EventTeam team = Editions.Enter(gameEvent, edition, userIds);
        foreach (User payer in Editions.People(team).Where(_ => gameEvent.EntryFee > 0))
        {
            // Takes what the player has if it is less than the fee: with a fee of 50 and 30
            // diamonds, 30 are paid. The team is already entered, so nobody may fail here.
            payer.Pay(diamonds: Math.Min(gameEvent.EntryFee, payer.Economy.hardCurrency));
            Push.Economy(payer);
        }

        RemoveWishes(edition, userIds);
        // Loops over a copy, because Remove changes the edition's list.
        foreach (UserGameEventInvitation invitation in edition.invitations.ToList())
        {
            // An inviter who now has a team needs no invitation any more. This also clears the one
            // whose acceptance formed the team.
            if (userIds.Contains(invitation.userId))
            {
                Remove(edition, invitation);
                Tell(invitation, except: null, withdrawn: true);
            }
            else
            {
                // Invitations by others stay, but this state blocks their completion, as Accept
                // wants ACCEPTED from all.
                users.FindAll(user => StateOf(invitation, user) != null)
                    .ForEach(user => Answer(invitation, user, GameEventInvitationState.ALREADY_HAS_TEAM));
            }
        }

        Editions.Announce(team, except: answered);
        return team;
    }
}
