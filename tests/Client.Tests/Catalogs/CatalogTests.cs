/*
 * Checks the catalogues of products, events, names, colours and emotes against each other. Most
 * tests walk through the values of an enum, so a value added later is tested without a change
 * here, and exceptions have to be listed or filtered by hand. The conversions are tested as round
 * trips, from a value to its partner and back. Only the test of the moving faces needs a stage,
 * since it has to show widgets and let time pass.
 */
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

public class CatalogTests : ClientTest
{
    [Fact]
    public void A_product_is_one_item_and_leads_back_to_it()
    {
        // A product that isn't in this list must belong to exactly one kind of item. A new product
        // without an avatar, colour, frame, map, skin or coin pack has to be added here, or the
        // test fails.
        VirtualCurrencyProductType[] withoutItem =
        [
            VirtualCurrencyProductType.NONE, VirtualCurrencyProductType.UNSUPPORTED, VirtualCurrencyProductType.BOOSTER_1,
            VirtualCurrencyProductType.BOOSTER_7, VirtualCurrencyProductType.BOOSTER_30, VirtualCurrencyProductType.TOKEN_DOUBLER,
            VirtualCurrencyProductType.CHEST, VirtualCurrencyProductType.CHEST_GUARANTEED_NEW_CARD,
        ];
        foreach (VirtualCurrencyProductType product in Enum.GetValues<VirtualCurrencyProductType>().Except(withoutItem))
        {
            // Each kind is asked, without stopping at the first that says yes. A product that two
            // kinds claim gives two entries and one that none claims gives an empty list, and both
            // differ from the expected single entry.
            List<VirtualCurrencyProductType> items = [];
            if (product.IsAvatar())
                items.Add(product.GetAvatarType().GetVirtualProductType());
            if (product.IsColor())
                items.Add(product.GetColorType().GetVirtualProductType());
            if (product.IsFrame())
                items.Add(product.GetFrameType().GetVirtualProductType());
            if (product.IsMap())
                items.Add(product.GetMapType().GetVirtualProductType());
            if (product.IsSkin())
                items.Add(product.GetSkinType().GetVirtualProductType());
            if (product.IsCoinPack())
                items.Add(product.GetCoinPackType().GetVirtualProductType());
            Assert.Equal([product], items);
        }

        // The round trip above would also succeed if two skins were swapped in both directions, so
        // one pair is pinned by name.
        Assert.Equal(SkinType.GERMANS, VirtualCurrencyProductType.SKIN_GERMAN.GetSkinType());
        // Asking a product for a kind that it doesn't have is an error and gives no default item.
        Assert.Throws<ArgumentException>(() => VirtualCurrencyProductType.CHEST.GetFrameType());
    }

    [Fact]
    public void Whatever_can_be_bought_has_a_product()
    {
        // Comparing the two answers checks both directions: an item for sale needs a product, and
        // an item that isn't for sale must give the enum's zero value.
        Assert.All(Enum.GetValues<AvatarType>(), item => Assert.Equal(item.IsPurchasableWithVirtualCurrency(), item.GetVirtualProductType() != default));
        Assert.All(Enum.GetValues<ColorType>(), item => Assert.Equal(item.IsPurchasableWithVirtualCurrency(), item.GetVirtualProductType() != default));
        Assert.All(Enum.GetValues<FrameType>(), item => Assert.Equal(item.IsPurchasableWithVirtualCurrency(), item.GetVirtualProductType() != default));
        Assert.All(Enum.GetValues<SkinType>(), item => Assert.Equal(item.IsPurchasableWithVirtualCurrency(), item.GetVirtualProductType() != default));
    }

    [Fact]
    public void Every_event_is_played_in_its_own_queue()
    {
        foreach (GameEventType gameEvent in Enum.GetValues<GameEventType>().Where(type => type.HasSeries()))
        {
            QueueType queue = gameEvent.GetQueueType();
            // If two events shared a queue, it could lead back to only one of them, and the other
            // would fail here.
            Assert.Equal(gameEvent, queue.GetGameEventType());
            Assert.False(queue.IsRotativeGameMode());
            // The teams must come out even: 4 players in teams of 2 leave 0, while 5 would leave
            // 1.
            Assert.Equal(0, queue.GetPlayerCount() % queue.GetPlayerCountPerTeam());
        }

        Assert.Equal(GameEventType.NONE, QueueType.CLASSIC.GetGameEventType());
        Assert.True(QueueType.EMBER_AND_OATH_2V2.IsRotativeGameMode());
        // Values outside the tables throw, so a caller has to know that a queue has a player
        // count, or an event a notification title, before it asks.
        Assert.Throws<ArgumentOutOfRangeException>(() => QueueType.CLASSIC.GetPlayerCount());
        Assert.Throws<ArgumentOutOfRangeException>(() => GameEventType.TOURNAMENT_PRO.GetNotificationTitle());
    }

