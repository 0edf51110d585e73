/*
 * Composes card pictures from a table of pieces. All makes one sprite for each entry and names it
 * after the key. When the sprite is drawn, it goes through the pieces in their listed order, and
 * Piece.Draw places and cuts each one. The colour helpers such as Vellum and Ember come from Piece
 * through the static using.
 */
using SkiaSharp;
using static EmberAndOath.Art.Piece;

namespace EmberAndOath.Art;

/// <summary>
/// One shape for what a card does, with at most two small ones beside it.
/// The background isn't part of the picture: it is a hexagon in the hand, and a plate in the deck.
/// </summary>
public static class CardPictures
{
    private const int SIZE = 384;

    /// <summary>
    /// The order in a list is the order of painting, so the first piece lies at the back: in
    /// AIR_RAID the bombers cover the explosion, while in KILL_THE_GENERAL the crosshair lies over
    /// the head. The numbers are x, y and size as shares of the picture, with y counted downwards.
    /// A with expression sets what the helpers don't take, on a copy; a Turn of -90 is a quarter
    /// turn to the left.
    /// </summary>
    private static readonly Dictionary<string, Piece[]> pictures = new()
    {
        ["AIR_RAID"] = [Ember("explosion-rays", 0.02, 0.27, 0.55), Vellum("bombing-run", 0, -0.1, 0.8)],
        ["NUCLEAR_BOMB"] = [Ember("mushroom-cloud")],
        ["REINFORCEMENTS"] = [Vellum("rally-the-troops", 0, 0, 0.98)],
        ["PARATROOPERS"] = [Ember("parachute", 0.26, -0.2, 0.46), Vellum("parachute", -0.08, 0.06, 0.82)],
        ["ARTILLERY"] = [Ember("explosion-rays", 0.28, -0.27, 0.5), Vellum("field-gun", -0.05, 0.06, 0.95)],
        ["MINEFIELD"] = [Wax("land-mine", 0.2, -0.14, 0.5), Vellum("land-mine", -0.08, 0.1, 0.82)],
        ["SABOTAGE"] = [Wax("dynamite", 0, 0, 0.95)],
        // Green, because the red cross belongs to those who help in real wars.
        ["MEDIC"] = [Vellum("first-aid-kit", 0, 0, 0.92), Verdigris("health-normal", 0, 0.145, 0.4)],
        ["FLAK_TOWER"] = [Vellum("anti-aircraft-gun", 0, 0, 0.98)],
        ["SKELETON_ARMY"] =
        [
            Verdigris("raise-skeleton", -0.25, 0.02, 0.52),
            Verdigris("raise-skeleton", 0.25, 0.02, 0.52) with { Mirrored = true }, Vellum("raise-skeleton", 0, 0.02, 0.88),
        ],
        ["FORCED_ALIANCE"] = [Vellum("shaking-hands")],
        ["COMMS_HACK"] = [Vellum("radio-tower", 0, 0, 0.95), Ember("lightning-frequency", 0.2, 0.2, 0.42)],
        ["BLITZKRIEG"] = [Ember("thunder-struck", -0.2, -0.2, 0.62), Vellum("battle-tank", 0.04, 0.1, 0.88)],
        ["BUNKER"] = [Vellum("military-fort", 0, 0, 0.98)],
        ["ROCKETS"] = [Vellum("missile-launcher", 0, 0, 0.98)],
        ["WAR_PRODUCTION"] = [Ember("gears", 0.2, -0.24, 0.5), Vellum("factory", -0.02, 0.06, 0.9)],
        ["CHEMICAL_WARFARE"] = [Verdigris("poison-gas")],
        ["KILL_THE_GENERAL"] = [Vellum("police-officer-head", 0, 0.04, 0.84), Wax("crosshair")],
        ["BLOCKADE"] = [Vellum("barrier")],
        ["POWERPLANT"] = [Vellum("nuclear-plant", -0.04, 0.04, 0.92), Ember("electric", 0.28, -0.22, 0.46)],
        ["AIR_TRANSPORT"] = [Ember("cargo-crate", 0.06, 0.26, 0.46), Vellum("helicopter", 0, -0.12, 0.96)],
        ["KAMIKAZE"] = [Ember("flame", 0, -0.2, 0.6), Vellum("biplane", 0, 0.1, 0.95)],
        ["INSURGENCE"] = [Ember("celebration-fire", 0, 0.02), Vellum("fist", 0, 0.08, 0.72)],
        ["ATTACK_BONUS"] = [Ember("flame", 0.26, 0.16, 0.5), Vellum("trumpet-flag", -0.04, 0, 0.95)],
        ["DEFENSE_BONUS"] =
        [
            Vellum("pikeman", -0.28, -0.02, 0.78), Vellum("pikeman", 0.28, -0.02, 0.78) with { Mirrored = true }, Brass("shield", 0, 0.14, 0.62),
        ],
        ["STEAL_CARD"] = [Ember("card-joker", 0.24, -0.2, 0.5) with { Turn = 14 }, Vellum("robber", -0.08, 0.06, 0.86)],
        ["TRANSFER_TERRITORY"] = [Vellum("treasure-map", -0.06, -0.04, 0.86), Verdigris("plain-arrow", 0.22, 0.22, 0.5) with { Turn = -90 }],
    };

    [InAtlas("cards", "cards")]
    public static IEnumerable<Sprite> All() => pictures.Select(picture => new Sprite(picture.Key, SIZE, SIZE, canvas =>
    {
        // Pieces are laid out in 345.6 of the 384 pixels, around a middle 4 pixels above the true
        // one. That leaves a full-size piece 15.2 pixels above and 23.2 below, where the ink adds
        // thickness. The bombers of AIR_RAID, with y -0.1 and size 0.8, get their middle at 188 -
        // 34.56 = 153.44 and a square of about 276 pixels.
        foreach (Piece piece in picture.Value)
            piece.Draw(canvas, new SKPoint(SIZE / 2f, SIZE / 2f - 4), SIZE * 0.9f);
    }));
}
