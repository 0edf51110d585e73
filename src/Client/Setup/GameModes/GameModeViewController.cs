/*
 * Runs the page of game modes. Connect ties the buttons to their methods, and Open starts a
 * routine that calls UpdateUI every second to refresh the locks, the waiting times and the event.
 * A click on a queue first passes MayEnter, which checks league and rotation and explains a
 * refusal. The bans are checked after that, and then the player joins the queue through JoinQueue
 * or, while in training, gets a fixed game instead.
 */
using System.Numerics;
using static EmberAndOath.Rules.QueueType;

namespace EmberAndOath.Client;

/// <summary>The player chooses a game mode. Modes that the server would refuse are refused here, with an explanation.</summary>
public sealed class GameModeViewController() : UIViewController<GameModeView>(GameModeLayout.Build), ITitleProvider
{
    private const int MATCHES_OF_A_BEGINNER = 9;
    private const float EXPLAINING_DELAY = 0.2f;

    /// <summary>The league that unlocks the other modes, as players read it: the first league is 1.</summary>
    private const int LEAGUE_OF_MORE_MODES = 2;

    /// <summary>
    /// Read anew at each use, so the page works with the user info that InformationController holds
    /// at that moment.
    /// </summary>
    private static UserInfo User => InformationController.Instance.UserInfo;

    private static GameData GameData => InformationController.Instance.GameData;

    public static void OpenOver(UIViewController parent) =>
        Screens.Get<PlayViewController>().Show(Screens.Get<GameModeViewController>(), parent);

    public override void Open()
    {
        base.Open();
        view.ShowTeamOptions(false);
        // Ends the routines of an earlier visit; without this, each opening would add one more
        // update per second. It has to come before the new routines are started, or it would stop
        // them too.
        view.StopAllRoutines();
        view.StartRoutine(Routines.Every(1, UpdateUI));
        // The flag is saved only when the explanation really runs, so it stays due until then. A
        // player with 9 ranked matches still gets it, one with 10 doesn't.
        if (User.statsInfo.RankedMatchPlayed <= MATCHES_OF_A_BEGINNER && !PersistentData.GetBool(Variables.GAMEMODE_AVAILABLE_SHOWN, false))
            view.StartRoutine(Routines.After(EXPLAINING_DELAY, ExplainBattleOptions));
    }

    public string GetTitle() => Localization.LocalizeKey(LocKey.GAME_MODE);

    /// <summary>Whether the hand of the tutorial has to go, because the player has chosen a mode or left the screen.</summary>
    public bool ShouldHideFinger() => !IsOpen() || view.TeamBattleOptionsGo.Active || Screens.Get<InQueueViewController>().IsOpen();

    public void ButtonClick_BattleFastMatch()
    {
        if (MayEnter(EMBER_AND_OATH, view.battle))
            PlayBattle(new(fastMatch: true));
    }

    public void ButtonClick_BattleUnlimited()
    {
        if (MayEnter(EMBER_AND_OATH_UNLIMITED, view.unlimitedBattle))
            PlayBattleUnlimited(new(fastMatch: false));
    }

    public void ButtonClick_1v1Battle()
    {
        if (MayEnter(EMBER_AND_OATH_1V1, view.duel))
            Play1v1Battle();
    }

    public void ButtonClick_TeamBattle()
    {
        // No queue is joined yet. The buttons that appear now lead to PlayTeamBattle.
        if (MayEnter(EMBER_AND_OATH_2V2, view.teamBattle))
            view.ShowTeamOptions(true);
    }

    public void ButtonClick_TeamBattleWithRandom() => PlayTeamBattle(new());

    public void ButtonClick_TeamBattleWithFriend() => PlayTeamBattle(new(playWithFriend: true));

    public void ButtonClick_TeamBattleWithClan() => PlayTeamBattle(new(playWithClan: true));

    public void PlayBattle(BattleOptions options) => PlayFreeForAll(options, isInTraining: User.HasTrainingTasks);

    /// <summary>
    /// Besides players with training tasks, this sends players without any tasks to the fixed game
    /// until they have played more than FixedGame.COUNT ranked matches. PlayBattle looks at the
    /// training tasks alone.
    /// </summary>
    public void PlayBattleUnlimited(BattleOptions options) => PlayFreeForAll(options,
        isInTraining: User.HasTrainingTasks || (!User.accountInfo.HasTasks && User.statsInfo.RankedMatchPlayed <= FixedGame.COUNT));

    public void Play1v1Battle()
    {
        // The second check doesn't run if the first one refuses.
        if (PolicyController.CheckOnlineBan() && PolicyController.Check1V1Ban())
            JoinQueue(new() { queueType = EMBER_AND_OATH_1V1 });
    }

