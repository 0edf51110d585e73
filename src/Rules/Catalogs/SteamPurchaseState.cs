namespace EmberAndOath.Rules;

/// <summary>Progress of a desktop-store purchase.</summary>
public enum SteamPurchaseState
{
    INITIALIZING = 0,
    INITIALIZED = 1,
    APPROVED = 2,
    SUCCEEDED = 3,
}
