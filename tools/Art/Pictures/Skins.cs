/*
 * Builds the list of skins that SkinPreviews goes through. Nation derives the tones, the ground
 * and the dye of the plane from one colour, while Theme sets just the ground and leaves the rest
 * to the defaults of Skin, which an entry can then change by "with". FromTheSide, Above and Head
 * each make a plane of one bone-coloured piece and differ in its turn, mirroring and size. The
 * skins are made once, when the static fields are set, so a colour that can't be parsed makes the
 * whole class fail at its first use.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Everything that players can dress their troops in. The countryballs are drawn elsewhere.</summary>
public static class Skins
{
    /// <summary>
    /// Has to stand above All: static fields are set from top to bottom, and further down it would
    /// still be null when All takes it in. It has no flag, so its largest figure gets the brass
    /// banner that Skin starts with.
    /// </summary>
    public static readonly Skin Default = new("DEFAULT", "brodie-helmet", "jeep", "great-war-tank", "battle-tank")
    {
        Plane = FromTheSide("airplane"),
        Ground = SKColor.Parse("#6C7A4B"),
    };

    /// <summary>
    /// Each skin needs four shapes, from the weakest to the strongest. TroopPictures reads
    /// Troops[number - 1] for the numbers 1 to 4, so a skin with three would fail only when its
    /// fourth figure is painted. The first shape is also the one on the square preview. The name
    /// begins the names of the sprites, as in UK_Troop_1 and UK_Preview, so no two skins may share
    /// one.
    /// </summary>
    public static readonly Skin[] All =
    [
        Default,
        Nation("GERMANS", "de", "#9AA094", Head("fighter"), "band-helmet", "truck", "anti-aircraft-gun", "tank"),
        Nation("AMERICANS", "us", "#A9B57E", Above("jet-fighter"), "pot-helmet", "jeep", "helicopter", "battle-tank"),
        Nation("ITALIAN", "it", "#C9BE8C", Head("biplane"), "alpine-hat", "scooter", "field-gun", "great-war-tank"),
        Nation("SOVIET", null, "#D09A84", FromTheSide("airplane"), "fur-hat", "missile-launcher", "steam-locomotive", "battle-tank"),
        Nation("UK", "gb", "#C8AE84", Head("fighter"), "brodie-helmet", "field-gun", "great-war-tank", "battleship"),
        Nation("JAPANESE", "jp", "#E4DCC2", Above("jet-fighter"), "pot-helmet", "submarine", "anti-aircraft-gun", "battleship"),
        Nation("ARAB", "arab", "#E2C48A", Above("jet-fighter"), "curvy-knife", "camel", "jeep", "tank"),
        Nation("FRENCH", "fr", "#A9B8D2", Head("biplane"), "crest-helmet", "cycling", "field-gun", "tank"),
        Nation("IRAN", "ir", "#C6B58C", Above("commercial-airplane"), "band-helmet", "truck", "missile-launcher", "apc"),
        Nation("BRAZIL", "br", "#A8CFA0", FromTheSide("airplane"), "toucan", "speed-boat", "helicopter", "apc"),
        Nation("TURKISH", "tr", "#D9A596", Above("jet-fighter"), "fez", "cavalry", "mortar", "tank"),

        Theme("CHRISTMAS", "#C0392B", "santa-hat", "deer", "present", "pine-tree") with
        {
            Banner = Tones.Wax,
            Plane = [new("present", Tones.Wax, -0.24f, 0.08f, 0.5f), new("deer", Tones.Bone, 0.16f, -0.04f, 0.68f) { Mirrored = true }],
        },
        Theme("EASTER", "#C97AA0", "easter-egg", "rabbit", "nest-eggs", "big-egg") with
        {
            Plane = [new("feathered-wing", Tones.Vellum, -0.2f, -0.12f, 0.62f), new("easter-egg", Tones.Ember, 0.1f, 0.06f, 0.62f) { Turn = 70 }],
        },
        Theme("DINOSAURS", "#6E8F3C", "dinosaur-egg", "velociraptor", "triceratops-head", "dinosaur-rex") with
        {
            Plane = [new("pterodactylus", Tones.Bone)], PlaneHasShadow = true, Banner = Tones.Verdigris,
        },
        Theme("HALLOWEEN", "#7A4A9A", "pumpkin-lantern", "ghost", "witch-face", "castle-ruins") with
        {
            Plane = [new("evil-bat", Tones.Bone)], PlaneHasShadow = true, Banner = Tones.Ember,
        },
        Theme("RETRO", "#7C3FA0", "vintage-robot", "tracked-robot", "ufo", "spaceship") with { Plane = [new("helicopter", Tones.Bone)] },
        Theme("VOIDHELM", "#3C3F8F", "warlord-helmet", "missile-mech", "battle-mech", "space-shuttle") with
        {
            Plane = [new("rocket", Tones.Bone, Size: 0.72f) { Turn = -45 }], Banner = Tones.Sky,
        },
        Theme("STEAMPUNK", "#8A5A33", "steampunk-goggles", "mono-wheel-robot", "steam-locomotive", "zeppelin")
            with { Plane = [new("zeppelin", Tones.Brass)] },
        Theme("ROMAN", "#A33A2A", "spartan", "cavalry", "catapult", "elephant") with
        {
            Plane = [new("pegasus", Tones.Vellum, 0.2f, -0.02f, 0.64f), new("chariot", Tones.Bone, -0.24f, 0.08f, 0.56f)],
            PlaneHasShadow = true, Banner = Tones.Wax,
        },
        Theme("MAFIA", "#44444C", "fedora", "pistol-gun", "city-car", "bank") with { Plane = Head("biplane"), Banner = Tones.Silver },
        Theme("PIRATES", "#5A4632", "pirate-skull", "pirate-cannon", "sailboat", "galleon") with
        {
            Plane = [new("feathered-wing", Tones.Vellum, -0.16f, -0.2f, 0.6f), new("caravel", Tones.Bone, 0.04f, 0.1f, 0.78f)],
        },
        Theme("ORCS", "#5D7F36", "orc-head", "battle-axe", "boar", "siege-ram") with
        {
            Plane = [new("wyvern", Tones.Bone)], PlaneHasShadow = true, Banner = Tones.Verdigris,
        },
        Theme("HUMANS", "#5F7FA6", "swordman", "archer", "mounted-knight", "white-tower") with
        {
            Plane = [new("griffin-symbol", Tones.Bone)], PlaneHasShadow = true, Banner = Tones.Sky,
        },
        Theme("ALIENS", "#4FA66B", "alien-stare", "alien-bug", "laser-turret", "ufo") with
        {
            Plane = [new("ufo", Tones.Verdigris)], PlaneHasShadow = true, Banner = Tones.Verdigris,
        },

        Theme("TOYS", "#C79A2E", "plastic-duck", "balloon-dog", "carousel", "sand-castle"),
        Theme("US_ARMY", "#4B5B3A", "kevlar-vest", "apc", "helicopter", "battle-tank"),
        Theme("FRENCH_IMPERIAL_ARMY", "#2F4A8C", "musket", "drum", "cavalry", "cannon") with { Banner = Tones.Sky },
        Theme("SAMURAI", "#7A2434", "samurai-helmet", "bowman", "cavalry", "pagoda") with { Banner = Tones.Wax },
        Theme("MEDIEVAL", "#6F7A85", "visored-helm", "pikeman", "ballista", "siege-tower"),
        Theme("SAVANNA_ANIMALS", "#B58A4A", "hyena-head", "lion", "rhinoceros-horn", "elephant"),
        Theme("EGYPT", "#C79A3A", "pharoah", "anubis", "egyptian-sphinx", "great-pyramid") with { Banner = Tones.Sky },
        Theme("DUSTRAGE", "#9A5A2E", "gas-mask", "race-car", "truck", "great-war-tank") with { Banner = Tones.Wax },
        Theme("SWAT", "#2F3A45", "riot-shield", "police-car", "helicopter", "apc") with { Banner = Tones.Silver },
        Theme("AZTECS", "#1F7A6B", "tribal-mask", "two-feathers", "aztec-calendar-sun", "mayan-pyramid") with { Banner = Tones.Verdigris },
        Theme("WINTER", "#6FB2D6", "snowman", "skier", "mammoth", "ice-golem") with { Banner = Tones.Sky },
    ];

    /// <summary>The only skin that moves has its pictures five times, once for each step of a little hop.</summary>
    public const string MOVING = "RETRO";

    /// <summary>
    /// A null flag, as for SOVIET, makes TroopPictures hang a banner behind the largest figure
    /// instead, which is where the wax set here comes in.
    /// </summary>
    private static Skin Nation(string name, string? flag, string colour, Piece[] plane, params string[] troops)
    {
        SKColor cloth = SKColor.Parse(colour);
        // Shared by the figures and the plane, so that they match. The pieces of the plane arrive
        // in bone; each is copied with these tones and keeps its size, turn and mirroring. The jet
        // of AMERICANS thus stays at 0.84 and 45 degrees and changes in colour alone.
        Tones tones = Tones.Bone.Dyed(cloth);
        return new Skin(name, troops)
        {
            Flag = flag,
            Tones = tones,
            Banner = Tones.Wax,
            Ground = cloth.Towards(Tones.Ink, 0.35f),
            Plane = [.. plane.Select(piece => piece with { Tones = tones })],
        };
    }

    /// <summary>
    /// The ground is used as written, while Nation moves its colour towards ink. Flag and Plane
    /// stay null, and Banner stays brass, until an entry says otherwise: WINTER changes just the
    /// banner and so keeps a null plane, RETRO changes just the plane.
    /// </summary>
    private static Skin Theme(string name, string ground, params string[] troops) =>
        new(name, troops) { Ground = SKColor.Parse(ground) };

    // Every plane flies to the right, whichever way its shape was drawn.
    private static Piece[] FromTheSide(string icon) => [new(icon, Tones.Bone) { Mirrored = true }];
    // Drawn on the diagonal, which is longer than the picture is wide.
    private static Piece[] Above(string icon) => [new(icon, Tones.Bone, Size: 0.84f) { Turn = 45 }];
    /// <summary>
    /// For shapes that need neither turning nor mirroring. The bone lasts only where the piece
    /// doesn't pass through Nation: the biplane of MAFIA keeps it, that of ITALIAN is dyed.
    /// </summary>
    private static Piece[] Head(string icon) => [new(icon, Tones.Bone)];
}
