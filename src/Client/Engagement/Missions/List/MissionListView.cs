/*
 * Holds the widgets of the mission page and passes clicks on as signals that carry the number of
 * the slot. BuildItem is the factory of the pool and connects each new item once. UpdateUI then
 * assigns slots to the pooled items, and ShowFreeChange writes the countdown.
 */
using System.Numerics;

namespace EmberAndOath.Client;

public sealed class MissionListView : View
{
    /// <summary>
    /// The number of slots that fit at full size, and the number of drop-downs for developers. The
    /// user's record may hold more slots.
    /// </summary>
    public const int SLOTS = 3;

    /// <summary>The choices in the drop-downs for developers.</summary>
    public static readonly MissionType[] DEBUG_TYPES = [.. Enum.GetValues<MissionType>().Where(type => type > MissionType.UNSUPPORTED)];

    public Row missionSlotContainer = null!;
    public ObjectPool<MissionSlotItem, (int, MissionSlot)> missionSlotPool = null!;
    public SymbolPill cooldownLabel = null!;

    /// <summary>One for each slot in the development environment, otherwise none.</summary>
    public List<DropDown> debugDropdowns = [];

    public Signal<int> OnClaim = new(), OnChange = new(), OnAccelerate = new();
    public Signal OnBecomeVip = new();

    public MissionSlotItem BuildItem()
    {
        var item = new MissionSlotItem();
        // The index is read at the click and not when the item is built, so a pooled item reports
        // the slot it shows at that moment.
        item.missionAvailableGo.claimButtonGo.onClick += () => OnClaim.Invoke(item.Index);
        item.missionAvailableGo.changeButtonGo.onClick += () => OnChange.Invoke(item.Index);
        item.accelerateButton.onClick += () => OnAccelerate.Invoke(item.Index);
        item.vipButton.onClick += OnBecomeVip.Invoke;
        return item;
    }

    public void UpdateUI(List<MissionSlot> slots)
    {
        missionSlotPool.Set(slots.Index());
        // Shrinks the row if there are more than three slots: up to 3 give a scale of 1, 4 give 3
        // / 4 = 0.75, 6 give 0.5. The cast prevents an integer division.
        missionSlotContainer.Transform.LocalScale = new Vector3((float)SLOTS / Math.Max(SLOTS, slots.Count));
    }

    /// <param name="remaining">In milliseconds.</param>
    public void ShowFreeChange(long remaining)
    {
        // Less than a second left, or a time already past, counts as available, so the countdown
        // never shows zero. Started seconds are cut off by the integer division below.
        bool isAhead = remaining >= ServerClock.SECOND;
        cooldownLabel.Symbol = isAhead ? "Hourglass" : "Repeat";
        cooldownLabel.Text = isAhead
            ? Localization.Say(LocKey.MISSION_REROLL_COOLDOWN, Countdown.Plain((int)(remaining / ServerClock.SECOND)))
            : Localization.Say(LocKey.MISSION_REROLL_AVAILABLE);
    }
}
