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

    /// <summary>By the country's code, in either case.</summary>
    public static Sprite? Flag(string country) => Find("ui", "flags", country.ToLowerInvariant());

    public static Sprite? Card(CardType card) => Find("cards", "cards", card.ToString());

    public static Sprite? Avatar(AvatarType avatar) => avatar == AvatarType.RETRO
        ? Find("avatars", "avatar_retro", avatar.ToString())
        : Find("avatars", "avatars", avatar.ToString());

    private static Sprite? Find(string bundle, string atlas, string sprite)
    {
        if (!Atlases.IsLoaded(atlas))
            Atlases.Add(Atlas.Load(Resources.PathOf($"Bundles/{bundle}/{atlas}")));
        return Atlases.Find(atlas, sprite);
    }
}
