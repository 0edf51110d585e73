namespace EmberAndOath.Client;

/// <summary>Somebody else's match, while it is played.</summary>
public sealed class LiveMatch(GameViewController match) : ServerMatch(match)
{
    public override bool IsWatched => true;
}