    public void PlayTeamBattle(TeamBattleOptions options)
    {
        if (!PolicyController.CheckOnlineBan() || !PolicyController.CheckTeamBan())
            return;

        if (options.playWithClan)
            PlayTeamBattleWithClan();
        else if (options.playWithFriend)
            PlayTeamBattleWithFriend();
        else
            PlayTeamBattleWithRandom();
    }

    public void PlayTeamBattleWithRandom() => JoinQueue(new() { queueType = EMBER_AND_OATH_2V2 });

    /// <summary>
    /// The queue is joined in the picker's callback, because the ids of the chosen friends are
    /// known only there. One friend is enough to fill a team of two.
    /// </summary>
    public void PlayTeamBattleWithFriend() => Screens.Get<FriendPickerViewController>().Show(count: 1, this, friends =>
        JoinQueue(new() { queueType = EMBER_AND_OATH_2V2, teammateUserIds = friends, notify = true }));

    public void PlayTeamBattleWithClan()
    {
        // Membership is judged by the clan's id alone. Without one, no queue is joined and the
        // hint points at the button just pressed.
        if (User.userClan.clanId.Value != null)
            JoinQueue(new() { queueType = EMBER_AND_OATH_2V2, clan = true, notify = true });
        else
            LockHint.Show(LocKey.NEED_CLAN_TO_PLAY_WITH_CLAN_TEAMMATE, view.TeamBattleWithClanButton, TooltipSide.TOP);
    }

    public void PlayFriendly()
    {
        // Friendly matches depend on neither league nor rotation, so MayEnter isn't involved.
        if (PolicyController.CheckOnlineBan())
            Screens.Get<PlayViewController>().Push(Screens.Get<CustomMatchListViewController>());
    }

    /// <summary>
    /// Does nothing if no StartController is found.
    /// </summary>
    public void PlayPractice() => Scenes.FindFirst<StartController>()?.LoadPractice();

    public void LoadChallenge() => MatchLoader.LoadChallenge();

    public void WinOfDayInfo()
    {
        string text = User.statsInfo.IsWinOfDayAvailable()
            ? Localization.Say(LocKey.WIN_OF_DAY_ACTIVE)
            : Localization.Say(LocKey.FREE_CHEST_AVAILABLE_IN, Countdown.Plain(User.statsInfo.GetSecondsUntilWinOfDayAvailable()));
        LockHint.Show(text, view.winOfDay, TooltipSide.BOTTOM, new Vector2(0, -40));
    }

    public void OpenCasualGame()
    {
        // Used only if the casual game isn't available yet. The text depends on whether
        // notifications are enabled.
        LocKey later = NotificationManager.Instance.NotificationsEnabled
            ? LocKey.CASUAL_GAME_NOT_AVAILABLE
            : LocKey.CASUAL_GAME_ENABLE_NOTIFICATIONS;
        if (User.userCasualGame.IsAvailable())
            CasualGameLoader.Load(User, drawsScenarioAfterLastReward: true);
        else
            LockHint.Show(later, view.casualGameButton, TooltipSide.LEFT);
    }

    /// <summary>
    /// Refreshes the page at once instead of waiting for the next tick of the routine.
    /// </summary>
    protected override void ShowRecords() => UpdateUI();

    protected override void Connect()
    {
        // An entry raises OnChosen for its lock as well as for its play button. The four handlers
        // therefore have to ask MayEnter, which tells the player why a locked queue refuses him.
        view.battle.OnChosen += ButtonClick_BattleFastMatch;
        view.unlimitedBattle.OnChosen += ButtonClick_BattleUnlimited;
        view.duel.OnChosen += ButtonClick_1v1Battle;
        view.teamBattle.OnChosen += ButtonClick_TeamBattle;
        view.teamBattleWithRandomButton.onClick += ButtonClick_TeamBattleWithRandom;
        view.teamBattleWithFriendButton.onClick += ButtonClick_TeamBattleWithFriend;
        view.TeamBattleWithClanButton.onClick += ButtonClick_TeamBattleWithClan;
        view.practiceButton.onClick += PlayPractice;
        view.friendlyButton.onClick += PlayFriendly;
        view.challengeButton.onClick += LoadChallenge;
        view.casualGameButton.onClick += OpenCasualGame;
        view.winOfDay.onClick += WinOfDayInfo;
    }

    /// <summary>
    /// Every queue request of this class ends here. It needs a current MenuViewController.
    /// </summary>
    private static void JoinQueue(JoinQueueParams wish) => MenuViewController.Current!.JoinQueue(wish);

