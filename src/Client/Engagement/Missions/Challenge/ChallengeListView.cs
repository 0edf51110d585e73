/*
 * Holds the page's only widget, which Build creates and stores for the controller.
 */
namespace EmberAndOath.Client;

public sealed class ChallengeListView : View
{
    public ChallengeItem challenge = null!;

    public static Page Build(ChallengeListView view) => new(view) { Children = [view.challenge = new ChallengeItem()] };
}
