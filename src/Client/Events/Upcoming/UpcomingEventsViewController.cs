/*
 * Refills the view from the current game data at each opening; the view filters and sorts.
 */
namespace EmberAndOath.Client;

public sealed class UpcomingEventsViewController() : UIViewController<UpcomingEventsView>(UpcomingEventsView.Build)
{
    public override void Open()
    {
        base.Open();
        view.UpdateUI(InformationController.Instance.GameData.gameEventsMap.Values);
    }
}
