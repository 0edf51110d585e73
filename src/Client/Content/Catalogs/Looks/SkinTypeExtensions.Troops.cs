namespace EmberAndOath.Client;

// The sprites of skins. A higher troopId stands for more troops.
public static partial class SkinTypeExtensions
{
    private const float FRAME_SECONDS = 0.2f;

    /// <summary>1 for up to 3 troops, 2 for up to 6, 3 for up to 9, and 4 for more.</summary>
    public static int GetTroopsId(int troops) => Math.Clamp((troops + 2) / 3, 1, 4);

    extension(SkinType skin)
    {
        /// <summary>Null for NONE and UNSUPPORTED.</summary>
        public string? GetSpriteAtlas() => skin switch
        {
            SkinType.NONE or SkinType.UNSUPPORTED => null,
            SkinType.COUNTRYBALL => "skin_countryballs",
            _ => "skin_" + skin.ToString().ToLowerInvariant(),
        };

        /// <summary>The skin's troops together, for the shop and for choosing one.</summary>
        public Sprite? GetPreview() => Artwork.Find(ResourcesController.SKIN_ASSETS, ResourcesController.SKIN_PREVIEW_SPRITES, $"{skin}_Preview");

        public Sprite? GetSkinSquaredImage() =>
            Artwork.Find(ResourcesController.SKIN_ASSETS, ResourcesController.SKIN_PREVIEW_SPRITES, $"{skin}_Square");

        public Sprite? GetMenuBoxTroopsImage() => Artwork.Skin(skin, $"{skin}_MainBoxTroops");

        public Sprite? GetMenuBoxTokensImage() => Artwork.Skin(skin, $"{skin}_MainBoxTokens");

        public string GetSpriteName(int troopId) => $"{skin}_Troop_{troopId}";

        /// <summary>A skin that only a newer version knows looks like DEFAULT.</summary>
        public Sprite? GetTroopIcon(int troopId) => skin == SkinType.UNSUPPORTED
            ? SkinType.DEFAULT.GetTroopIcon(troopId)
            : Artwork.Skin(skin, skin.GetSpriteName(troopId));

        /// <summary>The newer skins have no plane of their own, but that of DEFAULT.</summary>
        public bool HasPlaneSprite() => skin < SkinType.TOYS;

        public string GetPlaneSpriteName() => $"{skin.GetPlaneOwner()}_Plane";

        public Sprite? GetPlane() => Artwork.Skin(skin.GetPlaneOwner(), skin.GetPlaneSpriteName());

        public Sprite? GetPlaneShadow() =>
            CATALOG.GetValueOrDefault(skin) is { HasPlaneShadow: true } ? Artwork.Skin(skin, $"{skin}_PlaneShadow") : null;

        public bool IsAnimated() => skin == SkinType.RETRO;

        /// <summary>Null for a skin without animation.</summary>
        public AnimKeyFrame[]? GetPlaneAnimationKeyFrames() => skin.IsAnimated() ? Frames(5) : null;

        /// <summary>Null for a skin without animation.</summary>
        public AnimKeyFrame[]? GetAnimationKeyFrames(int troopId) => !skin.IsAnimated() ? null : Frames(troopId switch
        {
            1 or 2 or 3 => 5,
            4 => 4,
            _ => 1,
        });

        private SkinType GetPlaneOwner() => skin.HasPlaneSprite() ? skin : SkinType.DEFAULT;
    }

    private static AnimKeyFrame[] Frames(int count) =>
        [.. Enumerable.Range(1, count).Select(frame => new AnimKeyFrame { time = FRAME_SECONDS, frameIdx = frame })];
}
