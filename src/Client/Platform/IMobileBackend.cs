namespace EmberAndOath.Client;

/// <summary>The backend that crash reports, analytics and push messages need.</summary>
public interface IMobileBackend
{
    const string AVAILABLE = "Available";

    /// <summary>Repairs what it can, and answers <see cref="AVAILABLE"/> or the name of what is missing.</summary>
    Task<string> CheckAndFixDependencies();
}

/// <summary>Is always available, because the services that would need a backend work without one here.</summary>
public sealed class LocalBackend : IMobileBackend
{
    public Task<string> CheckAndFixDependencies() => Task.FromResult(IMobileBackend.AVAILABLE);
}
