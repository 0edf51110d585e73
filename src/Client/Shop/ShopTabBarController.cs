/*
 * Numbers the tabs; the lists in ShopLayout and ShopViewController follow this order.
 */
namespace EmberAndOath.Client;

public enum ShopTab { OFFERS = 0, CARDS = 1, COSMETICS = 2, CHESTS = 3, RESOURCES = 4, VIP = 5, PROMO_CODES = 6, SEND_GIFT = 7 }

public sealed class ShopTabBarController : EnumTabBarController<ShopTab>;
