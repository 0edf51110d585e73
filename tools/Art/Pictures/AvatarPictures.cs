/*
 * Turns a table of avatar names and icon names into sprites of 256 pixels. All and Retro choose
 * the names, and Head looks up the icon, fits it into the square and cuts it in Vellum tones. The
 * countryball has no icon and gets its own drawing from CountryballPictures.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Heads and emblems in bone. The player's colour and the frame are drawn around them by the game.</summary>
public static class AvatarPictures
{
    private const int SIZE = 256;

    // Moving avatars have an atlas of their own.
    private const string RETRO = "RETRO";
    private const string COUNTRYBALL = "COUNTRYBALL";

    /// <summary>
    /// The key becomes the name of the sprite, the value is the icon that IconSets looks up. RETRO
    /// needs its entry here although All skips it, because Retro reads the same table.
    /// </summary>
    private static readonly Dictionary<string, string> icons = new()
    {
        ["AVATAR_0"] = "viking-head",
        ["AVATAR_1"] = "woman-elf-face",
        ["AVATAR_2"] = "plane-pilot",
        ["AVATAR_3"] = "police-officer-head",
        ["AVATAR_4"] = "monk-face",
        ["AVATAR_5"] = "wizard-face",
        ["AVATAR_6"] = "nun-face",
        ["AVATAR_7"] = "dwarf-face",
        ["AVATAR_8"] = "cyborg-face",
        ["CHRISTMAS"] = "santa-hat",
        ["SPARTAN_HELMET"] = "spartan-helmet",
        ["BULL"] = "bull-head",
        ["CROWN"] = "imperial-crown",
        ["ROMAN_SWORD"] = "gladius",
        ["ARABIC_SWORD"] = "scimitar",
        ["BULLDOG"] = "basset-hound-head",
        ["EAGLE"] = "eagle-head",
        ["BEAR"] = "bear-head",
        ["ONI"] = "oni",
        ["SCORPION"] = "scorpion",
        ["VIKING_HELMET"] = "viking-helmet",
        ["ROOSTER"] = "rooster",
        ["FLOWER"] = "lotus",
        ["AK47"] = "ak47",
        ["CHEERS"] = "beer-stein",
        ["ZOMBIE"] = "raise-zombie",
        ["SNAKE"] = "snake",
        ["SOCCER_BALL"] = "soccer-ball",
        ["TEN"] = "t-shirt",
        ["EASTER"] = "rabbit-head",
        ["CRESCENT_MOON"] = "moon",
        ["DINO_EYE"] = "beast-eye",
        ["PIRATE"] = "pirate-captain",
        ["ATHENA"] = "owl",
        ["RETRO"] = "vintage-robot",
        ["VENICE_LION"] = "lion",
        ["VOIDHELM"] = "warlord-helmet",
        ["STEAMPUNK"] = "steampunk-goggles",
        ["ROMAN"] = "centurion-helmet",
        ["MAFIA"] = "spy",
        ["KRAKEN"] = "giant-squid",
        ["ORC"] = "orc-head",
        ["WOLF"] = "wolf-head",
        ["ALIEN"] = "alien-stare",
        ["TOY"] = "plastic-duck",
        ["US_ARMY"] = "pot-helmet",
        ["FRENCH_IMPERIAL_ARMY"] = "cavalry",
        ["SAMURAI"] = "samurai-helmet",
        ["MEDIEVAL"] = "visored-helm",
        ["SAVANNA_ANIMALS"] = "elephant-head",
        ["EGYPT"] = "pharoah",
        ["DUSTRAGE"] = "gas-mask",
        ["SWAT"] = "balaclava",
        ["AZTECS"] = "tribal-mask",
        ["WINTER"] = "winter-hat",
    };

    [InAtlas("avatars", "avatars")]
    public static IEnumerable<Sprite> All() =>
        icons.Keys.Where(name => name != RETRO).Select(Head).Append(new Sprite(COUNTRYBALL, SIZE, SIZE, DrawBall));

    [InAtlas("avatars", "avatar_retro")]
    public static IEnumerable<Sprite> Retro() => [Head(RETRO)];

    /// <summary>
    /// The lookup waits until the sprite is drawn, so a name without an entry fails only then.
    /// </summary>
    private static Sprite Head(string name) => new(name, SIZE, SIZE, canvas =>
    {
        // Only the fitted copy is disposed below, not the path from IconSets. The margins are 14
        // at the sides, 12 above and 20 below, where the thickness of the woodcut needs more room.
        SKPath shape = IconSets.Shape(icons[name]);
        using SKPath head = (name == "BEAR" ? shape.WithShaggyNeck() : shape).Fitted(SKRect.Create(14, 12, SIZE - 28, SIZE - 32));
        canvas.Cut(head, Tones.Vellum, SIZE);
        // The number goes onto the shirt after the cut, or the body would cover it. Its box runs
        // from x 86 to 170, so its middle is that of the sprite, 128.
        if (name == "TEN")
            canvas.CutText("10", SKRect.Create(86, 92, 84, 66), Tones.Wax, SIZE * 0.6f);
    });

    private static void DrawBall(SKCanvas canvas)
    {
        // Enlarges by 4/3, so that 192 units of the ball's drawing fill the 256 pixels.
        canvas.Scale(SIZE / 192f);
        CountryballPictures.DrawBall(canvas, "un");
    }
}
