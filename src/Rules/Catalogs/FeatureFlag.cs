namespace EmberAndOath.Rules;

/// <summary>Whether the server has switched on a feature for an account.</summary>
public enum FeatureFlag
{
    UNSET = 0,
    ENABLED = 1,
    DISABLED = 2,
}
