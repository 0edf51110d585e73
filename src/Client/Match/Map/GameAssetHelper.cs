using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Materials, textures and layers that all territories of a map share.</summary>
public sealed class GameAssetHelper
{
    /// <summary>Hidden while the map shows continents or an objective.</summary>
    public readonly int normalViewLayer = 8;

    /// <summary>Only visible while the map shows continents or an objective.</summary>
    public readonly int infoViewLayer = 9;

    /// <summary>For what hangs before the match's own camera. A picture of the map, which another camera takes, doesn't show it.</summary>
    public readonly int beforeCameraLayer = 10;

    public readonly int missionLayer = 11;

    /// <summary>The layers that a camera draws in the normal mode of the map, and while it shows continents or an objective.</summary>
    public readonly uint normalLayerMask = ~(1u << 9), mapInfoLayerMask = ~(1u << 8);

    /// <summary>For the map behind the objective's dialog, which shows the <see cref="missionLayer"/> on a small map of its own.</summary>
    public readonly uint behindMissionLayerMask = ~(1u << 8 | 1u << 11);

    /// <summary>For the small map in the objective's dialog.</summary>
    public readonly uint missionLayerMask = ~(1u << 8 | 1u << 10);

    public readonly Material territoryMaterialTemplate = new(Looks.TERRITORY);
    public readonly Material conqueredTerritoryMaterialTemplate = new(Looks.CONQUEST);
    public readonly Material hackedTerritoryMaterialTemplate = new(Looks.HACKED);
    public readonly Material mapInfoMaterialTemplate = new(Looks.PLAIN);

    /// <summary>For the pictures of custom maps.</summary>
    public readonly Material overlayMaterialTemplate = new(Looks.PICTURE);

    public readonly SKImage fogTexture = LandCloth.Fog();

    /// <summary>For land that has nothing to do with the objective that is shown.</summary>
    public readonly SKImage greyTexture = Plain(Palette.Rgb(0xB4B8B6));

    public static GameAssetHelper Instance { get; } = new();

    private static SKImage Plain(SKColor color)
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(4, 4));
        surface.Canvas.Clear(color);
        return surface.Snapshot();
    }
}
