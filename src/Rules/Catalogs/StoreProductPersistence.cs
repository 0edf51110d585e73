namespace EmberAndOath.Rules;

/// <summary>Whether a store product is used up, kept for good, or paid for again and again.</summary>
public enum StoreProductPersistence
{
    CONSUMABLE = 0,
    NON_CONSUMABLE = 1,
    SUBSCRIPTION = 2,
}
