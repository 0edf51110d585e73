/*
 * Checks how messages from the server change the player's records and which listeners hear of it.
 * PushOneOfEach sends one message of each tested kind to Information, with its JSON passed through
 * a function that can spoil it. The constructor subscribes to the events and writes what they
 * report into raised, in order. Snapshot turns the records into text, so that a test can compare
 * the state before and after. Further tests replace whole records or run changes that are then
 * undone.
 */
using static EmberAndOath.Rules.GameEventType;

namespace EmberAndOath.Client.Tests;

public sealed class LiveSyncTests : RecordTest
{
    /// <summary>
    /// Starts with members that can be read, goes on with values of the wrong type and never closes
    /// its brace. A reader that wrote into the record as it went would leave traces of the first
    /// members.
    /// </summary>
    private const string BROKEN = "{ userIds: [1], points: 5, state: 'NONSENSE', serie: 'x', userId: 'x', lastSeenDate: 'x', joinDate: 'x'";

    private readonly List<string> raised = [];

    public LiveSyncTests()
    {
        // The record is null when a friendship has ended, which leaves nothing after the id.
        Information.OnFriendshipUpdated += (userId, friendship) => raised.Add($"friend {userId} {friendship?.state}");
        Information.OnPresenceUpdated += (userId, presence) => raised.Add($"presence {userId} {presence.state}");
        Information.OnUserAwardUpdated += award => raised.Add($"award {award.creationDate}");
        Information.OnGameEventUpdated += () => raised.Add("event");
        Information.OnUserGameEventUpdated += () => raised.Add("team");
        Information.OnUserGameEventInvitationUpdated += () => raised.Add("invitation");
        Information.OnGameEventEliminationMatchUpdated += (_, _, round, index) => raised.Add($"pairing {round} {index}");
    }

    [Fact]
    public void Each_push_finds_or_makes_its_record_and_tells_those_who_listen()
    {
        // Serie 2, round 4 and index 1 are the same as in the pushed pairing, so the push must
        // find this object.
        var pairing = new GameEventEliminationMatch { gameEventType = ELIMINATION_1V1, serie = 2, index = 1 };
        Information.SetGameEventEliminationMatches(new() { [4] = [pairing] });

        PushOneOfEach(json => json);

        Assert.Equal(("Anna", "Anna"), (Me.accountInfo.alias.Value, InformationController.GetPracticeName()));
        Assert.Equal((9, 150, "wolves"), (Me.statsInfo.level.Value, Me.economyInfo.softCurrency.Value, Me.userClan.clanId.Value));
        Assert.Equal((30, 4), (Me.GetCurrentUserSeason()!.points, Me.userBattlePasses[3].step));
        Assert.Equal((2, 6), (GameData.gameEventsMap[TOURNAMENT].currentSerie, Me.GetUserGameEventPhase(TOURNAMENT, 2, 1)!.points));
        // The local player is user 7 and is left out of the team's ids [7, 8].
        Assert.Equal([8], Me.GetUserGameEvent(TOURNAMENT, 2)!.GetTeammateUserIds());
        // States belong to the invited users by index: user 9 rejected, but user 7 at index 1 is
        // still invited, and that is the state that counts here.
        Assert.True(Assert.Single(Me.GetUserGameEventInvitations(TOURNAMENT, 2)).IsWaitingOrAccepted());
        // The push has to fill the existing object, as a new one would leave its holders with old
        // data.
        Assert.Same(pairing, Me.GetGameEventEliminationMatch(4));
        // The order is that of the pushes; "team" comes twice, once for the team's record and once
        // for its phase.
        Assert.Equal(["award 5", "friend 8 ACCEPTED", "presence 8 MENU", "event", "team", "team", "invitation", "pairing 4 1"], raised);
    }

    [Fact]
    public void The_same_pushes_again_change_nothing()
    {
        PushOneOfEach(json => json);
        (string before, UserAward award) = (Snapshot(), Me.userAwards[0]);
        PushOneOfEach(json => json);
        Assert.Equal(before, Snapshot());
        // Equal text can't show whether the award was replaced by a copy, so its identity is
        // checked too.
        Assert.Same(award, Assert.Single(Me.userAwards));
    }

    /// <summary>
    /// With records present, a failed push must not empty them; without records, it must not leave
    /// a new blank one behind.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_broken_push_empties_nothing_makes_nothing_and_tells_nobody(bool recordsExist)
    {
        if (recordsExist)
            PushOneOfEach(json => json);
        raised.Clear();
        string before = Snapshot();

        // Cuts the closing brace and adds an unfinished member, so all the good values are read
        // before the error comes.
        PushOneOfEach(json => json[..^1] + ", tail: ");
        PushOneOfEach(_ => BROKEN);
        Information.HandleMessage(new UserInfoUpdatedMessage("not packed"));

        Assert.Equal(before, Snapshot());
        Assert.Empty(raised);
    }

    [Fact]
    public void What_has_ended_is_removed_and_what_is_unknown_is_only_announced()
    {
        PushOneOfEach(json => json);
        raised.Clear();
        // A null text in place of JSON means that the record is gone.
        Information.HandleMessage(new UserFriendshipUpdatedMessage(8, null));
        Information.HandleMessage(new UserGameEventInvitationUpdatedMessage(TOURNAMENT, 2, "a", null));
        Information.HandleMessage(new GameEventUpdatedMessage(UNSUPPORTED, "{}"));

        Assert.Empty(Me.userFriendships);
        Assert.Empty(Me.GetUserGameEventInvitations(TOURNAMENT, 2));
        // The unsupported type gets no entry in the lookup, yet listeners still hear that events
        // have changed.
        Assert.Equal([TOURNAMENT], GameData.gameEventsMap.Keys);
        Assert.Equal(["friend 8 ", "invitation", "event"], raised);
    }

