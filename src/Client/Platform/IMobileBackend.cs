namespace EmberAndOath.Client;

/// <summary>What crash reports, statistics and messages from afar are built on.</summary>
public interface IMobileBackend
{
    const string AVAILABLE = "Available";

    /// <summary>Repairs what it can, and answers <see cref="AVAILABLE"/> or the name of what is missing.</summary>
    Task<string> CheckAndFixDependencies();
}

/// <summary>Needs nothing, since what builds on it works on this machine alone.</summary>
public sealed class LocalBackend : IMobileBackend
{
    public Task<string> CheckAndFixDependencies() => Task.FromResult(IMobileBackend.AVAILABLE);
}