    [Fact]
    public void Everything_has_a_name()
    {
        string error = Localization.LocalizeKey(LocKey.ERROR);
        // The filters with > UNSUPPORTED rely on the order of the enum's numbers: a real value
        // numbered below UNSUPPORTED would go unchecked. The variants have no enum and are named
        // by their index from 0 to Count - 1.
        string[] names =
        [
            .. Enum.GetValues<Country>().Where(country => country > Country.UNSUPPORTED).Select(country => country.GetName()),
            .. Enumerable.Range(0, CountryballVariants.variants.Count).Select(CountryballVariants.GetName),
            .. Enum.GetValues<MissionType>().Where(mission => mission > MissionType.UNSUPPORTED).Select(mission => mission.GetTitle()),
            .. Enum.GetValues<AchievementType>().Where(achievement => achievement > AchievementType.UNSUPPORTED).Select(achievement => achievement.GetTitle()),
            .. Enum.GetValues<SkinType>().Where(skin => skin > SkinType.UNSUPPORTED).Select(skin => Localization.LocalizeKey(skin.GetName())),
            .. Enum.GetValues<CardType>().Where(card => card.HasLevelTable()).SelectMany(card => card.GetTableTitles()),
        ];
        // The second argument is a collection, so whole names are compared, not parts of them. An
        // empty name fails, and so does one that equals the error text.
        Assert.DoesNotContain("", names);
        Assert.DoesNotContain(error, names);
        // The tests run in English, yet a language is called by its own name.
        Assert.Equal("Français", ClanLanguage.FR.GetName());
    }

    [Fact]
    public void Colours_keep_their_hue_when_they_are_made_to_shine()
    {
        Assert.Equal(new SKColor(237, 218, 176), ColorType.NEUTRAL.GetColor());
        Assert.Equal(ColorType.RED.GetColor(), ColorType.RED.GetChipColor());
        // The colour 40, 182, 254 can't become any lighter, so each channel is cut off at its limit.
        Assert.Equal(new SKColor(0, 225, 255), ColorType.COUNTRYBALL.GetChipColor());
        Assert.Equal(new SKColor(28, 90, 255), ColorType.SPECIAL_1.GetVibrantColor());
        // Half of 255 is 127.5, which has to be rounded up to 128, or 80 in hex. Cutting it off
        // would give 7F.
        Assert.Equal("#FF8000", ColorTypeExtensions.GetHexColor(new SKColorF(1, 0.5f, 0)));
    }

    [Theory]
    [InlineData(ColorType.NONE)]
    [InlineData(ColorType.UNSUPPORTED)]
    [InlineData((ColorType)200)]
    public void A_colour_that_only_a_newer_version_knows_looks_neutral(ColorType unknown)
    {
        // C# lets any number be cast to an enum, so a value like 200 does reach these methods. All
        // three must fall back to the same colour, or the chip and its texture wouldn't match.
        Assert.Equal(ColorType.NEUTRAL.GetColor(), unknown.GetColor());
        Assert.Equal(ColorType.NEUTRAL.GetChipColor(), unknown.GetChipColor());
        Assert.Equal(ColorType.NEUTRAL.SupportsChipTexture(), unknown.SupportsChipTexture());
    }

    [Fact]
    public void The_faces_of_VIPs_move_and_the_others_stand_still()
    {
        using var stage = new TestStage();
        // An emote without animation answers null, so the loop below may use the icon only because
        // it filters by IsAnimated.
        Assert.Null(EmoteType.ICON_SMILE.GetAnimatedIcon());
        foreach (EmoteType emote in Enum.GetValues<EmoteType>().Where(emote => emote.IsAnimated()))
        {
            Widget face = stage.Add(emote.GetAnimatedIcon()!);
            stage.StepSeconds(0.1f);
            // A face at rest has the scale 1. The check looks at one moment, so an animation that
            // happens to pass through exactly 1 after 0.1 seconds would fail although it moves.
            Assert.NotEqual(1, face.SceneObject.Children[0].Transform.LocalScale.X);
        }
    }
}
