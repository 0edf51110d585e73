namespace EmberAndOath.Client;

public static class VariantSelectors
{
    /// <summary>Names one of the skin's variants, with an arrow to each side that has more. It hides for a skin without any.</summary>
    public static void ShowVariant(this Selector selector, SkinType skin, int variantIdx)
    {
        selector.Active = skin.HasVariants();
        if (skin.GetVariants() is not { } variants)
            return;

        selector.Show(Localization.Prepare(CountryballVariants.GetName(variantIdx)));
        selector.prevArrow.Active = variantIdx > 0;
        selector.nextArrow.Active = variantIdx < variants.Count - 1;
    }
}