    /// <summary>
    /// EMBER_AND_OATH falls through to the last case, so the fast battle is open in every league.
    /// </summary>
    private static bool HasLeagueFor(QueueType queue) => queue switch
    {
        EMBER_AND_OATH_2V2 => User.CanAccess2v2(),
        EMBER_AND_OATH_1V1 => User.CanAccess1v1(),
        EMBER_AND_OATH_UNLIMITED => User.CanAccessBattleUnlimited(),
        _ => true,
    };

    /// <summary>
    /// Returns true only if there is no reason to refuse; otherwise it has already shown that
    /// reason next to the entry.
    /// </summary>
    private static bool MayEnter(QueueType queue, QueueEntry entry)
    {
        LocKey tooEarly = queue == EMBER_AND_OATH_2V2 ? LocKey.REACH_X_LEAGUE_FOR_2V2 : LocKey.UNLOCKS_IN_LEAGUE_X;
        // The league goes first, so a player who is too low hears about the league even while the
        // mode is also closed by the rotation.
        string? refusal = !HasLeagueFor(queue) ? Localization.Say(tooEarly, LEAGUE_OF_MORE_MODES)
            : !GameData.IsGameModeAvailable(queue) ? Localization.Say(LocKey.GAME_MODE_UNAVAILABLE)
            : null;
        // The fast battle stands on the left of the page and the cloths on the right, so the hint
        // opens towards the middle.
        if (refusal != null)
            LockHint.Show(refusal, entry, queue == EMBER_AND_OATH ? TooltipSide.RIGHT : TooltipSide.LEFT);
        return refusal == null;
    }

    private static void ExplainBattleOptions()
    {
        Screens.Get<TutorialController>().ShowBattleOptionsInfo();
        PersistentData.SetBool(Variables.GAMEMODE_AVAILABLE_SHOWN, true);
    }

    private static void PlayFreeForAll(BattleOptions options, bool isInTraining)
    {
        // The bans apply to the fixed game too, since they are checked before the choice between
        // it and the queue.
        if (!PolicyController.CheckOnlineBan() || !PolicyController.CheckFfaBan())
            return;

        if (isInTraining)
            MatchLoader.LoadFixedGame();
        else
            JoinQueue(new() { queueType = options.fastMatch ? EMBER_AND_OATH : EMBER_AND_OATH_UNLIMITED });
    }

    /// <summary>Says why a queue is locked. Null if it is open.</summary>
    private static string? DescribeLock(QueueType queue, bool knowsRotation)
    {
        if (!HasLeagueFor(queue))
            return Localization.Say(LocKey.UNLOCKS_IN_LEAGUE_X, LEAGUE_OF_MORE_MODES);
        // A player who doesn't know the rotation gets null here even while the mode is closed, so
        // the entry looks open. MayEnter asks about availability itself and refuses the click.
        if (!knowsRotation || GameData.IsGameModeAvailable(queue))
            return null;

        int seconds = GameData.GetRemainingTimeUntilGameModeAvailableSeconds(queue);
        return Localization.Say(LocKey.GAME_MODE_OPENS_IN, StringUtils.GetShortTimeString(seconds, Localization.SelectedLanguageCursive));
    }

    // Players in the first league aren't told that some modes are only available at certain times.
    private void UpdateUI()
    {
        view.winOfDay.IsSpent = !User.statsInfo.IsWinOfDayAvailable();
        // Leagues count from 0 here but from 1 in LEAGUE_OF_MORE_MODES, so "above 0" means the
        // second league or higher.
        bool knowsRotation = GameData.GetLeagueFromPoints(User.statsInfo.maxPoints) > 0;
        // Has to run before the locks are described, because they read the availability and the
        // remaining time from the rotation.
        if (knowsRotation)
            GameData.UpdateGameModeRotation();
        view.battle.Lock = DescribeLock(EMBER_AND_OATH, knowsRotation);
        view.unlimitedBattle.Lock = DescribeLock(EMBER_AND_OATH_UNLIMITED, knowsRotation);
        view.duel.Lock = DescribeLock(EMBER_AND_OATH_1V1, knowsRotation);
        view.teamBattle.Lock = DescribeLock(EMBER_AND_OATH_2V2, knowsRotation);
        // The options may be open when the queue locks, and they cover the entry. Hiding them
        // brings back the entry with its lock. Repeating this every second does no harm, as it
        // only sets what is active.
        if (view.teamBattle.Lock != null)
            view.ShowTeamOptions(false);
        view.casualGameButton.Wait = User.userCasualGame.IsAvailable()
            ? null
            : Countdown.Plain(User.userCasualGame.GetSecondsUntilAvailable());
        view.ShowEvent(User.GetBattleModeEvent());
    }
}
