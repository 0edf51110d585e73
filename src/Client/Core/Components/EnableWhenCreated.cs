/*
 * Awake in the base class switches the target on or off by IsEnabled, which each subclass answers
 * from its own flags field, so that field must be set before Awake runs and later changes to it
 * have no effect.
 */
namespace EmberAndOath.Client;

/// <summary>Shows an object only here and there. Decided once, when this wakes.</summary>
public abstract class EnableWhenCreated : Component
{
    /// <summary>None: its own object.</summary>
    public SceneObject? targetGo;

    protected abstract bool IsEnabled { get; }

    protected override void Awake() => (targetGo ?? SceneObject).Active = IsEnabled;
}

public sealed class EnableInDistribution : EnableWhenCreated
{
    public DistributionFlag distributions;

    /// <summary>
    /// The field may combine several flags, as HasFlag only asks whether the edition's value is
    /// contained in them.
    /// </summary>
    protected override bool IsEnabled => distributions.HasFlag(Edition.DISTRIBUTION);
}

public sealed class EnableInEnvironment : EnableWhenCreated
{
    public EnvironmentFlag environements;

    protected override bool IsEnabled => environements.HasFlag(Edition.ENVIRONMENT);
}

public sealed class EnableInPlatform : EnableWhenCreated
{
    public Platform platforms;

    protected override bool IsEnabled => platforms.HasFlag(Edition.PLATFORM);
}
