/*
 * Raises game events and calls the mission services in the client, then compares its slots with
 * those that the server has stored. Begin writes three slots into the stored account before it
 * signs in, so it has to come before anything that reads First. Answers arrive later than the
 * calls that cause them, which is why the tests wait for a state instead of asserting at once.
 * Progress that the server refused is kept in PersistentData under a key formed from the mission
 * type, and several tests watch that key.
 */
using static EmberAndOath.Rules.MissionType;

namespace EmberAndOath.Client.Tests;

/// <summary>Missions with the stand-in server. Afterwards, its record must be the same as the client's.</summary>
public sealed class MissionTests : MenuTest
{
    private const string PROGRESS = "/api/mission/setMissionProgress";

    /// <summary>
    /// Looks the slot up at every access, so it shows the current record even after the client has
    /// replaced it.
    /// </summary>
    private static MissionSlot First => Me.userMission.missionSlots[0];
    private static MissionListViewController List => Scenes.FindFirst<MissionListViewController>()!;
    private UserInfo Kept => Server.Read(Accounts.VETERAN);

    [Theory]
    [InlineData(GameContext.ONLINE, true, false, 1)]
    [InlineData(GameContext.FIXED, true, false, 1)]
    [InlineData(GameContext.ONLINE, true, true, 0)]
    [InlineData(GameContext.ONLINE, false, false, 0)]
    [InlineData(GameContext.REPLAY, true, false, 0)]
    [InlineData(GameContext.CHALLENGE, true, false, 0)]
    public void Only_ranked_matches_count_and_only_in_open_slots(GameContext context, bool ranked, bool isVipOnly, int counted)
    {
        // The rows differ from the first in one point at a time: the context, the VIP slot or the
        // unranked match.
        Begin(PLAY_4_FFA, isVipOnly: isVipOnly);
        EventsManager.Instance.OnMatchStarted.Invoke(new Game { GameContext = context, gameSettings = new() { ranked = ranked } });

        // The client counts within the event itself, so this needs no wait. The server learns the
        // number from a request, so its record is waited for.
        Assert.Equal(counted, First.GetProgress());
        WaitUntil(() => Kept.userMission.missionSlots[0].progress == counted);
    }

    [Fact]
    public void A_match_counts_once_however_often_the_player_comes_back_to_it()
    {
        Begin(PLAY_4_FFA);
        // The event's game carries no id here, so the match id must be put into Data before the
        // event. The first 71 counts, the second is the same match and adds nothing, and 72 makes
        // it 2.
        foreach (long matchId in new[] { 71, 71, 72 })
        {
            Data.SetData(new Data { gameContext = GameContext.ONLINE, matchId = matchId });
            EventsManager.Instance.OnMatchStarted.Invoke(new Game { GameContext = GameContext.ONLINE, gameSettings = new() { ranked = true } });
        }

        Assert.Equal(2, First.GetProgress());
    }

