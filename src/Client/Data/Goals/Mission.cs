namespace EmberAndOath.Client;

public sealed class Mission
{
    public MissionType type;

    // What it pays
    public int xp, tokens;
}
