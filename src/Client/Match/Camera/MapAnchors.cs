using System.Diagnostics.CodeAnalysis;

namespace EmberAndOath.Client;

/// <summary>The tags of the map and of the four objects at its corners, from which cameras learn its size.</summary>
internal static class MapAnchors
{
    public const string MAP = "Map";
    public const string TOP_LEFT = "Map Top Left Anchor", BOTTOM_LEFT = "Map Bottom Left Anchor";
    public const string TOP_RIGHT = "Map Top Right Anchor", BOTTOM_RIGHT = "Map Bottom Right Anchor";

    /// <summary>Finds those that are null by their tags.</summary>
    /// <returns>False if one is missing, for example because the map isn't loaded yet.</returns>
    public static bool Find([NotNullWhen(true)] ref SceneObject? map,
        [NotNullWhen(true)] ref SceneObject? topLeft, [NotNullWhen(true)] ref SceneObject? bottomLeft,
        [NotNullWhen(true)] ref SceneObject? topRight, [NotNullWhen(true)] ref SceneObject? bottomRight)
    {
        map ??= Scenes.FindTag(MAP);
        topLeft ??= Scenes.FindTag(TOP_LEFT);
        bottomLeft ??= Scenes.FindTag(BOTTOM_LEFT);
        topRight ??= Scenes.FindTag(TOP_RIGHT);
        bottomRight ??= Scenes.FindTag(BOTTOM_RIGHT);
        return map != null && topLeft != null && bottomLeft != null && topRight != null && bottomRight != null;
    }
}
