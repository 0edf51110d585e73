/*
 * Holds the button that PersonalizedAdsLayout creates and PersonalizedAdsViewController listens
 * to.
 */
namespace EmberAndOath.Client;

public sealed class PersonalizedAdsView : View
{
    public EmberButton continueButton = null!;
}
