/*
 * Shows an object only if the edition's platform is among the flags.
 */
namespace EmberAndOath.Client;

public sealed class EnableInPlatform : EnableWhenCreated
{
    public Platform platforms;

    protected override bool IsEnabled => platforms.HasFlag(Edition.PLATFORM);
}
