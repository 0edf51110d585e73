/*
 * Shows an object only if the edition's distribution is among the flags.
 */
namespace EmberAndOath.Client;

public sealed class EnableInDistribution : EnableWhenCreated
{
    public DistributionFlag distributions;

    protected override bool IsEnabled => distributions.HasFlag(Edition.DISTRIBUTION);
}
