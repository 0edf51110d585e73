namespace EmberAndOath.Art;

/// <summary>Which pictures lie in which atlas, and which atlas in which bundle.</summary>
public static class Atlases
{
    public static IEnumerable<Atlas> All() =>
    [
        new("ui", "ui", 
        [
            .. SymbolPictures.All(), .. TroopPictures.Bases(), .. EmotePictures.All(), .. TreasurePictures.All(), .. InterfacePictures.All(),
            .. MapPictures.Thumbnails(),
        ]),
        new("ui", "flags", FlagPictures.All()),
        new("ui", "achievements", AchievementPictures.All()),
        new("backgrounds", "backgrounds", MapPictures.Backgrounds()),
        new("cards", "cards", CardPictures.All()),
        new("avatars", "avatars", AvatarPictures.All()),
        new("avatars", "avatar_retro", AvatarPictures.Retro()),
        new("avatars", "guides", GuidePictures.All()),
        new("chests", "chests", ChestPictures.All()),
        new("clancolors", "clancolors", ClanShieldPictures.All()),
        new("medals", "medals", MedalPictures.All()),
        new("minigames", "minigames", WheelPictures.All()),
        new("maps", "map_retro", RetroMapPictures.All()),
        new("maps", "map_effects", EffectPictures.All()),
        new("frames", "frames", FramePictures.All()),
        new("skins", "skins", [.. SkinPreviews.All(), .. CountryballPictures.Previews()]),
        new("skins", "skin_countryballs", CountryballPictures.All()),
        .. Skins.All.Select(skin => new Atlas("skins", "skin_" + skin.Name.ToLowerInvariant(), SkinSprites(skin))),
    ];

    private static IEnumerable<Sprite> SkinSprites(Skin skin)
    {
        IEnumerable<Sprite> figures = [.. TroopPictures.Of(skin), .. PlanePictures.Of(skin)];
        return [.. skin.Name == Skins.MOVING ? figures.Hopping() : figures, .. SkinPreviews.MenuBox(skin)];
    }
}