    [Theory]
    [InlineData(WIN_FFA, "win")]
    [InlineData(WIN_4_2V2, "team win")]
    [InlineData(WIN_MATCH_OUTSIDE_CLASSIC_WORLD, "team win")]
    [InlineData(CONQUER_CONTINENT, "conquest")]
    [InlineData(REMOVE_CONTINENT, "break")]
    [InlineData(DESTROY_WITH_FLAK_TOWER, "raid stopped", "bomb stopped")]
    [InlineData(DESTROY_NUCLEAR_BOMB_WITH_FLAK_TOWER, "bomb stopped")]
    public void A_mission_counts_its_own_events_and_never_a_rivals(MissionType type, params string[] counting)
    {
        Begin(type);
        Game game = MissionRuleTests.NewGame(Me.accountInfo.userId);
        game.GameContext = GameContext.ONLINE;
        game.gameSettings.ranked = true;
        Player me = game.GetPlayerWithId(Me.accountInfo.userId)!, rival = game.Players.First(player => player != me);
        EventsManager events = EventsManager.Instance;
        Nation land = game.Map.Nations[0];
        // Each action takes the player to whom the deed belongs, so the same six can be played for
        // the rival and for the account's own player.
        Dictionary<string, Action<Player>> happenings = new()
        {
            ["win"] = who => Win(who, inTeams: false, MapType.CLASSIC_WORLD),
            ["team win"] = who => Win(who, inTeams: true, MapType.STALINGRAD),
            ["conquest"] = who => events.OnContinentConquered.Invoke(game, land.Continent, who),
            ["break"] = who => events.OnContinentLost.Invoke(game, land.Continent, who == me ? rival : me, who),
            ["raid stopped"] = who => ShootDown(who, new AirRaidAction()),
            ["bomb stopped"] = who => ShootDown(who, new NuclearAction()),
        };

        foreach ((string name, Action<Player> happen) in happenings)
        {
            // The rival goes first, then the own player: twelve checks for a mission, of which
            // only the own player's matching events may count.
            foreach (Player who in (Player[])[rival, me])
            {
                // Without this reset a mission with two counting events would fail:
                // DESTROY_WITH_FLAK_TOWER would stand at 2 after the second.
                First.progress = 0;
                happen(who);
                // The name stands on both sides only so that a failed assertion tells which event
                // was miscounted.
                Assert.Equal((name, who == me && counting.Contains(name) ? 1 : 0), (name, First.progress));
            }
        }

        void Win(Player who, bool inTeams, MapType map)
        {
            // Both settings are read from the game when the event comes, so they are set first.
            // The solo win lies on CLASSIC_WORLD and the team win on another map, which is why
            // WIN_MATCH_OUTSIDE_CLASSIC_WORLD expects only the team win.
            game.gameSettings.teamGame = inTeams;
            game.gameSettings.mapType = map;
            events.OnPlayerWon.Invoke(game, who);
        }

        void ShootDown(Player who, PlayerAction flight)
        {
            // The event names no player, only the land, so its owner is the one who gets the
            // credit.
            land.Owner = who;
            events.OnPlaneDestroyedByFlak.Invoke(game, flight, land);
        }
    }

    [Theory]
    [InlineData(Accounts.ADMIN, true)]
    [InlineData(Accounts.VETERAN, false)]
    public void A_developer_may_choose_a_mission(string account, bool isAllowed)
    {
        Arrive(account);
        Menu.Present<MissionsViewController>();
        List.DebugChangeMission(0, CONQUER_WITH_SKELETON_ARMY);

        // Either outcome ends the wait: an alert for the refused account, the new mission for the
        // permitted one. The assertion then tells which it was.
        WaitUntil(() => Alert != null || First.mission.type == CONQUER_WITH_SKELETON_ARMY);
        Assert.Equal(isAllowed, Alert == null);
    }

    [Fact]
    public void A_count_that_was_refused_is_kept_and_travels_with_the_next()
    {
        Begin(KILL_WITH_AIR_RAID);
        Server.Refuse(PROGRESS, MissionServiceResult.UNKNOWN_ERROR);
        MissionManager.IncreaseProgress(0, 10);
        WaitUntil(() => PersistentData.GetInt("mission_kill_with_air_raid", 0) == 10);

        // With the slot back at 0, the refused 10 survives only under its key. The next count of
        // 12 must take it along, which gives 22 in both records, and the single count afterwards
        // changes neither.
        First.progress = 0;
        MissionManager.IncreaseProgress(0, 12);
        WaitUntil(() => !PersistentData.HasKey("mission_kill_with_air_raid"));
        MissionManager.IncreaseProgress(0, 1);

        Assert.Equal((22, 22), (First.progress, Kept.userMission.missionSlots[0].progress));
    }

    [Fact]
    public void A_refusal_that_comes_after_a_swap_leaves_no_count_behind()
    {
        Begin(KILL_WITH_AIR_RAID);
        Server.Refuse(PROGRESS, MissionServiceResult.UNKNOWN_ERROR);
        MissionManager.IncreaseProgress(0, 10);
        // The type changes while the refusal is still on its way, so the answer meets a slot with
        // another mission. Its 10 may then be kept neither for the old type nor for the new one.
        First.mission.type = KILL_WITH_ROCKETS;
        First.progress = 0;
        WaitUntil(() => Server.CountOf(PROGRESS) == 1);
        // That the server has received the count doesn't mean that the client has handled the
        // refusal. A further request, awaited to its end, gives it time to do so.
        Ask<MissionServiceResult, string?>(done => MissionService.GetMissionSlotInfo(1, done));

        Assert.False(PersistentData.HasKey("mission_kill_with_air_raid") || PersistentData.HasKey("mission_kill_with_rockets"));
    }

