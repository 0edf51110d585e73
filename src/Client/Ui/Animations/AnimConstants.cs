namespace EmberAndOath.Client;

/// <summary>The names that most animations go by.</summary>
public static class AnimConstants
{
    /// <summary>Shows a view, or selects a tab.</summary>
    public const string OpenKey = "in";

    public const string OpenLowQualityKey = "inLowQuality";

    /// <summary>Hides a view, or returns a tab to rest.</summary>
    public const string CloseKey = "out";

    /// <summary>Asks for a moment's attention.</summary>
    public const string PulseKey = "pulse";

    public const string ResetKey = "reset";

    /// <summary>Something can be claimed.</summary>
    public const string ReadyKey = "ready";
}
