namespace EmberAndOath.Client;

/// <summary>
/// The pictures that elements show, by name. A bundle that nobody has loaded yet is loaded now, so that an element works
/// in any screen, preview or test.
/// </summary>
public static class Artwork
{
    /// <summary>White, to be tinted: "Settings", "Close", "Energy".</summary>
    public static Sprite? Symbol(string? name) => name is null ? null : Find("ui", "ui", "Symbol_" + name);

    /// <summary>In its own colours: "softcurrency", "trophy".</summary>
    public static Sprite? Picture(string name) => Find("ui", "ui", name);

    /// <summary>Who explains the game: "Captain", "General", "PointingHand".</summary>
    public static Sprite? Guide(string name) => Find("avatars", "guides", name);

    /// <summary>By the country's code, in either case.</summary>
    public static Sprite? Flag(string country) => Find("ui", "flags", country.ToLowerInvariant());

    public static Sprite? Card(CardType card) => Find("cards", "cards", card.ToString());

    public static Sprite? Avatar(AvatarType avatar) => avatar == AvatarType.RETRO
        ? Find("avatars", "avatar_retro", avatar.ToString())
        : Find("avatars", "avatars", avatar.ToString());

    /// <summary>A frame stands around the hexagon that fills 228 of its 320 units of height.</summary>
    public static Sprite? Frame(FrameType frame) => Find("frames", "frames", frame.ToString());

    /// <summary>For a league from 0 to 11, or for matches that don't count.</summary>
    public static Sprite? Medal(int? league) => Find("medals", "medals", league is null ? "Medal_Training" : $"Medal_{league}");

    public static Sprite? Background(string name) => Find("backgrounds", "backgrounds", name);

    private static Sprite? Find(string bundle, string atlas, string sprite)
    {
        string file = $"Bundles/{bundle}/{atlas}";
        if (!Atlases.IsLoaded(atlas) && Resources.Exists(file + ".json"))
            Atlases.Add(Atlas.Load(Resources.PathOf(file)));
        return Atlases.Find(atlas, sprite);
    }
}
