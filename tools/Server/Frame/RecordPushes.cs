/*
 * Writes a record as JSON text into a push of its own kind and queues that on the Links, where it
 * waits for the next Flush. The text is made during the call, so a handler has to change the
 * record first and push it afterwards. User info, economy and stats go out packed, the other
 * records as plain JSON text. Where a user has several records of a kind, the members beside the
 * text tell which one is meant.
 */
namespace EmberAndOath.Server;

/// <summary>
/// The pushes that keep a client's records current. None is sent by itself: where the client adds a reward or takes off a
/// price after the answer, a push of the same change would count it twice.
/// </summary>
public static class RecordPushes
{
    extension(Links push)
    {
        // The record is written whole, not as a difference, so a later push simply replaces an
        // earlier one.
        public void UserInfo(User user) => push.To(user, "USER_INFO_UPDATED", new { userInfoJson = Json.Pack(Json.Write(user.info)) });

        public void Economy(User user) => push.To(user, "ECONOMY_INFO_UPDATED", new { economyInfoJson = Json.Pack(Json.Write(user.Economy)) });

        public void Stats(User user) => push.To(user, "STATS_INFO_UPDATED", new { statsInfoJson = Json.Pack(Json.Write(user.Stats)) });

        public void Clan(User user) => push.To(user, "USER_CLAN_UPDATED", new { userClanJson = Json.Write(user.info.userClan) });

        public void Season(User user, UserSeason record) =>
            push.To(user, "USER_SEASON_UPDATED", new { record.season, userSeasonJson = Json.Write(record) });

        public void BattlePass(User user, UserBattlePass pass) =>
            push.To(user, "USER_BATTLE_PASS_UPDATED", new { pass.season, userBattlePassJson = Json.Write(pass) });

        public void Award(User user, UserAward award) =>
            push.To(user, "USER_AWARD_UPDATED", new { award.awardType, award.identifier, userAwardJson = Json.Write(award) });

        /// <summary>Pushes null when the two have no friendship any more.</summary>
        public void Friendship(User user, long otherUserId) => push.To(user, "USER_FRIENDSHIP_UPDATED",
            new { userId = otherUserId, userFriendshipJson = WriteOrNull(user.info.userFriendships.GetValueOrDefault(otherUserId)) });

        // A watcher who is listed twice gets the push once, because Links.To drops duplicates.
        public void Presence(IEnumerable<User> watchers, User user) =>
            push.To(watchers, "USER_PRESENCE_UPDATED", new { userId = user.Id, userPresenceJson = Json.Write(user.presence) });

        // Goes to all open links, as the event itself belongs to no single user.
        public void GameEvent(GameEvent gameEvent) =>
            push.ToEverybody("GAME_EVENT_UPDATED", new { gameEventType = gameEvent.type, gameEventJson = Json.Write(gameEvent) });

        public void EventEntry(User user, UserGameEvent entry) =>
            push.To(user, "USER_GAME_EVENT_UPDATED", new { entry.gameEventType, entry.serie, userGameEventJson = Json.Write(entry) });

        public void EventPhase(User user, UserGameEventPhase standing) => push.To(user, "USER_GAME_EVENT_PHASE_UPDATED",
            new { standing.gameEventType, standing.serie, standing.phase, userGameEventPhaseJson = Json.Write(standing) });

        // A withdrawn invitation is pushed with its id but null as its record; the id still tells
        // the client which one is gone.
        public void EventInvitation(User user, UserGameEventInvitation invitation, bool withdrawn = false) =>
            push.To(user, "USER_GAME_EVENT_INVITATION_UPDATED", new
            {
                invitation.gameEventType, invitation.serie, invitationId = invitation.id,
                userGameEventInvitationJson = WriteOrNull(withdrawn ? null : invitation),
            });
    }

    /// <summary>
    /// Keeps a missing record a null member, instead of a string that holds JSON.
    /// </summary>
    private static string? WriteOrNull(object? record) => record == null ? null : Json.Write(record);
}
