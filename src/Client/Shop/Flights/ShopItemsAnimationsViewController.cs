/*
 * Turns the contents of a purchase into flights of icons, one routine per kind of currency. The
 * Animate methods look up the amounts, the methods named after a currency scale them to a number
 * of icons, and Fly launches these, waits until they have landed and clears them away. Landing
 * icons call ItemReachedDestination, which turns on the sparks and plays the sound. Flights of one
 * kind share their sparks, and all flights share one box over the screens.
 */
using System.Collections;
using System.Numerics;
using static EmberAndOath.Client.RewardItemAnimType;

namespace EmberAndOath.Client;

/// <summary>Lets icons of bought currency fly from the tile to the counter. The player's record isn't changed by it.</summary>
public sealed class ShopItemsAnimationsViewController : Component
{
    /// <summary>
    /// AnimateTokenDouble divides this by 10, and the 5 is raised to minItemCount, so 25 icons fly
    /// by default.
    /// </summary>
    private const int TOKEN_DOUBLERS_SHOWN = 50;
    private const float PAUSE = 0.05f, SOUND_GAP = 0.08f, BESIDE_MARKER = 25;

    /// <summary>
    /// The bounds apply after the amount has been scaled down, so a small purchase still shows a
    /// stream of icons.
    /// </summary>
    public int minItemCount = 25, maxItemCount = 75;

    /// <summary>The time in seconds that the fastest icon takes.</summary>
    public float rewardIconTimeToTravel = 0.55f;

    /// <summary>By how many degrees an icon's first direction may differ from the straight line to the counter.</summary>
    public float angleToEndPosVariance = 50;

    private readonly Dictionary<RewardItemAnimType, LandingSparks> particles = [];
    private Box? mainCanvasTransform;
    /// <summary>
    /// So early that the first landing is past SOUND_GAP and makes a sound.
    /// </summary>
    private float lastSoundTime = float.MinValue;

    private static GameData GameData => InformationController.Instance.GameData;

    /// <summary>Contains the flying icons. It lies over all screens.</summary>
    private Box MainCanvasTransform =>
        mainCanvasTransform ??= UIManager.Instance.overlayUI.AddChild(new Box { Name = "Purchases", Place = Place.Fill() });

    /// <summary>
    /// Decided by the names of the enum's members, so renaming a pack or adding one with such a
    /// prefix changes the result.
    /// </summary>
    public static bool HasAnimation(StoreProductType productType) =>
        productType.IsTripleBundle() || $"{productType}".StartsWith("COIN_PACK_") || $"{productType}".StartsWith("DIAMOND_PACK_");

    public static bool HasAnimation(VirtualCurrencyProductType productType) => productType
        is VirtualCurrencyProductType.COINS_FOR_DIAMONDS_1 or VirtualCurrencyProductType.COINS_FOR_DIAMONDS_2
        or VirtualCurrencyProductType.COINS_FOR_DIAMONDS_3 or VirtualCurrencyProductType.TOKEN_DOUBLER;

    public static SFX GetSFX(RewardItemAnimType type) =>
        type switch { SOFT_CURRENCY => SFX.COIN, TOKEN_DOUBLER => SFX.TOKEN, _ => SFX.DIAMOND };

    public void Animate(StoreProductType productType, Vector3 itemPosition)
    {
        if (GameData.storeProductsMap.TryGetValue(productType, out StoreProduct? product))
            Animate(product.hardCurrencyReward, product.softCurrencyReward, product.tokenBoostReward, itemPosition);
    }

    public void Animate(VirtualCurrencyProductType productType, Vector3 itemPosition)
    {
        // Diamonds and coins come from the product's data, but the doublers are a fixed number for
        // display.
        int doublers = productType == VirtualCurrencyProductType.TOKEN_DOUBLER ? TOKEN_DOUBLERS_SHOWN : 0;
        if (HasAnimation(productType) && GameData.virtualCurrencyProductsMap.TryGetValue(productType, out VirtualCurrencyProduct? product))
            Animate(product.hardCurrencyReward, product.softCurrencyReward, doublers, itemPosition);
    }

