namespace EmberAndOath.Client;

/// <summary>A match that runs on the server, which merges its rounds and keeps its time.</summary>
public abstract class ServerMatch(GameViewController match) : MatchMode(match)
{
    public override bool HasTimer => true;
}
