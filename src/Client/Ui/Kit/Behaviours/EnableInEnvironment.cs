/*
 * Shows an object only if the edition's environment is among the flags.
 */
namespace EmberAndOath.Client;

public sealed class EnableInEnvironment : EnableWhenCreated
{
    public EnvironmentFlag environements;

    protected override bool IsEnabled => environements.HasFlag(Edition.ENVIRONMENT);
}
