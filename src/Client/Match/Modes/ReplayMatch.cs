namespace EmberAndOath.Client;

/// <summary>A finished match, played again from its record.</summary>
public sealed class ReplayMatch(GameViewController match) : MatchMode(match)
{
    public override bool IsWatched => true;
}
