using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Fetches the records again when they may be outdated: after a lost connection, during which the game has missed messages of the server,
/// and whenever somebody asks for it. What can't be fetched is tried again, without a word, until it comes.
/// </summary>
public sealed class RecordFetcher : Singleton<RecordFetcher>
{
    /// <summary>Seconds between two attempts. Each pause is twice as long as the one before.</summary>
    private const float SHORTEST_PAUSE = 0.5f, LONGEST_PAUSE = 16;

    /// <summary>Seconds within which the server may still carry out a request whose answer was lost.</summary>
    private const float LATE_ANSWER = 15;

    /// <summary>How often the record is asked for while it keeps changing.</summary>
    private const int MOST_READINGS = 3;

    private Signal whenFetched = new();
    private bool isOutdated, isAsking, isClanOutdated;
    private float pause = SHORTEST_PAUSE, nextAttempt;

    private static InformationController Records => InformationController.Instance;

    /// <summary>
    /// True from a lost connection on, until the player's record has been fetched again or the first attempt has failed. Until then, nothing should
    /// be offered that he may have taken already.
    /// </summary>
    public bool IsBehind => (isOutdated || isAsking) && pause == SHORTEST_PAUSE;

    private static bool IsOnline => ConnectionManager.Instance.IsConnected && Records.Initialized;

    /// <summary>Fetches the records, and calls back when they are here, however long that takes.</summary>
    public void Fetch(Action? then = null)
    {
        if (then is not null)
            whenFetched += then;
        NoteOutdated();
    }

    public void FetchClan() => isClanOutdated = true;

    /// <summary>Fetches the records, and calls back with true when they are here, or with false if that takes longer than some seconds.</summary>
    public void TryToFetch(float patience, Action<bool> then)
    {
        bool isOver = false;
        Fetch(() => End(isFetched: true));
        StartRoutine(Routines.AfterReal(patience, () => End(isFetched: false)));

        void End(bool isFetched)
        {
            if (isOver)
                return;

            isOver = true;
            then(isFetched);
        }
    }

    /// <summary>Fetches the records after some seconds, in case the server was only slow.</summary>
    public void FetchLater(Action then) => StartRoutine(Routines.AfterReal(LATE_ANSWER, () => Fetch(then)));

    protected override void Awake()
    {
        base.Awake();
        WhileAlive.Listen(ConnectionManager.Instance.connectionLostEvent, NoteOutdated);
        WhileAlive.Listen(Records.OnInformationInitialized, NoteNewRecords);
    }

    protected override void Start() => StartRoutine(KeepUpToDate());

    private static void AskForRecord(Action<bool> done, int readings = MOST_READINGS)
    {
        int timesRead = Records.TimesRead;
        UserModule.GetInitialData(PersistentData.GetString(Variables.COUNTRY_CODE, null), VersionUtils.ApplicationVersion,
            Localization.SelectedLanguage, colorType: null, skinType: null, (result, user, gameData, rejoinMatchId, presences) =>
            {
                if (result != UserModuleResult.SUCCESS || !Records.Initialized)
                    done(false);
                else if (Records.TimesRead != timesRead && readings > 1)
                    AskForRecord(done, readings - 1);   // it may be older than what has come since
                else
                    done(Records.Refresh(user!, gameData!, rejoinMatchId, presences!));
            });
    }

    private static void AskForClan(Action<bool> done, int readings = MOST_READINGS)
    {
        UserInfo user = Records.UserInfo;
        int timesRead = Records.TimesRead;
        if (user.userClan.clanId.Value is null)
        {
            done(Records.SetClanInfo(null));
            return;
        }

        ClanService.GetUserClan((result, clanJson, presences) =>
        {
            if (result != ClanServiceResult.SUCCESS || !ReferenceEquals(InformationController.SignedInUser, user))
            {
                done(false);
            }
            else if (Records.TimesRead != timesRead && readings > 1)
            {
                AskForClan(done, readings - 1);   // it may lack what the player has changed since
            }
            else
            {
                Records.AddUserPresences(presences!);
                done(Records.SetClanInfo(clanJson));
            }
        });
    }

    private void NoteOutdated()
    {
        isOutdated = true;
        pause = SHORTEST_PAUSE;
        nextAttempt = 0;
    }

    private IEnumerator KeepUpToDate()
    {
        while (true)
        {
            yield return Wait.Until(() => (isOutdated || isClanOutdated) && IsOnline && GameTime.RealNow >= nextAttempt);
            bool? isRead = null;
            if (isOutdated)
            {
                isOutdated = false;
                isAsking = true;
                AskForRecord(success => isRead = success);
                yield return Wait.Until(() => isRead is not null);
                isAsking = false;
                isOutdated |= isRead == false;
                isClanOutdated = true;
            }

            if (!isOutdated)
            {
                isRead = null;
                isClanOutdated = false;
                AskForClan(success => isRead = success);
                yield return Wait.Until(() => isRead is not null);
                isClanOutdated |= isRead == false;
                TellFetched();   // also without the clan, since few wait for that
            }

            if (isRead == true)
            {
                pause = SHORTEST_PAUSE;
                continue;
            }

            nextAttempt = GameTime.RealNow + pause;
            pause = Math.Min(2 * pause, LONGEST_PAUSE);
        }
    }

    private void TellFetched()
    {
        if (isOutdated)
            return;   // somebody has asked since, whose change may not be in these records

        Signal told = whenFetched;
        whenFetched = new();   // since those who are told may ask again
        told.Invoke();
    }

    // A sign-in has brought new records. Whoever waited for those of the former player must stop waiting.
    private void NoteNewRecords()
    {
        isOutdated = isClanOutdated = false;
        TellFetched();
    }
}
