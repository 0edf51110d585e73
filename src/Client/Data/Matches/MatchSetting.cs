namespace EmberAndOath.Client;

/// <summary>A set of rules with the name by which queues and events refer to it.</summary>
public sealed class MatchSetting
{
    public string name = "";
    public GameSettings gameSettings = new();
}
