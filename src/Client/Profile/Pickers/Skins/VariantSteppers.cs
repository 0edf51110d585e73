namespace EmberAndOath.Client;

public static class VariantSteppers
{
    /// <summary>Names one of the skin's variants, with an arrow to each side that has more. It hides for a skin without any.</summary>
    public static void ShowVariant(this Stepper stepper, SkinType skin, int variantIdx)
    {
        stepper.Active = skin.HasVariants();
        if (skin.GetVariants() is not { } variants)
            return;

        stepper.Show(Localization.Prepare(CountryballVariants.GetName(variantIdx)));
        (stepper.previousButton.Active, stepper.nextButton.Active) = (variantIdx > 0, variantIdx < variants.Count - 1);
    }
}
