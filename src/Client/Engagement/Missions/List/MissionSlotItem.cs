/*
 * Draws one mission slot by showing exactly one of four stacked panels: the open mission, the
 * countdown, the empty slot or the VIP lock. Initialize stores the slot with its index, and
 * UpdateUI chooses the panel afresh on each call, so the countdown moves only as long as UpdateUI
 * is called again. SwitchTo remembers the last panel and mission type, and plays the pulse when
 * that pair changes.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>One of the player's mission slots. The list updates it every second, since its state depends on the time and the server.</summary>
public sealed class MissionSlotItem : Widget, IPoolObject<(int Index, MissionSlot Slot)>
{
    public readonly ActiveMission missionAvailableGo = new();
    public readonly EmberButton accelerateButton = new() { Kind = ButtonKind.VERDIGRIS };
    public readonly EmberButton vipButton = new()
    {
        Kind = ButtonKind.VERDIGRIS, Symbol = "Crown", Text = Localization.Say(LocKey.SHOP_BECOME_VIP),
    };

    private readonly EmptyMissionSlot cooldownGo, emptyGo, vipLockedGo;
    private readonly AnimController animController;
    private MissionSlot? missionSlot;
    private (Widget Panel, MissionType Type)? shown;

    public MissionSlotItem()
    {
        Width = MissionScroll.WIDTH;
        Height = MissionScroll.HEIGHT;
        Children =
        [
            missionAvailableGo,
            cooldownGo = new EmptyMissionSlot("Mission_Waiting", null, accelerateButton),
            emptyGo = new EmptyMissionSlot("Mission_Waiting", LocKey.MISSION_SLOT_EMPTY, null),
            vipLockedGo = new EmptyMissionSlot("Mission_Vip", LocKey.MISSION_SLOT_VIP, vipButton),
        ];
        animController = SceneObject.Add(new AnimController
        {
            animations = { new Anim(AnimConstants.PulseKey) { new LandingAnim { targetTransform = Transform, fromScale = 0.85f } } },
        });
    }

    public int Index { get; private set; }

    public static string WithPrice(LocKey action, int diamonds) =>
        Localization.Prepare(Formats.Write($"{Localization.LocalizeKey(action)}  {Price.LARGE_DIAMOND} {diamonds}"));

    public void Initialize((int Index, MissionSlot Slot) content)
    {
        (Index, missionSlot) = content;
        UpdateUI();
    }

    public void UpdateUI()
    {
        // Without a slot or a signed-in user the item keeps what it showed before.
        if (missionSlot is not { } slot || InformationController.SignedInUser is not { } user)
            return;

        // The lock hides the slot's state, except when a mission is ready to claim: then the
        // switch decides, so a reward earned before the lock stays within reach.
        Widget panel = slot is { VipLocked: true, ReadyToClaim: false } ? vipLockedGo : slot.missionSlotStateType switch
        {
            MissionSlotStateType.MISSION_AVAILABLE => missionAvailableGo,
            MissionSlotStateType.MISSION_COMPLETE => cooldownGo,
            _ => emptyGo,
        };
        SwitchTo(panel, slot.mission.type);
        if (panel == missionAvailableGo)
            missionAvailableGo.Show(slot, MissionListViewController.ChangeCost, !user.accountInfo.IsNewUserForXpRemoveAndDailyRewards);
        else if (panel == cooldownGo)
            ShowWait(slot);
    }

    protected override void OnDisable()
    {
        // Forgetting the panel lets the first update after the item is enabled again switch
        // without a pulse. The scale is reset because a pulse that is cut off, which starts at
        // 0.85, could leave the item too small.
        shown = null;
        Transform.LocalScale = Vector3.One;
    }

    private void ShowWait(MissionSlot slot)
    {
        string wait = Countdown.Plain((int)(slot.CalculateTimeForNewMission() / ServerClock.SECOND));
        cooldownGo.caption.Text = Localization.Say(LocKey.MISSIONS_NEW_AVAILABLE_IN, wait);
        accelerateButton.Text = WithPrice(LocKey.ACCELERATE, slot.CalculateHardCurrencyToSpeedUp());
    }

    private void SwitchTo(Widget panel, MissionType type)
    {
        foreach (Widget each in (ReadOnlySpan<Widget>)[missionAvailableGo, cooldownGo, emptyGo, vipLockedGo])
            each.Active = each == panel;
        // A new mission of another type pulses although the panel is the same, while the update
        // every second with an unchanged pair does not.
        if (shown is not null && shown != (panel, type))
            animController.Play(AnimConstants.PulseKey);
        // Nothing is remembered while the item is inactive, so filling it before it is shown
        // causes no pulse later.
        shown = IsActiveAndEnabled ? (panel, type) : null;
    }
}
