/*
 * Listens to match events and raises the progress of the missions they count for. Handlers go
 * through ForOpenSlots, which lets only ranked matches and open slots pass, and end in
 * IncreaseProgress, which updates the slot at once and then sends the new total. The answer
 * decides whether that total is kept in PersistentData or removed from it. Apart from the events,
 * a routine looks for slots whose waiting time is over and asks the server for their next mission.
 */
using System.Collections;
using static EmberAndOath.Rules.MissionType;
using ExecutedActions = System.Collections.Generic.Dictionary<long, System.Collections.Generic.List<EmberAndOath.Rules.PlayerAction>>;

namespace EmberAndOath.Client;

/// <summary>
/// Counts events in ranked matches as progress of the player's missions, and sends that to the server. Also requests a new mission for each
/// slot whose waiting time is over.
/// </summary>
public sealed class MissionManager : Singleton<MissionManager>
{
    private const float REFRESH_SECONDS = 1;

    /// <summary>
    /// Read anew each time, so a change of user is noticed. When nobody is signed in the list is
    /// empty, and loops over it do nothing.
    /// </summary>
    private static List<MissionSlot> Slots => InformationController.SignedInUser?.userMission.missionSlots ?? [];

    /// <summary>
    /// The pattern binds more tightly than &amp;&amp;, so both kinds of match must be ranked.
    /// </summary>
    public static bool IsValidGameContext(Game game) => game.GameContext is GameContext.ONLINE or GameContext.FIXED && game.gameSettings.ranked;

    /// <summary>Sends the total progress to the server, so a lost message is made up for by the next one.</summary>
    public static void IncreaseProgress(int slot, int progressAmount)
    {
        MissionSlot missionSlot = Slots[slot];
        MissionType type = missionSlot.mission.type;
        // A completed mission sends nothing more. The last step may go beyond the goal, since the
        // total isn't capped: with a goal of 10, a progress of 8 and 5 more, 13 is stored and
        // sent.
        if (missionSlot.GetProgress() >= type.GetMissionGoal())
            return;

        int progress = missionSlot.GetProgress() + progressAmount;
        // Listeners are called before the slot changes, so they get the new total as an argument
        // but still find the old one in the slot.
        EventsManager.Instance.OnMissionChange.Invoke(type, progress, progressAmount);
        missionSlot.progress = progress;
        MissionService.SetMissionProgress(slot, progress, result => OnProgressAnswered(slot, type, progress, result));
    }

    protected override void Start()
    {
        EventsManager events = EventsManager.Instance;
        WhileAlive.Listen(events.OnMatchStarted, OnMatchStarted);
        WhileAlive.Listen(events.OnPlayerWon, OnPlayerWon);
        WhileAlive.Listen(events.OnContinentConquered, OnContinentConquered);
        WhileAlive.Listen(events.OnContinentLost, OnContinentLost);
        WhileAlive.Listen(events.OnActionExecuted, OnActionExecuted);
        WhileAlive.Listen(events.OnActionFailed, OnActionFailed);
        WhileAlive.Listen(events.OnPlaneDestroyedByFlak, OnPlaneDestroyedByFlak);
        StartRoutine(_RefreshMissions());
    }

    private static void OnMatchStarted(Game game)
    {
        // The context is tested first, so a match that isn't ranked doesn't replace the stored id.
        if (IsValidGameContext(game) && IsReturnTo(Data.Instance.matchId))   // even after watching another match in between
            return;

        CountOnce(game, type => game.gameSettings.teamGame ? type is PLAY_2V2 or PLAY_4_2V2 : type is PLAY_FFA or PLAY_4_FFA);
    }

    // A player who returns to a match, maybe after a restart of the game, has not started a new one. Only online matches have an id.
    private static bool IsReturnTo(long matchId)
    {
        if (matchId == 0)
            return false;
        if (PersistentData.GetLong(Variables.MATCH_IN_MISSIONS, 0) == matchId)
            return true;

        // Only the latest counted match is remembered. It is saved at once, so it is still known
        // if the game is closed during the match.
        PersistentData.SetLong(Variables.MATCH_IN_MISSIONS, matchId);
        PersistentData.Save();
        return false;
    }

    /// <summary>
    /// Nothing counts unless the user is the winner. A win outside the classic world counts with or
    /// without teams.
    /// </summary>
    private static void OnPlayerWon(Game game, Player winner) => CountOnce(game, type => IsUser(winner) && type switch
    {
        WIN_FFA or WIN_4_FFA => !game.gameSettings.teamGame,
        WIN_2V2 or WIN_4_2V2 => game.gameSettings.teamGame,
        WIN_MATCH_OUTSIDE_CLASSIC_WORLD => game.gameSettings.mapType != MapType.CLASSIC_WORLD,
        _ => false,
    });

