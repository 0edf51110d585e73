namespace EmberAndOath.Client;

/// <summary>One advertisement. All but a banner are loaded, shown once and disposed of.</summary>
public interface IAd : IDisposable
{
    void Load();

    void Show();

    /// <summary>For banners.</summary>
    void Hide();
}

/// <summary>What the ad network reports about an advertisement.</summary>
public abstract record AdEvent
{
    /// <param name="Ecpm">Dollars for a thousand impressions, if the network reports that.</param>
    public sealed record Loaded(float? Ecpm) : AdEvent;

    public sealed record FailedToLoad(string Message) : AdEvent;

    public sealed record Showed : AdEvent;

    public sealed record FailedToShow(string Message) : AdEvent;

    /// <summary>May come a moment after <see cref="Dismissed"/>.</summary>
    public sealed record EarnedReward : AdEvent;

    public sealed record Dismissed : AdEvent;

    public sealed record Impression(double Dollars, string Network) : AdEvent;
}
