namespace EmberAndOath.Client;

/// <summary>Somebody who watches a match.</summary>
public sealed class SpectatorInfo
{
    public string alias = "";
    public bool pingAnswered;
}