    private static void OnContinentConquered(Game game, Continent continent, Player conqueror) =>
        CountOnce(game, type => type == CONQUER_CONTINENT && IsUser(conqueror));

    private static void OnContinentLost(Game game, Continent continent, Player loser, Player? attacker) =>
        CountOnce(game, type => type == REMOVE_CONTINENT && IsUser(attacker));

    /// <summary>
    /// A nuclear bomb that is shot down counts for both types of mission, any other plane only for
    /// the general one.
    /// </summary>
    private static void OnPlaneDestroyedByFlak(Game game, PlayerAction action, Nation target) => CountOnce(game, type =>
        IsUser(target.Owner) && (type == DESTROY_WITH_FLAK_TOWER || (type == DESTROY_NUCLEAR_BOMB_WITH_FLAK_TOWER && action is NuclearAction)));

    // If a rule throws an exception, EventsManager logs it and the match goes on.
    private static void OnActionExecuted(Game game, PlayerAction action, ExecutedActions executedTurnActions) => ForOpenSlots(game,
        (index, slot) => new ExecutedActionRules(
            Describe(game, action, executedTurnActions), slot, amount => IncreaseProgress(index, amount)).Apply());

    private static void OnActionFailed(Game game, PlayerAction action, ExecutedActions executedTurnActions) =>
        CountOnce(game, type => StoppedAttackRules.Counts(type, Describe(game, action, executedTurnActions)));

    /// <summary>
    /// A user who hasn't acted yet has no entry in the dictionary, and gets an empty round instead
    /// of null.
    /// </summary>
    private static PlayedAction Describe(Game game, PlayerAction action, ExecutedActions executedTurnActions) => new(
        game, action, InformationController.LocalUserId, executedTurnActions.GetValueOrDefault(InformationController.LocalUserId) ?? []);

    /// <summary>
    /// A missing player, such as the attacker of a continent lost in another way, is never the
    /// user.
    /// </summary>
    private static bool IsUser(Player? player) => player?.UserId == InformationController.LocalUserId;

    private static void CountOnce(Game game, Func<MissionType, bool> counts) => ForOpenSlots(game, (index, slot) =>
    {
        if (counts(slot.mission.type))
            IncreaseProgress(index, 1);
    });

    private static void ForOpenSlots(Game game, Action<int, MissionSlot> visit)
    {
        // Comparing with true also turns away a missing user.
        if (!IsValidGameContext(game) || InformationController.SignedInUser?.CanAccessMissions() != true)
            return;

        // The list itself is enumerated, so visit may change a slot's fields but must not add or
        // remove slots.
        foreach ((int index, MissionSlot? slot) in Slots.Index())
        {
            if (slot is { missionSlotStateType: MissionSlotStateType.MISSION_AVAILABLE, VipLocked: false })
                visit(index, slot);
        }
    }

    // Answers may arrive in another order, or after the mission was claimed or changed.
    private static void OnProgressAnswered(int index, MissionType type, int progress, MissionServiceResult result)
    {
        // The slot may be gone, waiting or hold another mission by now, and then the answer no
        // longer concerns it.
        if (Slots.ElementAtOrDefault(index) is not { missionSlotStateType: MissionSlotStateType.MISSION_AVAILABLE } slot
            || slot.mission.type != type)
            return;

        string key = type.GetPersistentDataKey();
        // A failed total is kept for later, and never lowers one already kept: if 7 is stored and
        // 5 fails, 7 stays. A success clears the entry only if it covers the slot's current
        // progress, so a late answer for 5 leaves it alone when the slot is at 7.
        if (result != MissionServiceResult.SUCCESS)
            PersistentData.SetInt(key, Math.Max(progress, PersistentData.GetInt(key, 0)));
        else if (progress >= slot.GetProgress())
            PersistentData.DeleteKey(key);
        PersistentData.Save();
    }

    private static IEnumerator _RefreshMissions()
    {
        while (true)
        {
            // An index is used because the list can change while the routine waits for an answer.
            // The count is read again at each step, and slots are asked for one after the other.
            for (int index = 0; index < Slots.Count; index++)
            {
                if (Slots[index] is { missionSlotStateType: MissionSlotStateType.MISSION_COMPLETE } slot && slot.CalculateTimeForNewMission() <= 0)
                    yield return Refill(index, slot);
            }
            yield return Wait.Seconds(REFRESH_SECONDS);
        }
    }

    private static IWait Refill(int index, MissionSlot slot)
    {
        bool isAnswered = false;
        MissionService.GetMissionSlotInfo(index, (_, missionSlotJson) =>
        {
            // Set even if the answer is empty, or the routine would wait forever. A slot that
            // wasn't refilled is still waiting and is asked for again in a later pass.
            isAnswered = true;
            if (!string.IsNullOrEmpty(missionSlotJson))
                SharedJson.TryRefill(slot, missionSlotJson);
        });
        return Wait.Until(() => isAnswered);
    }
}
