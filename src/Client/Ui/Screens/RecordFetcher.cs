using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Reads the player's record and clan anew whenever nobody can be sure what the server holds: after a lost answer, and after a lost link,
/// with which pushes may have been lost.
/// </summary>
public sealed class RecordFetcher : Singleton<RecordFetcher>
{
    /// <summary>Seconds. That a link has gone is noticed only after a while.</summary>
    private const float PAUSE = 0.5f;

    /// <summary>Seconds that the server may take for something that the player has given up.</summary>
    private const float LATER = 15;

    private readonly List<Action> whenFetched = [];
    private bool isOutdated;

    private static InformationController Records => InformationController.Instance;

    private static bool IsOnline => ConnectionManager.Instance.IsConnected && Records.Initialized;

    /// <summary>
    /// Under the spinner. While the server doesn't answer, the player can only ask again; without a link it waits for the next one.
    /// </summary>
    public void Fetch(Action? then = null)
    {
        if (then is not null)
            whenFetched.Add(then);
        isOutdated = true;
        if (IsOnline)
            ServerCall.Start(this, call => StartRoutine(FetchWhileOutdated(call)));
    }

    /// <summary>Without the spinner, in case that the server was only slow.</summary>
    public void FetchLater() => StartRoutine(Routines.After(LATER, () =>
    {
        if (IsOnline)
            AskForRecord(static _ => { });
    }));

    protected override void Awake()
    {
        base.Awake();
        WhileAlive.Listen(ConnectionManager.Instance.connectionLostEvent, () => isOutdated = true);
        WhileAlive.Listen(ConnectionManager.Instance.connectionReadyEvent, () =>
        {
            if (isOutdated)
                Fetch();
        });
        WhileAlive.Listen(Records.OnInformationInitialized, Forget);
    }

    private static void AskForRecord(Action<bool> done) => UserModule.GetUserInfo((result, userJson) =>
    {
        if (result != UserModuleResult.SUCCESS || !Records.Initialized || !Records.SetUserInfo(userJson))
            done(false);
        else if (Records.UserInfo.userClan.clanId.Value is null)
            done(Records.SetClanInfo(null));
        else
            AskForClan(done);
    });

    private static void AskForClan(Action<bool> done) => ClanService.GetUserClan((result, clanJson, presences) =>
    {
        bool isRead = result == ClanServiceResult.SUCCESS && Records.Initialized && Records.SetClanInfo(clanJson);
        if (isRead)
            Records.AddUserPresences(presences!);
        done(isRead);
    });

    private IEnumerator FetchWhileOutdated(ServerCall call)
    {
        bool? isRead = null;
        while (isOutdated && IsOnline)
        {
            isOutdated = false;
            isRead = null;
            AskForRecord(success => isRead = success);
            yield return Wait.Until(() => isRead is not null);
            if (isRead == true || WebSocketManager.Instance.IsLinkOpen)
                continue;

            isOutdated = true;
            yield return Wait.Seconds(PAUSE);
        }

        call.End();
        if (!IsOnline)
            isOutdated = true;
        else if (isRead == true)
            TellFetched();
        else
            AlertViewController.Instance.Show(LocKey.ERROR_CONNECTION_FAILED, [AlertButton.Retry(() => Fetch(), closeAlert: true)],
                backButtonCloses: false);
    }

    private void TellFetched()
    {
        Action[] told = [.. whenFetched];
        whenFetched.Clear();
        Array.ForEach(told, static tell => tell());
    }

    // Another sign-in has brought records of its own, and whoever waited has gone.
    private void Forget()
    {
        isOutdated = false;
        whenFetched.Clear();
    }
}
