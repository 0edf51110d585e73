using Newtonsoft.Json;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

/// <summary>The game asks for pictures by names that it builds from its lists. A missing one leaves a hole on a screen.</summary>
public class SpriteNameTests
{
    public static TheoryData<string, string[]> NamesByAtlas => new()
    {
        { "avatars/avatars", Names(AvatarType.RETRO) },
        { "avatars/avatar_retro", ["RETRO"] },
        { "cards/cards", Names<CardType>() },
        { "chests/chests", Each(["Battle", "Shop", "Free"], "{0}_Chest_Front", "{0}_Chest_Back", "{0}_Chest_Lid", "{0}_Chest_Closed") },
        { "clancolors/clancolors", Numbered("Clan_Color_{0}", 1, 25) },
        { "frames/frames", Names<FrameType>() },
        { "medals/medals", [.. Numbered("Medal_{0}", 0, 11), "Medal_Training"] },
        { "minigames/minigames", [.. Numbered("luckywheel_pie_{0}", 1, 8), "luckywheel_lighton", "luckywheel_lightoff"] },
        { "skins/skins", Each(Names<SkinType>(), "{0}_Preview", "{0}_Square") },
        { "skins/skin_countryballs", ["CB_AR", "CB_DE", "CB_US", "KNIFE", "GUN", "AK47", "BAZOOKA", "COUNTRYBALL_MainBoxTroops", "COUNTRYBALL_MainBoxTokens"] },
        { "skins/skin_retro", [.. Numbered("RETRO_Plane_{0}", 1, 5), .. Numbered("RETRO_Troop_3_{0}", 1, 5), .. Numbered("RETRO_Troop_4_{0}", 1, 4)] },
        { "ui/achievements", Names<AchievementType>() },
        { "ui/flags", [.. Names<Country>().Select(country => country.ToLowerInvariant())] },
        { "ui/ui", Names<MapType>() },
        { "ui/ui", Each(["Cool", "Kiss", "Sleepy", "ExplodingHead", "Crying", "Rage", "Skull", "Poo", "ThumbsUp"], "Emoji_{0}", "Emoji_{0}_Vip") },
        { "ui/ui", Each(["Common", "Special", "Legendary"], "Card_Frame_{0}", "Card_Frame_{0}_Rounded") },
        { "ui/ui", Each(["On", "Off"], "Deck_Selector_{0}", "Deck_Selector_Vertical_{0}") },
        { "ui/ui", Each(["AirRaid", "Battle", "Calendar", "Chest", "League2", "Reinforcements", "Target", "Trophy", "Wheel"], "Tasks_{0}") },
        {
            "ui/ui", Each(
            [
                "AIR_RAID", "FORCED_ALLIANCE", "KILL_THE_GENERAL", "MORALE", "NUCLEAR", "SABOTAGE", "BLOCKADE", "CHEMICAL_WARFARE",
                "GIFT_NATION", "KAMIKAZE", "ARTILLERY", "MINEFIELD", "INSURGENCE", "PARATROOPERS", "COMMS_HACK", "SKELETON_ARMY", "KEY",
                "COMMAND_CENTER", "ROCKETS", "ROCKET_ATTACK", "BUNKER",
            ], "NationEventIcon_{0}")
        },
        {
            "ui/ui",
            [
                "Action_Attack", "Action_Card", "Action_Deploy", "Attack_Button", "Troops_Button", "Loading_Error", "Icon_Ticket",
                "COINS_FOR_DIAMONDS_1", "COINS_FOR_DIAMONDS_2", "COINS_FOR_DIAMONDS_3", "Diamond_Icon",
                "Shop_GemPack1", "Shop_GemPack2", "Shop_GemPack4", "Shop_GemPack5", "Shop_GemPack6",
                "Cup_EO", "Cup_1v1", "Cup_2v2", "Egg", "FogOfWar", "MaxCards", "TokenX2", "Trophy",
                "ClanCommander_Icon", "ClanOfficer_Icon", "GreenDot_Icon", "GreyDot_Icon", "RedDot_Icon",
            ]
        },
        // These stand in the middle of texts.
        { "ui/ui", ["card", "clock", "eye", "hardcurrency", "key", "lock", "softcurrency", "ticket", "token", "trophy", "users", "video"] },
    };

    [Theory]
    [MemberData(nameof(NamesByAtlas))]
    public void Every_picture_that_can_be_asked_for_is_there(string atlas, string[] names) =>
        Assert.Empty(names.Except(Places(atlas).Keys));

    [Fact]
    public void Every_skin_has_its_troops_and_the_older_ones_a_plane()
    {
        foreach (SkinType skin in Enum.GetValues<SkinType>().Where(skin => skin >= SkinType.DEFAULT && skin != SkinType.COUNTRYBALL))
        {
            string[] names = [.. Numbered(skin + "_Troop_{0}", 1, 4), skin + "_MainBoxTroops", skin + "_MainBoxTokens"];
            if (skin < SkinType.TOYS)
                names = [.. names, skin + "_Plane"];
            if (skin is SkinType.DINOSAURS or SkinType.HALLOWEEN or SkinType.ROMAN or SkinType.ORCS or SkinType.HUMANS or SkinType.ALIENS)
                names = [.. names, skin + "_PlaneShadow"];
            Assert.Empty(names.Except(Places("skins/skin_" + skin.ToString().ToLowerInvariant()).Keys));
        }
    }

    [Fact]
    public void Every_colour_has_its_cloth() =>
        Assert.All(Names<ColorType>(), colour => Assert.True(Resources.Exists($"Colors/{colour}.png"), colour));

    [Fact]
    public void No_picture_is_blank()
    {
        var bundles = JsonConvert.DeserializeObject<Dictionary<string, string[]>>(Resources.ReadText("Bundles/bundles.json")!)!;
        string[] atlases = [.. bundles.SelectMany(bundle => bundle.Value.Select(atlas => $"{bundle.Key}/{atlas}"))];
        Assert.Empty(atlases.AsParallel().SelectMany(BlankPictures));
    }

    private static IEnumerable<string> BlankPictures(string atlas)
    {
        using SKBitmap sheet = SKBitmap.Decode(Resources.PathOf($"Bundles/{atlas}.png"))!;
        foreach ((string name, int[] place) in Places(atlas))
        {
            int drawn = 0;
            for (int y = place[1]; y < place[1] + place[3]; y += 4)
            {
                for (int x = place[0]; x < place[0] + place[2]; x += 4)
                    drawn += sheet.GetPixel(x, y).Alpha > 0 ? 1 : 0;
            }
            if (drawn < 12)
                yield return $"{atlas}: {name}";
        }
    }

    private static Dictionary<string, int[]> Places(string atlas) =>
        JsonConvert.DeserializeObject<Dictionary<string, int[]>>(Resources.ReadText($"Bundles/{atlas}.json")!)!;

    private static string[] Names<T>(params T[] without) where T : struct, Enum =>
        [.. Enum.GetValues<T>().Except(without).Select(value => value.ToString()).Except(["NONE", "UNSUPPORTED"])];

    private static string[] Each(string[] names, params string[] patterns) =>
        [.. names.SelectMany(name => patterns.Select(pattern => string.Format(pattern, name)))];

    private static string[] Numbered(string pattern, int first, int last) =>
        [.. Enumerable.Range(first, last - first + 1).Select(number => string.Format(pattern, number))];
}
