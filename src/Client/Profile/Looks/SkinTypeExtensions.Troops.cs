namespace EmberAndOath.Client;

/// <summary>The troop and plane pictures of a skin. A troop picture's number grows with the troops it stands for.</summary>
public static partial class SkinTypeExtensions
{
    private const float FRAME_SECONDS = 0.2f;

    /// <summary>None for what isn't a skin.</summary>
    public static string? GetSpriteAtlas(this SkinType skin) => skin switch
    {
        SkinType.NONE or SkinType.UNSUPPORTED => null,
        SkinType.COUNTRYBALL => "skin_countryballs",
        _ => "skin_" + skin.ToString().ToLowerInvariant(),
    };

    /// <summary>1 for up to 3 troops, 2 to 6, 3 to 9, and 4 for more.</summary>
    public static int GetTroopsId(int troops) => Math.Clamp((troops + 2) / 3, 1, 4);

    public static string GetSpriteName(this SkinType skin, int troopId) => $"{skin}_Troop_{troopId}";

    public static Sprite? GetTroopIcon(this SkinType skin, int troopId) => Artwork.Skin(skin, skin.GetSpriteName(troopId));

    /// <summary>The newer skins fly the usual plane.</summary>
    public static bool HasPlaneSprite(this SkinType skin) => skin < SkinType.TOYS;

    public static string GetPlaneSpriteName(this SkinType skin) => $"{skin.GetPlaneOwner()}_Plane";

    public static Sprite? GetPlane(this SkinType skin) => Artwork.Skin(skin.GetPlaneOwner(), skin.GetPlaneSpriteName());

    public static Sprite? GetPlaneShadow(this SkinType skin) =>
        skin is SkinType.DINOSAURS or SkinType.HALLOWEEN or SkinType.ROMAN or SkinType.ORCS or SkinType.HUMANS or SkinType.ALIENS
            ? Artwork.Skin(skin, $"{skin}_PlaneShadow")
            : null;

    public static bool IsAnimated(this SkinType skin) => skin == SkinType.RETRO;

    /// <summary>None for a skin that stands still.</summary>
    public static AnimKeyFrame[]? GetPlaneAnimationKeyFrames(this SkinType skin) => skin.IsAnimated() ? Frames(5) : null;

    /// <inheritdoc cref="GetPlaneAnimationKeyFrames"/>
    public static AnimKeyFrame[]? GetAnimationKeyFrames(this SkinType skin, int troopId) => !skin.IsAnimated() ? null : Frames(troopId switch
    {
        1 or 2 or 3 => 5,
        4 => 4,
        _ => 1,
    });

    private static SkinType GetPlaneOwner(this SkinType skin) => skin.HasPlaneSprite() ? skin : SkinType.DEFAULT;

    private static AnimKeyFrame[] Frames(int count) =>
        [.. Enumerable.Range(1, count).Select(frame => new AnimKeyFrame { time = FRAME_SECONDS, frameIdx = frame })];
}