    /// <summary>
    /// Divides as whole numbers, and Fly then applies the bounds: 400 diamonds give 40 icons, 80
    /// give 8 and so 25, 1000 give 100 and so 75.
    /// </summary>
    public void AnimateHardCurency(int amount, Vector3 itemPosition) => StartRoutine(Fly(HARD_CURRENCY, amount / 10, itemPosition));

    public void AnimateSoftCurency(int amount, Vector3 itemPosition) => StartRoutine(Fly(SOFT_CURRENCY, amount / 100, itemPosition));

    public void AnimateTokenDouble(int amount, Vector3 itemPosition) => StartRoutine(Fly(TOKEN_DOUBLER, amount / 10, itemPosition));

    public void ItemReachedDestination(RewardItemAnimType type)
    {
        GetParticleSystem(type).Active = true;
        // Icons start about 0.05 seconds apart, so several can land within one gap; the later ones
        // stay silent but still turn on the sparks above.
        if (GameTime.Now - lastSoundTime <= SOUND_GAP)
            return;

        SoundController.Instance.PlayClip(GetSFX(type));
        lastSoundTime = GameTime.Now;
    }

    public LandingSparks GetParticleSystem(RewardItemAnimType type)
    {
        if (!particles.TryGetValue(type, out LandingSparks? sparks))
        {
            sparks = MainCanvasTransform.AddChild(new LandingSparks(type) { Active = false });
            particles.Add(type, sparks);
        }
        return sparks;
    }

    /// <summary>
    /// Uses the field, as the property would create the box just to destroy it.
    /// </summary>
    protected override void OnDestroy() => mainCanvasTransform?.SceneObject.Destroy();

    private void Animate(int diamonds, int coins, int doublers, Vector3 itemPosition)
    {
        if (diamonds > 0)
            AnimateHardCurency(diamonds, itemPosition);
        if (coins > 0)
            AnimateSoftCurency(coins, itemPosition);
        if (doublers > 0)
            AnimateTokenDouble(doublers, itemPosition);
    }

    private IEnumerator Fly(RewardItemAnimType type, int count, Vector3 start)
    {
        if (Scenes.FindFirst<ShopHeaderView>() is not { } header)
            yield break;

        Vector3 end = header.GetDestination(type) + new Vector3(BESIDE_MARKER, 0, 0);
        // Has to come before the first launch, since the first landing makes the sparks visible.
        GetParticleSystem(type).Transform.Position = end;
        List<RewardIcon> rewardIcons = [];
        // With a pause of 0.05 seconds after each, 25 icons take about 1.25 seconds to launch and
        // 75 about 3.75, so early ones can land before the last one starts.
        while (rewardIcons.Count < Math.Clamp(count, minItemCount, maxItemCount))
        {
            rewardIcons.Add(Launch(type, start, end));
            yield return Wait.Seconds(PAUSE);
        }

        // An icon counts as landed once it is inactive. Landed icons stay in the list and are
        // destroyed together at the end.
        yield return Wait.While(() => rewardIcons.Exists(icon => icon.Active));
        GetParticleSystem(type).Active = false;
        rewardIcons.ForEach(icon => icon.SceneObject.Destroy());
    }

    private RewardIcon Launch(RewardItemAnimType type, Vector3 start, Vector3 end)
    {
        RewardIcon icon = MainCanvasTransform.AddChild(new RewardIcon(type switch
        {
            SOFT_CURRENCY => "softcurrency", TOKEN_DOUBLER => "TokenX2", _ => "hardcurrency",
        }));
        icon.Launch(start, end, rewardIconTimeToTravel, angleToEndPosVariance, type, ItemReachedDestination);
        return icon;
    }
}
