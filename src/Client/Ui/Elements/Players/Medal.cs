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

    /// <summary>From 0 to 11; none for who hasn't played for one yet.</summary>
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
