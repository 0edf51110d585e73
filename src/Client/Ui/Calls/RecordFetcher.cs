using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Fetches the records again when they may be outdated: after a lost answer, and after a lost connection, during which the game may have
/// missed messages of the server.
/// </summary>
public sealed class RecordFetcher : Singleton<RecordFetcher>
{
    /// <summary>Seconds between two attempts, as a lost connection is noticed only after a while.</summary>
    private const float PAUSE = 0.5f;

    /// <summary>Seconds within which the server may still carry out a request whose answer was lost.</summary>
    private const float LATE_ANSWER = 15;

    /// <summary>How often the record is asked for while it keeps changing.</summary>
    private const int MOST_READINGS = 3;

    private readonly List<Action> whenFetched = [];
    private bool isOutdated;
    private Alert? failure;

    private static InformationController Records => InformationController.Instance;

    private static bool IsOnline => ConnectionManager.Instance.IsConnected && Records.Initialized;

    /// <summary>
    /// Shows the spinner and fetches the record, then calls back. If that fails, the player can only retry. Without a connection, it
    /// is done as soon as there is one.
    /// </summary>
    public void Fetch(Action? then = null)
    {
        if (then is not null)
            whenFetched.Add(then);
        isOutdated = true;
        if (IsOnline)
            ServerCall.Start(this, call => StartRoutine(FetchWhileOutdated(call)));
    }

    /// <summary>Fetches the record after some seconds, without the spinner, in case the server was only slow.</summary>
    public void FetchLater() => StartRoutine(Routines.After(LATE_ANSWER, FetchQuietly));

    /// <summary>Fetches the record without the spinner, unless there is no connection: the next one fetches it anyway.</summary>
    public void FetchQuietly()
    {
        if (IsOnline)
            AskForRecord(static _ => { });
    }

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

    private static void AskForRecord(Action<bool> done, int readings = MOST_READINGS)
    {
        int timesRead = Records.TimesRead;
        UserModule.GetInitialData(null, VersionUtils.ApplicationVersion, Localization.SelectedLanguage, null, null,
            (result, user, gameData, rejoinMatchId, presences) =>
            {
                if (result == UserModuleResult.SUCCESS && Records.Initialized && Records.TimesRead != timesRead && readings > 1)
                    AskForRecord(done, readings - 1);   // it may be older than what has come since
                else if (result != UserModuleResult.SUCCESS || !Records.Initialized || !Records.Refresh(user!, gameData!, rejoinMatchId, presences!))
                    done(false);
                else if (Records.UserInfo.userClan.clanId.Value is null)
                    done(Records.SetClanInfo(null));
                else
                    AskForClan(done);
            });
    }

    private static void AskForClan(Action<bool> done) => ClanService.GetUserClan((result, clanJson, presences) =>
    {
        bool isRead = result == ClanServiceResult.SUCCESS && Records.Initialized && Records.SetClanInfo(clanJson);
        if (isRead)
            Records.AddUserPresences(presences!);
        done(isRead);
    });

    private IEnumerator FetchWhileOutdated(ServerCall call)
    {
        AlertViewController.Instance.Close(failure);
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
            failure = AlertViewController.Instance.Show(LocKey.ERROR_CONNECTION_FAILED, [AlertButton.Retry(() => Fetch(), closeAlert: true)],
                backButtonCloses: false);
    }

    private void TellFetched()
    {
        Action[] told = [.. whenFetched];
        whenFetched.Clear();
        Array.ForEach(told, static tell => tell());
    }

    // A new sign-in has brought new records, and the screens that waited no longer exist.
    private void Forget()
    {
        isOutdated = false;
        whenFetched.Clear();
    }
}
