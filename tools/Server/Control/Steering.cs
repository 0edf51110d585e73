namespace EmberAndOath.Server;

/// <summary>How tests steer the server. An "account" is the name of one of the five, a user's id or an alias.</summary>
public sealed class Steering : Area
{
    private Desk Desk => Realm.Desk;

    [Handles("/control/newWorld")]
    private void NewWorld(int seed = 1, long? time = null, bool clockRuns = true) =>
        Desk.Begin(World.Empty(seed, time ?? Clock.RealNow, clockRuns));

    /// <summary>Answers with the cookie of a new session, so that a client can start signed in.</summary>
    [Handles("/control/signIn")]
    private Reply SignIn(string account)
    {
        User user = World.UserNamed(account);
        return Reply.Body(new { userId = user.Id, cookie = Sessions.CookieFor(Realm.Sessions.Open(user)) });
    }

    [Handles("/control/clock")]
    private Reply MoveClock(long? time = null, double advanceSeconds = 0, bool? runs = null)
    {
        if (time != null || advanceSeconds != 0 || runs != null)
        {
            World.clock.Set((time ?? Now) + Time.Seconds(advanceSeconds), runs ?? World.clock.Runs);
            Push.ToEverybody("SERVER_TIME_UPDATED", new { serverTime = Now });
            Realm.CatchUp();
        }

        return Reply.Body(new { time = Now });
    }

    /// <summary>Moves the clock without telling the clients, because their own clocks have moved as far.</summary>
    [Handles("/control/pass")]
    private void LetPass(double seconds)
    {
        World.clock.Set(Now + Time.Seconds(seconds), World.clock.Runs);
        Realm.CatchUp();
    }

    /// <summary>Answers with the user's record, after merging the change into it and pushing it. Lists are replaced whole.</summary>
    [Handles("/control/account")]
    private Reply ChangeAccount(string account, JObject? change = null)
    {
        User user = World.UserNamed(account);
        if (change != null)
        {
            user.info = Merged(user.info, change);
            Push.UserInfo(user);
        }

        return Reply.Body(user.info);
    }

    /// <summary>Fills a reward's chest, and grants the reward or holds it until it is claimed in the menu. Nothing is pushed.</summary>
    [Handles("/control/give")]
    private Reply Give(string account, RewardInfo reward, bool holds = false)
    {
        User user = World.UserNamed(account);
        return Reply.Body(holds ? Rewards.Hold(user, reward) : Rewards.Give(user, reward));
    }

    /// <summary>Changes the configuration for this world; clients learn of it with their next initial data.</summary>
    [Handles("/control/gameData")]
    private void ChangeGameData(JObject change) => Realm.Configuration.Replace(Merged(GameData, change));

    [Handles("/control/rename")]
    private void Rename(string name, string? newer = null) => NewerNames.Set(name, newer);

    [Handles("/control/push")]
    private void PushText(string account, string text) => Push.Text(World.UserNamed(account), text);

    [Handles("/control/cut")]
    private void Cut(string? account = null)
    {
        if (account == null)
            Push.CutAll();
        else
            Push.Cut(World.UserNamed(account));
    }

    [Handles("/control/restart")]
    private void Restart() => Desk.Restart();

    [Handles("/control/keepPlaces")]
    private void KeepPlaces() => Realm.KeepsPlaces = true;

    /// <summary>Makes the account's cookies worthless, and cuts its link.</summary>
    [Handles("/control/expire")]
    private void Expire(string account)
    {
        Realm.Sessions.CloseAll(World.UserNamed(account));
        Cut(account);
    }

    [Handles("/control/fault")]
    private void OrderFault(string request, FaultType fault, Result result = Result.UNKNOWN_ERROR, double seconds = 1) =>
        Desk.Faults.Order(request, new Fault(fault, result, TimeSpan.FromSeconds(seconds)));

    [Handles("/control/mischief")]
    private void StartMischief(int? seed) => Desk.Faults.StartMischief(seed);

    [Handles("/control/journal")]
    private Reply ReadJournal() =>
        Reply.Body(new { requests = Desk.Journal.Requests, problems = Desk.Journal.Problems });

    private static T Merged<T>(T record, JObject change) where T : notnull
    {
        var merged = (JObject)Json.ToToken(record);
        merged.Merge(change, new JsonMergeSettings
        {
            MergeArrayHandling = MergeArrayHandling.Replace, MergeNullValueHandling = MergeNullValueHandling.Merge,
        });
        return Json.FromTokenExactly<T>(merged);
    }
}
