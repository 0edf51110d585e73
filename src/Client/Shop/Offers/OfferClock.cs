using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Updates the menu's screens when an offer ends, and fetches the new offers when the player's own are replaced at midnight.</summary>
public sealed class OfferClock : Component
{
    /// <summary>Seconds until the server is asked again if it hasn't replaced the offers yet.</summary>
    private const float PAUSE = 300;

    private List<object> running = [];

    protected override void OnEnable()
    {
        StartRoutine(Routines.Every(1, Look));
        StartRoutine(FetchNewOffers());
    }

    private static IEnumerator FetchNewOffers()
    {
        while (true)
        {
            yield return Wait.Until(static () => InformationController.SignedInUser is { userOffer.IsOutdated: true });
            RecordFetcher.Instance.Fetch();
            yield return Wait.Seconds(PAUSE);
        }
    }

    private void Look()
    {
        if (InformationController.SignedInUser is not { } user)
            return;

        List<object> now =
        [
            .. InformationController.Instance.GameData.offers.Where(offer => offer.IsRunning).Select(offer => offer.id),
            .. Enum.GetValues<StoreProductType>().Where(user.economyInfo.IsBundleAvailable),
        ];
        if (now.SequenceEqual(running))
            return;

        running = now;
        InformationController.Instance.NoteChange();
    }
}
