/*
 * Stacks the VIP tab from top to bottom: a panel with the title and the benefits, the stretched
 * shelf of subscription tiles, and the disclaimer. Empty boxes of 36 and 24 keep the distance
 * above the shelf and below the disclaimer.
 */
namespace EmberAndOath.Client;

public sealed class ShopSubscriptionSectionView : ShopSectionView
{
    public static Page Build(ShopSubscriptionSectionView view) => ShopLayout.Section(view,
        new Panel
        {
            Height = 860,
            Children =
            [
                new Column
                {
                    Place = Place.Fill(), Along = Align.CENTRE, Spacing = 24,
                    Children =
                    [
                        new Caption { Text = Localization.Say(LocKey.VIP_SUBSCRIPTION), Format = TextStyle.MODAL_TITLE }, VipTerms.Benefits(),
                    ],
                },
            ],
        },
        new Box { Height = 36 },
        ShopLayout.Stretch(view.Stock(ShopStoreSubscriptionItem.All()), 1),
        VipTerms.Disclaimer(),
        new Box { Height = 24 });
}
