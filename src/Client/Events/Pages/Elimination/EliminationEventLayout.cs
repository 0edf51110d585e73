/*
 * Fills the shared contest page with what an elimination needs: the team, two extra buttons below
 * the main one, and a side panel with a round selector above the matches.
 */
namespace EmberAndOath.Client;

public static class EliminationEventLayout
{
    public static Page Build(EliminationEventView view)
    {
        var extras = new Row
        {
            Spacing = 28, Padding = new Edges(0, 10, 0, 0),
            Children = [view.rulesButton = Extra(LocKey.RULES_TITLE, "Book"), view.bracketButton = Extra(LocKey.BRACKET, "Trophy")],
        };
        // The list starts at 186, below the selector, which ends at 46 + 112 = 158.
        return EventPageLayout.Contest(view, view.teamGo = new EventTeam(), extras,
            view.matchesRound = EventPageLayout.Pager(),
            view.matchesInfiniteScroll =
                new(gap: 14) { Reserve = 2, Empty = Localization.Say(LocKey.ROUND_NOT_STARTED), Place = Place.Fill(56, 186, 28, 24) });
    }

    private static EmberButton Extra(LocKey text, string symbol) =>
        new() { Text = Localization.Say(text), Symbol = symbol, Kind = ButtonKind.IRON, Width = 480 };
}