    [Fact]
    public void Between_two_connections_pushes_are_dropped_and_the_next_data_is_announced_once()
    {
        int announced = 0;
        Information.OnInformationInitialized += () => announced++;
        // From here on CanHandleMessage refuses the pushes, and PushOneOfEach asks it before it
        // hands over a message.
        Information.MarkAsUninitialized();
        string before = Snapshot();
        PushOneOfEach(json => json);
        Assert.Equal(before, Snapshot());

        Information.Initialize(new UserInfo(), GameData, 0, []);
        // Already initialized by the call before, so this one replaces the data without a second
        // announcement.
        Information.Initialize(new UserInfo(), GameData, 0, []);
        Assert.Equal(1, announced);
    }

    [Fact]
    public void Who_listens_to_one_value_finds_the_whole_record_read()
    {
        Me.newDeckInfo.cards[CardType.MEDIC] = new CardInfo { quantity = 3 };
        List<string> heard = [];
        // The coins and the cards stand later in the JSON than the value listened to. They must
        // have their new values here, so listeners can't be called before the whole text is read.
        Me.economyInfo.vipSubscriptionActive.OnValueChanged += (isVip, _) =>
            heard.Add($"{isVip} {Me.economyInfo.softCurrency.Value} {Me.newDeckInfo.cards.GetValueOrDefault(CardType.MEDIC)?.quantity}");

        Information.SetUserInfo("{ economyInfo: { vipSubscriptionActive: true, softCurrency: 9 }, newDeckInfo: { cards: { MEDIC: { quantity: 4 } } } }");
        Assert.Equal(["True 9 4"], heard);
    }

    [Fact]
    public void A_whole_record_removes_what_it_lacks()
    {
        // Here a whole record replaces the old one: friend 8 is missing from the second text and
        // has to go, and the empty rewards object clears the rewards.
        Information.SetUserInfo("{ userFriendships: { 8: {}, 9: {} }, economyInfo: { rankedRewards: { first: 'CLAIMED' } } }");
        Information.SetUserInfo("{ userFriendships: { 9: {} }, economyInfo: { rankedRewards: {} } }");
        Assert.Equal([9], Me.userFriendships.Keys);
        Assert.Empty(Me.economyInfo.rankedRewards);
    }

    [Fact]
    public void An_answer_that_was_overtaken_adds_nothing_to_the_record_and_nobody_hears_that_it_tried()
    {
        Information.SetEconomyInfo("{ softCurrency: 150, battleChestTokens: 10 }");
        string before = Snapshot();
        // Subscribed after the first coins are set, so any call comes from the changes that are to
        // be undone.
        Me.economyInfo.softCurrency.OnValueChanged += (now, _) => Assert.Fail($"Told of {now}");

        // The three changes take different ways into the record: a reward, a plain assignment and
        // a whole record read inside the action. Undoing must cover them all and keep the
        // listeners quiet, even though the coins change twice on the way.
        Information.RunAndUndo(() =>
        {
            Me.AddReward(new RewardInfo { softReward = 50, colorType = ColorType.RED, newCard = CardType.MEDIC });
            Me.economyInfo.battleChestTokens -= 40;
            Information.SetEconomyInfo("{ softCurrency: 7 }");
        });
        Assert.Equal(before, Snapshot());
    }

    /// <summary>
    /// Compares by content, so an object swapped for an equal one goes unnoticed.
    /// </summary>
    private static string Snapshot() => SharedJson.Write(new object[] { Me, GameData.gameEventsMap, Information.UserPresences });

    /// <summary>
    /// The text is altered before it is compressed, so spoiled JSON still arrives in a valid
    /// package and fails at the reading of the JSON, not at the unpacking.
    /// </summary>
    private static void PushOneOfEach(Func<string, string> text)
    {
        Message[] pushes =
        [
            new UserInfoUpdatedMessage(Gzip.Compress(text("{ accountInfo: { alias: 'Anna' }, newDeckInfo: { cards: { MEDIC: {} } } }"))),
            new StatsInfoUpdatedMessage(Gzip.Compress(text("{ level: 9 }"))),
            new EconomyInfoUpdatedMessage(Gzip.Compress(text("{ softCurrency: 150, ownedColors: ['RED'], availableRewards: [{}] }"))),
            new UserSeasonUpdatedMessage(3, text("{ points: 30 }")),
            new UserBattlePassUpdatedMessage(3, text("{ step: 4, freeRewardsClaimed: [1] }")),
            new UserClanUpdatedMessage(text("{ clanId: 'wolves' }")),
            new UserAwardUpdatedMessage((AwardType)2, "a", text("{ awardType: 2, identifier: 'a', creationDate: 5 }")),
            new UserFriendshipUpdatedMessage(8, text("{ state: 'ACCEPTED' }")),
            new UserPresenceUpdatedMessage(8, text("{ state: 'MENU' }")),
            new GameEventUpdatedMessage(TOURNAMENT, text("{ currentSerie: 2, phases: [{}] }")),
            new UserGameEventUpdatedMessage(TOURNAMENT, 2, text("{ userIds: [7, 8] }")),
            new UserGameEventPhaseUpdatedMessage(TOURNAMENT, 2, 1, text("{ points: 6, positions: [1] }")),
            new UserGameEventInvitationUpdatedMessage(TOURNAMENT, 2, "a", text("{ invitedUserIds: [9, 7], states: ['REJECTED', 'INVITED'] }")),
            new GameEventEliminationMatchUpdatedMessage(ELIMINATION_1V1, 2, 4, 1, text("{ topUserIds: [7] }")),
        ];
        foreach (Message push in pushes.Where(push => Information.CanHandleMessage(push.type)))
            Information.HandleMessage(push);
    }
}
