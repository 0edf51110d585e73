namespace EmberAndOath.Client;

/// <summary>The online services that the store's purchases wait for.</summary>
public interface IGamingServices
{
    Task Initialize(string environment);
}

public sealed class LocalGamingServices : IGamingServices
{
    public Task Initialize(string environment) => Task.CompletedTask;
}