    [Fact]
    public void A_claim_fills_the_chest_up_to_its_limit_and_waits_by_the_servers_clock()
    {
        Server.AdvanceClock(TimeSpan.FromDays(3));
        // The mission brings 20 tokens, so 390 would become 410 and has to stop at 400.
        Server.Change(Accounts.VETERAN, new { economyInfo = new { battleChestTokens = 390 } });
        Begin(PLAY_FFA, progress: 1);
        Menu.Home.ShowMissions();
        Stage.Press(LocKey.CLAIM);
        WaitUntil(() => First.missionSlotStateType == MissionSlotStateType.MISSION_COMPLETE);

        Assert.Equal((400, 400), (Me.economyInfo.battleChestTokens, Kept.economyInfo.battleChestTokens));
        // The wait is four hours, less the little time that passed since the claim. A minute of
        // leeway covers that.
        Assert.InRange(First.CalculateTimeForNewMission(), 4 * ServerClock.HOUR - ServerClock.MINUTE, 4 * ServerClock.HOUR);
    }

    [Fact]
    public void A_slot_whose_wait_is_over_is_refilled_in_place()
    {
        Begin(PLAY_FFA, progress: 1);
        MissionSlot slot = First;
        Ask<MissionServiceResult>(done => MissionService.ClaimMissionXp(0, done));
        slot.Complete();
        // Both ends must find the four-hour wait over: the server's clock goes five hours forward,
        // and the client's slot is dated five hours back.
        Server.AdvanceClock(TimeSpan.FromHours(5));
        slot.modifiedTime -= 5 * ServerClock.HOUR;

        WaitUntil(() => First.missionSlotStateType == MissionSlotStateType.MISSION_AVAILABLE);
        // The server picks the new mission, so the expected type is read from its record.
        Assert.Equal((Kept.userMission.missionSlots[0].mission.type, 0), (First.mission.type, First.GetProgress()));
    }

    [Fact]
    public void The_first_swap_is_free_the_second_is_asked_for_and_a_lack_of_diamonds_leads_to_the_shop()
    {
        Server.Change(Accounts.VETERAN, new { economyInfo = new { hardCurrency = 15 } });
        Begin(KILL_WITH_AIR_RAID);
        // Progress kept for the old mission has to vanish with the swap, or it would be added to a
        // later mission of the same type.
        PersistentData.SetInt("mission_kill_with_air_raid", 7);
        Menu.Home.ShowMissions();
        List.Change(0);
        WaitForAnswer();
        Assert.False(First.mission.type == KILL_WITH_AIR_RAID || PersistentData.HasKey("mission_kill_with_air_raid"));

        // Both rounds confirm the price. The first takes 10 of the 15 diamonds, the second can't
        // be paid with the remaining 5 and opens the shop, so 5 are left in both records.
        for (int paid = 0; paid < 2; paid++)
        {
            List.Change(0);
            Stage.Press(LocKey.YES);
            WaitForAnswer();
        }
        WaitFor<PurchaseHardCurrencyViewController>();
        Assert.Equal((5, 5), (Me.economyInfo.hardCurrency.Value, Kept.economyInfo.hardCurrency.Value));
    }

    private void Begin(MissionType type, int progress = 0, bool isVipOnly = false)
    {
        var slot = new { mission = new { type, xp = 10, tokens = 20 }, missionSlotStateType = MissionSlotStateType.MISSION_AVAILABLE, progress, isVipOnly };
        // The other two slots get a different type and no progress, so that only slot 0 holds the
        // mission under test.
        var other = slot with { mission = slot.mission with { type = SABOTAGE_PLAYERS }, progress = 0 };
        Server.Change(Accounts.VETERAN, new { userMission = new { missionSlots = new[] { slot, other, other } } });
        Arrive();
    }
}
