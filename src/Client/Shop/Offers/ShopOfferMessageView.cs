/*
 * Keeps the ribbon current by calling UpdateUI each second. A bundle comes first, then free
 * diamonds, and otherwise the ribbon is taken away. Both ribbons fill the same place, so Show
 * activates one and deactivates the other. It also sets the tab's HasFoot, which must be cleared
 * again together with the ribbons.
 */
namespace EmberAndOath.Client;

/// <summary>A ribbon on the menu's shop button. It names a running bundle and its remaining time, or else the free diamonds.</summary>
public sealed class ShopOfferMessageView : Widget
{
    private const string MOVE = "move";
    private const float TEXT_SIZE = 38;

    /// <summary>
    /// The order is the priority. If BUNDLE_BASIC and BUNDLE_STARTER_2 are both available, the
    /// ribbon names BUNDLE_BASIC.
    /// </summary>
    private static readonly StoreProductType[] BUNDLES =
        [StoreProductType.BUNDLE_STARTER, StoreProductType.BUNDLE_BASIC, StoreProductType.BUNDLE_STARTER_2];

    public readonly Ribbon offerLabelGo = new() { TextSize = TEXT_SIZE, Place = Place.Fill(), Active = false };
    public readonly Ribbon freeDiamondsLabelGo = new()
    {
        Text = Localization.Say(LocKey.FREE_DIAMONDS), IsGain = true, TextSize = TEXT_SIZE, Place = Place.Fill(), Active = false,
    };

    private readonly AnimController animController;
    private readonly BarTab tab;

    public ShopOfferMessageView(BarTab tab)
    {
        this.tab = tab;
        Place = Place.At(Spot.BOTTOM, 0, 8, 560, BarTab.FOOT);
        Box cloth = AddChild(new Box { Place = Place.Fill(), Children = [offerLabelGo, freeDiamondsLabelGo] });
        // The fade animations work on this group around both ribbons, so they serve whichever one
        // is active.
        Group group = cloth.SceneObject.Add(new Group { Touchable = false });
        animController = SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(MOVE)
                {
                    new FadeAnim { canvasGroup = group, duration = Motion.QUICK },
                    new LandingAnim { targetTransform = cloth.Transform, fromScale = 0.7f },
                },
                new Anim(AnimConstants.ResetKey) { new FadeAnim { canvasGroup = group, fadeFrom = 1, fadeTo = 0, duration = 0 } },
            },
        });
    }

    public void UpdateUI()
    {
        // Without a user, without access to the shop or while disabled, the method leaves the
        // ribbon as it was rather than hiding it.
        if (InformationController.SignedInUser is not { } user || !user.CanAccessShop() || !IsActiveAndEnabled)
            return;

        EconomyInfo economy = user.economyInfo;
        // With no bundle available, FirstOrDefault returns the enum's zero value. The check below
        // relies on NONE being that value.
        StoreProductType bundle = BUNDLES.FirstOrDefault(economy.IsBundleAvailable);
        if (bundle != StoreProductType.NONE)
        {
            // A bundle that is still to be claimed shows the word for claiming where the remaining
            // time would stand.
            string time = economy.IsUnclaimed(bundle)
                ? Localization.LocalizeKey(LocKey.CLAIM)
                : StringUtils.GetShortTimeString(economy.GetBundleRemainingTimeSeconds(bundle), Localization.SelectedLanguageCursive);
            SetOfferLabel(Localization.Say(LocKey.SHOP_OFFER, Localization.LocalizeKey(bundle.GetName()), time));
        }
        else if (FreeOffers.HasDiamonds)
        {
            SetFreeDiamonds();
        }
        else
        {
            // Clearing the Active flags also lets Show animate again next time, because it returns
            // early for a ribbon that is still active. The reset fades the group out with a
            // duration of 0, ready for the next fade in.
            offerLabelGo.Active = freeDiamondsLabelGo.Active = tab.HasFoot = false;
            animController.PlayAnimationImmediate(AnimConstants.ResetKey);
        }
    }

    public void SetOfferLabel(string text)
    {
        // The text is set outside Show, which does nothing for a ribbon already on screen. So the
        // remaining time can change each second without replaying the animation.
        offerLabelGo.Text = text;
        Show(offerLabelGo, freeDiamondsLabelGo);
    }

    public void SetFreeDiamonds() => Show(freeDiamondsLabelGo, offerLabelGo);

    protected override void OnEnable() => StartRoutine(Routines.Every(1, UpdateUI));

    // The ribbon is animated only when it appears, so that the menu needs no new frames afterwards.
    private void Show(Ribbon ribbon, Ribbon other)
    {
        // Changing from one ribbon to the other gets past this check, as the new one was inactive,
        // and so it is animated too.
        if (ribbon.Active)
            return;

        ribbon.Active = true;
        other.Active = false;
        tab.HasFoot = true;
        animController.Play(MOVE);
    }
}
