namespace EmberAndOath.Client;

/// <summary>The online services that must be ready before the store can sell anything.</summary>
public interface IGamingServices
{
    Task Initialize(string environment);
}

public sealed class LocalGamingServices : IGamingServices
{
    public Task Initialize(string environment) => Task.CompletedTask;
}
