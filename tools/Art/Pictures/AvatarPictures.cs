using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Heads and emblems in bone. The player's colour and the frame are drawn around them by the game.</summary>
public static class AvatarPictures
{
    private const int SIZE = 256;

    // Moving avatars have an atlas of their own.
    private const string RETRO = "RETRO";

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
        ["BULL"] = "bull",
        ["CROWN"] = "imperial-crown",
        ["ROMAN_SWORD"] = "gladius",
        ["ARABIC_SWORD"] = "crescent-blade",
        ["BULLDOG"] = "sniffing-dog",
        ["EAGLE"] = "eagle-head",
        ["BEAR"] = "bear-head",
        ["ONI"] = "oni",
        ["SCORPION"] = "scorpion",
        ["VIKING_HELMET"] = "viking-helmet",
        ["ROOSTER"] = "rooster",
        ["FLOWER"] = "lotus-flower",
        ["AK47"] = "ak47",
        ["CHEERS"] = "beer-stein",
        ["ZOMBIE"] = "shambling-zombie",
        ["SNAKE"] = "snake",
        ["SOCCER_BALL"] = "soccer-ball",
        ["TEN"] = "laurels",
        ["EASTER"] = "rabbit-head",
        ["CRESCENT_MOON"] = "moon",
        ["DINO_EYE"] = "triceratops-head",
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
        ["US_ARMY"] = "brodie-helmet",
        ["FRENCH_IMPERIAL_ARMY"] = "cavalry",
        ["SAMURAI"] = "samurai-helmet",
        ["MEDIEVAL"] = "visored-helm",
        ["SAVANNA_ANIMALS"] = "elephant-head",
        ["EGYPT"] = "pharoah",
        ["DUSTRAGE"] = "gas-mask",
        ["SWAT"] = "riot-shield",
        ["AZTECS"] = "tribal-mask",
        ["WINTER"] = "snowman",
    };

    public static IEnumerable<Sprite> All() => icons.Keys.Where(name => name != RETRO).Select(Head);

    public static IEnumerable<Sprite> Retro() => [Head(RETRO)];

    private static Sprite Head(string name) => new(name, SIZE, SIZE, canvas =>
    {
        using SKPath head = IconSets.Shape(icons[name]).Fitted(SKRect.Create(14, 12, SIZE - 28, SIZE - 32));
        canvas.Cut(head, Tones.Vellum, SIZE);
    });
}
