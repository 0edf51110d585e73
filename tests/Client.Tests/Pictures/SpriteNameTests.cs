/*
 * Compares the picture names that the code can ask for with the atlases on disk, and looks at the
 * pictures themselves. Names come from patterns, which Numbered and Each expand, or from the
 * catalog methods of the enums, which Check calls for each value that Values yields. FindFaults
 * reads pixels to find blank or clipped pictures. Failures list the names or values concerned,
 * since the assertions expect an empty sequence.
 */
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

/// <summary>The game asks for pictures by names that it builds from its catalogs. A missing one leaves a hole on a screen.</summary>
public class SpriteNameTests : ClientTest
{
    /// <summary>
    /// One row is one test case. The same atlas may stand in several rows, because TheoryData is a
    /// list and not a dictionary.
    /// </summary>
    public static TheoryData<string, string[]> NamesByAtlas => new()
    {
        { "clancolors/clancolors", Numbered("Clan_Color_{0}", 1, 25) },
        { "minigames/minigames", [.. Numbered("luckywheel_pie_{0}", 1, 8), "luckywheel_lighton", "luckywheel_lightoff"] },
        { "skins/skin_retro", [.. Numbered("RETRO_Plane_{0}", 1, 5), .. Numbered("RETRO_Troop_3_{0}", 1, 5), .. Numbered("RETRO_Troop_4_{0}", 1, 4)] },
        { "ui/ui", Each(["On", "Off"], "Deck_Selector_{0}", "Deck_Selector_Vertical_{0}") },
        { "ui/ui", Each(["AirRaid", "Battle", "Calendar", "Chest", "League2", "Reinforcements", "Target", "Trophy", "Wheel"], "Tasks_{0}") },
        { "ui/ui", Each(Enum.GetNames<NationEventIconType>(), "NationEventIcon_{0}") },
        { "ui/ui", ["Action_Attack", "Action_Card", "Action_Deploy", "Attack_Button", "Troops_Button", "Loading_Error", "Icon_Ticket", "Diamond_Icon"] },
        // Icons within texts.
        { "ui/ui", ["card", "clock", "eye", "hardcurrency", "key", "lock", "softcurrency", "ticket", "token", "trophy", "users", "video"] },
    };

    [Theory]
    [MemberData(nameof(NamesByAtlas))]
    public void Every_picture_that_can_be_asked_for_is_there(string atlas, string[] names) =>
        Assert.Empty(names.Except(NamesIn(atlas)));

    [Fact]
    public void Every_picture_that_a_catalog_promises_is_there()
    {
        Check(Values<AvatarType>(), avatar => avatar.GetIcon());
        Check(Values<FrameType>(), frame => frame.GetSprite());
        Check(Values<Country>(), country => country.GetSprite());
        Check(Values<ColorType>(), color => color.GetSprite());
        Check(Values<EmoteType>().Where(emote => emote.IsIcon()), emote => emote.GetSprite());
        Check(Values<CardType>(), card => card.GetSprite());
        Check(Enum.GetValues<CardRarity>(), rarity => rarity.GetFrameSprite(), rarity => rarity.GetRoundedFrameSprite());
        Check(Values<MapType>(), map => map.GetSprite());
        Check(Enum.GetValues<CoinPackType>(), pack => pack.GetIcon());
        // Products with another name are left out, so they may lack a picture.
        Check(Values<StoreProductType>().Where(product => product.GetName() == LocKey.DIAMOND_PACK), product => product.GetSprite());
        Check(Values<ChestType>().Where(chest => chest.GetNameKey() != LocKey.ERROR),
            chest => chest.GetSpriteFront(), chest => chest.GetSpriteLidOpen(), chest => chest.GetSpriteLidClosed(), chest => chest.GetSpriteClosed());
        Check(Values<GameEventType>(), gameEvent => gameEvent.GetCupSprite());
        Check(Values<AwardType>(), award => award.GetSprite());
        Check(Values<AchievementType>(), achievement => achievement.GetSprite());
        Check(Values<PresenceState>(), presence => presence.GetSprite());
        Check([ClanRole.ELDER, ClanRole.ADMIN], role => role.GetSprite());
        // Leagues -1 to 11, as 13 is the count. The value below zero has to give an icon too.
        Check(Enumerable.Range(-1, 13), LeagueUtils.GetLeagueIcon);
    }

    [Fact]
    public void Every_skin_is_complete()
    {
        Check(Values<SkinType>(), skin => skin.GetPreview(), skin => skin.GetSkinSquaredImage(), skin => skin.GetMenuBoxTroopsImage(),
            skin => skin.GetMenuBoxTokensImage(), skin => skin.GetPlane());
        // Makes one picture function for each strength from 1 to 4, so a skin fails if a single
        // one of its troop icons is missing.
        Check(Values<SkinType>(), [.. Enumerable.Range(1, 4).Select(strength => (Func<SkinType, Sprite?>)(skin => skin.GetTroopIcon(strength)))]);
        // Values leaves UNSUPPORTED out, so its fallback to the default skin is checked here.
        Assert.Same(SkinType.DEFAULT.GetTroopIcon(3), SkinType.UNSUPPORTED.GetTroopIcon(3));
        // A plane shadow is optional. The number must be changed along with the skins that have
        // one.
        Assert.Equal(6, Values<SkinType>().Count(skin => skin.GetPlaneShadow() is not null));
        Check(CountryballVariants.variants.Concat(["KNIFE", "GUN", "AK47", "BAZOOKA"]), name => Artwork.Skin(SkinType.COUNTRYBALL, name));
    }

