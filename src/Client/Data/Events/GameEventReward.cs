namespace EmberAndOath.Client;

/// <summary>The reward for a place in an event, or for a number of collected points.</summary>
public sealed class GameEventReward : Prize
{
    public int position;
    public int points;
    public int trophies;

    public List<Sprite?> GetSprites() => [.. GetParts(trophies).Select(part => part.Picture())];

    public string GetDescription() => string.Join(" + ", GetParts(trophies).Select(part => part.Words));
}
