namespace EmberAndOath.Client;

/// <summary>The medal of a league.</summary>
public sealed class Medal : Image
{
    private int? league;

    public Medal()
    {
        Touchable = false;
        KeepsAspect = true;
        Width = Height = 150;
        League = null;
    }

    /// <summary>From 0 to 11. Null for a player without a league.</summary>
    public int? League
    {
        get => league;
        set
        {
            league = value;
            Sprite = Artwork.Medal(value);
        }
    }
}
