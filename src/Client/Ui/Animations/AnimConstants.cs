namespace EmberAndOath.Client;

/// <summary>The usual names of animations.</summary>
public static class AnimConstants
{
    /// <summary>Shows a view, or selects a tab.</summary>
    public const string OpenKey = "in";

    public const string OpenLowQualityKey = "inLowQuality";

    /// <summary>Hides a view, or returns a tab to rest.</summary>
    public const string CloseKey = "out";

    /// <summary>Draws attention once.</summary>
    public const string PulseKey = "pulse";

    public const string ResetKey = "reset";

    /// <summary>Shows that something can be claimed.</summary>
    public const string ReadyKey = "ready";
}
