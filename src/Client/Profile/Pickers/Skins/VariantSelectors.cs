namespace EmberAndOath.Client;

public static class VariantSelectors
{
    /// <summary>Shows the name of a skin's variant, with arrows to the variants before and after it. Hides for a skin without variants.</summary>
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
