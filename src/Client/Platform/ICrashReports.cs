namespace EmberAndOath.Client;

/// <summary>Sets data that is sent with every crash report.</summary>
public interface ICrashReports
{
    void SetUserId(string userId);

    void SetCustomKey(string key, string value);
}

/// <summary>Sends nothing.</summary>
public sealed class NoCrashReports : ICrashReports
{
    public void SetUserId(string userId) { }

    public void SetCustomKey(string key, string value) { }
}
