namespace EmberAndOath.Rules;

/// <summary>Server-side switch.</summary>
public enum FeatureFlag
{
    UNSET = 0,
    ENABLED = 1,
    DISABLED = 2,
}
