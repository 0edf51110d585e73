namespace EmberAndOath.Rules;

/// <summary>Kind of a store product.</summary>
public enum StoreProductPersistence
{
    CONSUMABLE = 0,
    NON_CONSUMABLE = 1,
    SUBSCRIPTION = 2,
}
