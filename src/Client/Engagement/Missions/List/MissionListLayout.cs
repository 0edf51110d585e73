/*
 * Builds the mission page: a centred row of pooled slots, below it a line with a hint and the
 * state of the free change, and in the development environment a row of drop-downs. Build stores
 * the widgets that change later in the view, which fills them in UpdateUI and ShowFreeChange.
 */
namespace EmberAndOath.Client;

public static class MissionListLayout
{
    /// <summary>
    /// Used for the slots and the drop-downs alike. Together with the scroll's width it keeps each
    /// drop-down in line with its slot.
    /// </summary>
    private const float GAP = 180;

    public static Page Build(MissionListView view) => new(view)
    {
        Children =
        [
            view.missionSlotContainer = new Row { Along = Align.CENTRE, Spacing = GAP, Place = Place.Fill(0, 40, 0, 140) }
                .Pool(out view.missionSlotPool, view.BuildItem),
            new Row
            {
                Along = Align.CENTRE, Spacing = 40, Place = Place.Bottom(SymbolPill.HEIGHT, 0, 10),
                Children =
                [
                    new SymbolPill { Symbol = "Attack", Text = Localization.Say(LocKey.MISSIONS_RANKED_ONLY) },
                    view.cooldownLabel = new SymbolPill(),
                ],
            },
            .. Edition.ENVIRONMENT.HasFlag(EnvironmentFlag.DEVELOPMENT) ? BuildDebugRow(view) : [],
        ],
    };

    private static Widget[] BuildDebugRow(MissionListView view)
    {
        // Fills the view's own list, which the controller goes through to connect the choices.
        // Without this call the list stays empty.
        view.debugDropdowns.AddRange(Enumerable.Range(0, MissionListView.SLOTS).Select(_ => new DropDown
        {
            Width = MissionScroll.WIDTH, Choices = [.. MissionListView.DEBUG_TYPES.Select(type => new Choice($"{type}"))],
        }));
        return [new Row { Along = Align.CENTRE, Spacing = GAP, Place = Place.Top(DropDown.HEIGHT, 0, -30), Children = view.debugDropdowns }];
    }
}
