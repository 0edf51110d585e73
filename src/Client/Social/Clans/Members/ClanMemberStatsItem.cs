namespace EmberAndOath.Client;

/// <summary>A member's wins, losses and trophies. A click shows the results of each mode below.</summary>
public sealed class ClanMemberStatsItem : Line, IPoolObject<MemberResults>
{
    public readonly ClanMemberRow row = new(null, null, "trophy");

    private AdvancedStatsView? advancedStatsView;

    public ClanMemberStatsItem() : base(Axis.VERTICAL)
    {
        Spacing = ListRow.GAP;
        Across = Align.STRETCH;
        AddChild(row);
        row.onClick += ButtonClick_ToggleAdvancedStats;
    }

    public MemberResults Entry { get; private set; } = null!;

    public void Initialize(MemberResults entry)
    {
        Entry = entry;
        advancedStatsView?.HideImmediate();
        row.Show(entry.Member, entry.Wins, entry.Losses, entry.Points);
    }

    public void ButtonClick_ToggleAdvancedStats()
    {
        advancedStatsView ??= AddChild(new AdvancedStatsView());   // built late: it has some fifty labels, and few rows need it
        if (Entry.Results is { } results)
            advancedStatsView.Set(results);
        else
            advancedStatsView.SetEmpty();
        advancedStatsView.Toggle();
    }
}
