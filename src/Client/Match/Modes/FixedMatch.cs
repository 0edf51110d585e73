using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// A training match for new players. It looks like an online match, but runs on this machine. Only at its end are its result and its rounds
/// sent to the server.
/// </summary>
public sealed class FixedMatch(GameViewController match) : GuidedMatch(match)
{
    private bool fixedMatchResultSent;

    /// <summary>
    /// The rounds as they were first sent. A retry sends the same ones, so that the server recognises a match that it has already counted.
    /// </summary>
    private List<string>? reported;

    /// <summary>The server's answer to the result; null until it has arrived.</summary>
    private OnboardingServiceResult? answer;

    // A match that is closed before its steps are over begins anew, since a saved match goes on without steps.
    public override string? SaveKey => tutorialViewController.PeekTutorialNode() is null ? Variables.FIXED_SAVEGAME_KEY : null;

    public override bool OffersHints => Game.RoundNumber > Game.FIRST_ROUND;

    private static bool HasFixedMatchHints => InformationController.SignedInUser?.accountInfo.GetFixedMatchHints() == true;

    public override void Init()
    {
        bool isGuided = !Game.Started && HasFixedMatchHints;
        base.Init();
        if (isGuided && Game.gameSettings.gameName == FixedGame.NAMES[0])
            tutorialViewController.CreateTutorialStepsForFixedMatch1();
        else if (isGuided && Game.gameSettings.gameName == FixedGame.NAMES[1])
            tutorialViewController.CreateTutorialStepsForFixedMatch2();
    }

    public override void Surrender(Player player)
    {
        SendFixedMatchResult(player);
        base.Surrender(player);
    }

    public override void OnPlayerWon(Player player, bool hasLocalSideWon)
    {
        base.OnPlayerWon(player, hasLocalSideWon);
        SendFixedMatchResult(player);
    }

    public override void OnPlayerLost(Player player, bool hasLocalSideWon)
    {
        base.OnPlayerLost(player, hasLocalSideWon);
        SendFixedMatchResult(player);
    }

    /// <summary>Waits until the server has the result. Otherwise the player would have to play the match again.</summary>
    public override void LoadMenu()
    {
        if (!fixedMatchResultSent || answer == OnboardingServiceResult.SUCCESS)
        {
            base.LoadMenu();
            return;
        }

        ServerCall.Start(this, call => StartRoutine(AwaitAnswer(call)));
    }

    private IEnumerator AwaitAnswer(ServerCall call)
    {
        yield return Wait.Until(() => answer is not null);
        call.End();
        if (answer == OnboardingServiceResult.SUCCESS)
        {
            base.LoadMenu();
            yield break;
        }

        AlertButton[] answers = [AlertButton.Cancel(base.LoadMenu, closeAlert: true), AlertButton.Retry(SendAgain, closeAlert: true)];
        AlertViewController.Instance.Show(answer!.Value.GetLocKey(), answers, backButtonCloses: false);
    }

    private void SendFixedMatchResult(Player player)
    {
        if (fixedMatchResultSent || !Game.IsPlayerLocal(player))
            return;

        fixedMatchResultSent = true;
        Send();
    }

    private void SendAgain()
    {
        Send();
        LoadMenu();
    }

    private void Send()
    {
        answer = null;
        reported ??= [.. Match.MatchActions];
        InformationController records = InformationController.Instance;
        int timesRead = records.TimesRead;
        OnboardingService.FixedMatchResult(Game.GetLocalPlayer()!.Position, Game.gameSettings, Match.InitialGameJson,
            reported, TutorialViewController.Variant, (result, userInfoJson, matchResultData) =>
        {
            answer = result;
            if (result != OnboardingServiceResult.SUCCESS)
                return;

            if (records.TimesRead == timesRead)
                records.SetUserInfo(userInfoJson);
            else
                RecordFetcher.Instance.Fetch();   // this one may be older
            PersistentData.SetObject(Variables.MATCH_RESULT_DATA, matchResultData);
            PersistentData.Save();
        });
    }
}