    [Fact]
    public void No_picture_is_blank_or_cut_off()
    {
        // Gives names such as "ui/ui", the form that Open expects.
        IEnumerable<string> atlases = ResourcesController.BASE_ASSET_BUNDLES.Concat(ResourcesController.ASSET_BUNDLES)
            .SelectMany(bundle => ShippedAssets.Open(bundle)!.AtlasNames.Select(atlas => $"{bundle}/{atlas}"));
        // Atlases can be examined in parallel because FindFaults opens its own for each name.
        Assert.Empty(atlases.AsParallel().SelectMany(FindFaults));
    }

    [Fact]
    public void No_picture_of_an_area_hides_behind_another_of_the_same_name() =>
        Assert.Distinct(ResourcesController.FurtherUiSprites.Append(ResourcesController.UI_SPRITES).SelectMany(atlas => NamesIn($"ui/{atlas}")));

    [Fact]
    public void In_the_game_no_frame_waits_for_an_atlas_that_its_scene_did_not_load()
    {
        // Asked for while loading on demand is still possible, so this atlas is there when it is
        // switched off below. The guide's atlas was not loaded before, so its picture is null
        // afterwards.
        Assert.NotNull(Artwork.Picture("Symbol_Settings"));

        ResourcesController.LoadsOnDemand = false;
        Assert.NotNull(Artwork.Symbol("Settings"));
        Assert.Null(Artwork.Guide("Captain"));
    }

    /// <summary>
    /// Yields a message for each fault, so one picture can appear more than once. The atlas stays
    /// open until the caller has read them all.
    /// </summary>
    private static IEnumerable<string> FindFaults(string atlas)
    {
        using Atlas pictures = Open(atlas);
        foreach (string name in pictures.SpriteNames)
        {
            Sprite sprite = pictures.Find(name)!;
            using SKBitmap picture = SKBitmap.FromImage(sprite.Image);
            SKRectI place = picture.Info.Rect;
            // The bitmap's rectangle starts at 0, 0, so the source must start there as well as
            // have the same size.
            if (place != sprite.Source)
                yield return $"{atlas}: {name} hasn't the size that the index gives";
            // Looks at every fourth pixel both ways and wants 12 that aren't fully transparent. A
            // picture of 16 by 16 gives 16 samples, but one of 12 by 12 gives only 9 and would be
            // reported even if it were full.
            if (CountDrawn(picture, place, step: 4, alpha: 1) < 12)
                yield return $"{atlas}: {name} is blank";

            // Four strips, one pixel thick. Right and Bottom are exclusive, so in a picture 100
            // wide the right strip is column 99.
            SKRectI[] edges =
            [
                place with { Right = place.Left + 1 }, place with { Left = place.Right - 1 },
                place with { Bottom = place.Top + 1 }, place with { Top = place.Bottom - 1 },
            ];
            // Faint pixels of a soft outline are below 150 and don't count, and two stronger ones
            // are tolerated. A new picture that is meant to touch its border belongs in
            // ReachesItsEdge.
            if (!ReachesItsEdge(name) && edges.Any(edge => CountDrawn(picture, edge, step: 1, alpha: 150) > 2))
                yield return $"{atlas}: {name} is cut off";
        }
    }

    // Pictures that fill their whole area, stand on the edge of the screen, or lie side by side.
    private static bool ReachesItsEdge(string name) =>
        name is "Chart" or "CUSTOM" or "Captain" or "General" || name.StartsWith("luckywheel_pie_") || name.StartsWith("Lesson_");

    /// <summary>
    /// Counts the pixels at or above the given alpha, from the top left corner in steps, without
    /// the right and bottom borders.
    /// </summary>
    private static int CountDrawn(SKBitmap picture, SKRectI area, int step, int alpha)
    {
        int drawn = 0;
        for (int y = area.Top; y < area.Bottom; y += step)
        {
            for (int x = area.Left; x < area.Right; x += step)
                drawn += picture.GetPixel(x, y).Alpha >= alpha ? 1 : 0;
        }
        return drawn;
    }

    private static Atlas Open(string atlas) => new(atlas, File.OpenRead(Resources.PathOf($"Bundles/{atlas}.zip")));

    /// <summary>
    /// Callers read the names after the atlas is disposed, so SpriteNames has to remain usable
    /// then.
    /// </summary>
    private static IEnumerable<string> NamesIn(string atlas)
    {
        using Atlas pictures = Open(atlas);
        return pictures.SpriteNames;
    }

    /// <summary>
    /// A value fails as soon as one of its pictures is null. The failure shows the value but not
    /// which picture was missing.
    /// </summary>
    private static void Check<T>(IEnumerable<T> values, params Func<T, Sprite?>[] pictures) =>
        Assert.Equal([], values.Where(value => pictures.Any(picture => picture(value) is null)));

    /// <summary>
    /// Leaves out the placeholders by their names, since their numbers can differ between enums.
    /// </summary>
    private static IEnumerable<T> Values<T>() where T : struct, Enum =>
        Enum.GetValues<T>().Where(value => value.ToString() is not ("NONE" or "UNSUPPORTED"));

    /// <summary>
    /// Combines all names with all patterns: two names and two patterns give four results, grouped
    /// by name.
    /// </summary>
    private static string[] Each(string[] names, params string[] patterns) =>
        [.. names.SelectMany(name => patterns.Select(pattern => string.Format(pattern, name)))];

    /// <summary>
    /// Both ends are included, hence the + 1: from 1 to 25 there are 25 names.
    /// </summary>
    private static string[] Numbered(string pattern, int first, int last) =>
        [.. Enumerable.Range(first, last - first + 1).Select(number => string.Format(pattern, number))];
}
