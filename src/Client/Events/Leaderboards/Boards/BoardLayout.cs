/*
 * Arranges a leaderboard as a podium at the left and the own rank above the list at the right.
 * Parts does this for the tabs and for the event modal, and sets the podium and ownRank fields of
 * the view, which are null until then.
 */
namespace EmberAndOath.Client;

public static class BoardLayout
{
    private const float PODIUM_WIDTH = 1760, GAP = 48, HEAD = 250;

    /// <summary>
    /// The selector is stored in view.seasons as it is made. A view whose seasons stays null is
    /// loaded without delay, as season 0.
    /// </summary>
    public static Page Seasonal(BoardView view, params Widget[] extras) => new(view)
    {
        Children = Parts(view, [view.seasons = new SeasonSelector { Place = Place.Top(180, 300, 30, 300) }, .. extras]),
    };

    public static Page AllTime(BoardView view, LocKey title) => new(view) { Children = Parts(view, Title(Localization.Say(title))) };

    public static Caption Title(string text) =>
        new() { Text = text, Format = TextStyle.Display(96).Centred.Outlined(6), Place = Place.Top(HEAD - 40, 100, 20, 100) };

    /// <param name="head">The widgets above the podium.</param>
    public static Widget[] Parts(BoardView view, params Widget[] head)
    {
        // The list starts at 1760 + 48 = 1808, beside the podium, and at 250 + 28 = 278, below the
        // own rank.
        view.List.Place = Place.Fill(PODIUM_WIDTH + GAP, OwnRank.HEIGHT + 28, 0, -40);
        view.List.Empty = Localization.Say(LocKey.NO_DATA);
        view.podium = new Podium { Place = Place.Fill(50, HEAD + 64, 50, 40) };
        return
        [
            new Well
            {
                Darkness = 0.3f, Place = Place.Left(PODIUM_WIDTH),
                Children = [new LightRays { Place = Place.Fill(20) }, view.podium, .. head],
            },
            view.List,
            view.ownRank = new OwnRank { Place = Place.Top(OwnRank.HEIGHT, PODIUM_WIDTH + GAP) },
        ];
    }
}
