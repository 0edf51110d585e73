/*
 * Fills the match result screen from LastMatch.Result and plays the rewards as timed sequences.
 * Open first resets the view and shows the place, then picks one of four kinds of result by the
 * game event and the account. Trophies and tokens run as routines that count to a subtotal, name a
 * bonus and count on, while the other rewards are counted in one go. Close ends the routines that
 * are still running.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows the player's place in the last match, and counts up the rewards.</summary>
public sealed class MatchResultViewController() : UIModalViewController<MatchResultView>(MatchResultLayout.Build)
{
    private const float INTERVAL_DURATION = 0.5f;

    private static UserInfo User => InformationController.Instance.UserInfo;

    private static GameData GameData => InformationController.Instance.GameData;

    /// <summary>
    /// Must be true before Open is called, because Open uses the result without a check for null.
    /// </summary>
    public bool ShouldShow() => LastMatch.Result != null;

    public override void Open()
    {
        base.Open();
        MatchResultData result = LastMatch.Result!;
        // Without game settings the match counts as one without an event, and so as a training or
        // ranked match.
        GameEventType gameEvent = Data.Instance.gameSettings?.gameEventType ?? GameEventType.NONE;
        AccountInfo account = User.accountInfo;
        // Comes before the choice below, because it hides the rows and labels that the chosen
        // method then turns on.
        view.ShowPlace(result.position, account.skinType.Value, account.skinTypeVariant.Value, account.colorType.Value);
        // The training result needs all three: no event, open tasks and a FIXED context. An event
        // that is neither a tournament nor an elimination matches no branch and shows the place
        // alone.
        if (gameEvent == GameEventType.NONE && User.accountInfo.HasTasks && Data.Instance.gameContext == GameContext.FIXED)
            ShowTrainingMatchResult(result);
        else if (gameEvent == GameEventType.NONE)
            ShowRankedMatchResult(result);
        else if (gameEvent.IsTournamentEvent())
            ShowTournamentEventResult(result, gameEvent);
        else if (gameEvent.IsEliminationEvent())
            ShowEliminationEventResult(result, gameEvent);
    }

    public override void Close(Action? OnFinish)
    {
        base.Close(OnFinish);
        // Otherwise a sequence would go on to its next bonus, with its sound, after the screen has
        // closed.
        StopAllRoutines();
    }

    protected override void Connect() => view.continueButton.onClick += Close;

    /// <summary>
    /// Waits until the count has ended and then half a second more, so that a subtotal can be read
    /// before the next bonus changes it.
    /// </summary>
    private static IEnumerator CountAndRest(MatchRewardRow row, int value)
    {
        yield return row.CountTo(value);
        yield return Wait.Seconds(INTERVAL_DURATION);
    }

    private static void ShowModifier(MatchRewardRow row, LocKey reason)
    {
        row.ShowModifier(Localization.Say(reason));
        SoundController.Instance.PlayClip(SFX.CHEST_ITEM_SHOW);
    }

    private void ShowTrophyModifier(LocKey reason) => ShowModifier(view.trophies, reason);

    private void ShowTokenModifier(LocKey reason) => ShowModifier(view.tokens, reason);

    private void ShowTrainingMatchResult(MatchResultData result) => StartRoutine(AddTokens(result, isMadness: false));

    /// <summary>
    /// The two routines run side by side, and the remaining rows start counting at once, since
    /// nothing here waits for them. A row whose condition fails is never counted and so stays
    /// hidden.
    /// </summary>
    private void ShowRankedMatchResult(MatchResultData result)
    {
        GameEventType? battleMode = User.GetBattleModeEvent()?.type;
        StartRoutine(AddTrophies(result, gameEvent: false, result.winOfDay));
        StartRoutine(AddTokens(result, isMadness: battleMode == GameEventType.TOKEN_MADNESS));
        if (!User.accountInfo.IsNewUserForXpRemoveAndDailyRewards)
            view.xp.CountTo(result.xpEarned);
        if (GameData.battlePassEnabled && User.CanAccessBattlePass())
            view.conqueredNations.CountTo(result.totalConqueredNations);
        // In FOG_OF_WAR the row appears even with 0 items, elsewhere only if there are some.
        if (battleMode == GameEventType.FOG_OF_WAR || result.mapItemsCollected > 0)
            view.mapItems.CountTo(result.mapItemsCollected);
        // Looks at the tokens the player owns, not at those from this match; reaching the limit
        // exactly is enough.
        view.warningLabel.Active = User.economyInfo.battleChestTokens >= GameData.battleChestTokenLimit;
    }

    private void ShowTournamentEventResult(MatchResultData result, GameEventType gameEvent)
    {
        view.ShowContext(gameEvent);
        StartRoutine(AddTrophies(result, gameEvent: true, result.winOfDay));
    }

    private void ShowEliminationEventResult(MatchResultData result, GameEventType gameEvent)
    {
        view.ShowContext(gameEvent);
        // Position 0 is the winner. Position 2 gives TEAM_FIGHTS_ON while the team is still in,
        // otherwise YOU_LOSE; position 0 gives VICTORY in the final and YOU_WIN before it.
        LocKey outcome = result.position != 0 && Data.Instance.teamFightsOn ? LocKey.GAME_EVENT_ELIMINATION_TEAM_FIGHTS_ON
            : result.position != 0 ? LocKey.GAME_EVENT_ELIMINATION_YOU_LOSE
            : Data.Instance.isFinal ? LocKey.GAME_OVER_VICTORY : LocKey.GAME_EVENT_ELIMINATION_YOU_WIN;
        view.eliminationLabel.Active = true;
        view.eliminationLabel.Text = Localization.Say(outcome);
    }

    // The server sends only the sum. It is counted up in parts, so that each bonus can be seen.
    private IEnumerator AddTrophies(MatchResultData result, bool gameEvent, bool winOfDay)
    {
        // On a win of the day the sum is already doubled, so half of it is what the match itself
        // brought. With a sum of 80 and a boost of 10, the row would count to 30, then 40, then
        // 80.
        int points = (gameEvent ? result.tournamentEventPointsEarned : result.pointsEarned) / (winOfDay ? 2 : 1);
        // The sum contains the boost too, and only a winner who finished the objective has it, so
        // it is held back from the first count.
        int bonus = result is { position: 0, finishedObjective: true } ? Constants.TROPHY_BOOST_FOR_OBJECTIVE : 0;
        yield return CountAndRest(view.trophies, points - bonus);
        if (bonus > 0)
        {
            ShowTrophyModifier(LocKey.OBJECTIVE_COMPLETE);
            yield return CountAndRest(view.trophies, points);
        }

        if (winOfDay)
        {
            view.winOfDayAnimController.In();
            ShowTrophyModifier(LocKey.WIN_OF_DAY);
            yield return CountAndRest(view.trophies, 2 * points);
        }
    }

    private IEnumerator AddTokens(MatchResultData result, bool isMadness)
    {
        TokenGain gain = result.tokenGain;
        view.tokens.Picture = isMadness ? "Result_TokenMadness" : "token";
        // CountTo takes a total, not an increase, so each bonus is added to the row's value once
        // the count before has ended: 20 plain, 20 from doublers and 10 from madness show 20, 40
        // and 50.
        yield return CountAndRest(view.tokens, gain.GetPlainTokens());
        if (gain.boostTokensUsed > 0)
        {
            ShowTokenModifier(LocKey.TOKEN_DOUBLERS);
            yield return CountAndRest(view.tokens, view.tokens.Value + gain.boostTokensUsed);
        }

        if (gain.tokenMadnessEarned > 0)
        {
            ShowTokenModifier(LocKey.GAME_EVENT_NAME_TOKEN_MADNESS);
            // Needs no rest, because nothing follows.
            yield return view.tokens.CountTo(view.tokens.Value + gain.tokenMadnessEarned);
        }
    }
}
