using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>What all territories of a map share: their materials, the cloth of the fog, and the layers that cameras choose from.</summary>
public sealed class GameAssetHelper
{
    /// <summary>Shown in a match, but not while the map informs about continents or missions.</summary>
    public readonly int normalViewLayer = 8;
    public readonly int infoViewLayer = 9;
    public readonly int missionLayer = 11;

    /// <summary>What a camera shows of a match, and while the map informs.</summary>
    public readonly uint normalLayerMask = ~(1u << 9), mapInfoLayerMask = ~(1u << 8);

    /// <summary>The tags and seals of a mission are left out behind a dialog that shows them on a map of its own.</summary>
    public readonly uint behindMissionLayerMask = ~(1u << 8 | 1u << 11);

    public readonly Material territoryMaterialTemplate = new(Looks.TERRITORY);
    public readonly Material conqueredTerritoryMaterialTemplate = new(Looks.CONQUEST);
    public readonly Material hackedTerritoryMaterialTemplate = new(Looks.HACKED);
    public readonly Material mapInfoMaterialTemplate = new(Looks.PLAIN);

    /// <summary>For pictures lying on the map.</summary>
    public readonly Material overlayMaterialTemplate = new(Looks.PICTURE);

    public readonly SKImage fogTexture = LandCloth.Fog();

    /// <summary>Land that a mission has nothing to do with.</summary>
    public readonly SKImage greyTexture = Plain(Palette.Rgb(0xB4B8B6));

    public static GameAssetHelper Instance { get; } = new();

    private static SKImage Plain(SKColor color)
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(4, 4));
        surface.Canvas.Clear(color);
        return surface.Snapshot();
    }
}
