namespace EmberAndOath.Client;

/// <summary>Shows an object only in some editions of the game. Decided once, when this wakes.</summary>
public abstract class EnableInEdition : Component
{
    /// <summary>None: its own object.</summary>
    public SceneObject? targetGo;

    protected abstract bool IsEnabled { get; }

    protected override void Awake() => (targetGo ?? SceneObject).Active = IsEnabled;
}

public sealed class EnableInDistribution : EnableInEdition
{
    public DistributionFlag distributions;

    protected override bool IsEnabled => distributions.HasFlag(Edition.DISTRIBUTION);
}

public sealed class EnableInEnvironment : EnableInEdition
{
    public EnvironmentFlag environements;

    protected override bool IsEnabled => environements.HasFlag(Edition.ENVIRONMENT);
}

public sealed class EnableInPlatform : EnableInEdition
{
    public Platform platforms;

    protected override bool IsEnabled => platforms.HasFlag(Edition.PLATFORM);
}
