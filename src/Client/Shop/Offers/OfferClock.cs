using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Updates the menu's screens when an offer ends, and fetches what the server renews at midnight or at another time.</summary>
public sealed class OfferClock : Component
{
    /// <summary>Seconds until the server is asked again if it hasn't replaced the offers yet.</summary>
    private const float PAUSE = 300;

    /// <summary>Seconds over which the games of all players spread their requests, since midnight comes to all at once.</summary>
    private const float SPREAD = 20;

    private List<object> running = [];

    protected override void OnEnable()
    {
        StartRoutine(Routines.Every(1, Look));
        StartRoutine(FetchNewOffers());
    }

    // On the home page there are no offers. Anywhere else the player may be looking at old ones.
    private static bool MayShowOffers => UIFocusController.Instance.HasModal || MenuViewController.Current?.Home.IsOpen() != true;

    private static IEnumerator FetchNewOffers()
    {
        while (true)
        {
            while (InformationController.SignedInUser is not { IsOutdated: true })
                yield return Wait.Seconds(1);

            double turn = GameTime.Now + SPREAD * RulesHost.Random.NextDouble();
            yield return Wait.Until(() => MayShowOffers || GameTime.Now >= turn);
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
