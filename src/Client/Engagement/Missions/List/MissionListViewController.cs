using static EmberAndOath.Client.AnalyticsController;

namespace EmberAndOath.Client;

/// <summary>Claims a finished mission, swaps an open one, and ends the wait for a new one. The server decides each.</summary>
public sealed class MissionListViewController() : UIViewController<MissionListView>(MissionListLayout.Build)
{
    /// <summary>Diamonds; none while the free swap is due.</summary>
    public static int? ChangeCost => ServerClock.Now < User.userMission.freeMissionChangeTime ? GameData.missionChangeCost : null;

    private static UserInfo User => InformationController.Instance.UserInfo;
    private static GameData GameData => InformationController.Instance.GameData;
    private static List<MissionSlot> Slots => User.userMission.missionSlots;

    public override void Open()
    {
        base.Open();
        view.debugDropdowns.ForEach(dropDown => dropDown.SetSilently(DropDown.NOTHING));
        StartRoutine(Routines.Every(1, UpdateUI));
        WhileOpen.AtEnd(StopAllRoutines);
    }

    public void Claim(int slot) => CallServer(call => MissionService.ClaimMissionXp(slot, result =>
    {
        if (call.Succeeded(result) && Slots.ElementAtOrDefault(slot) is { } claimed)
            Reward(claimed);
    }));

    public void Change(int slot) => ConfirmIfPaid(ChangeCost ?? 0, LocKey.MISSION_CONFIRMATION_REROLL, price => DoChange(slot, price));

    public void DoChange(int slot, int hardCurrency) => CallServer(call => MissionService.ChangeMission(slot, (result, userMissionJson) =>
    {
        if (Accept(call, result, () => DoChange(slot, hardCurrency), () => Change(slot)) && Replace(slot, userMissionJson) is { } dealt)
        {
            User.economyInfo.hardCurrency.Value -= hardCurrency;
            AnalyticsController.Instance.LogEvent(CHANGE_MISSION_EVENT,
                new() { [MISSION] = NameOf(dealt.mission.type), [VIRTUAL_CURRENCY] = hardCurrency });
        }
    }));

    public void Accelerate(int slot) =>
        ConfirmIfPaid(Slots[slot].CalculateHardCurrencyToSpeedUp(), LocKey.MISSION_CONFIRMATION_ACCELERATE, price => DoAccelerate(slot, price));

    public void DoAccelerate(int slot, int hardCurrency) =>
        CallServer(call => MissionService.SpeedUpMissionCooldown(slot, hardCurrency, (result, userMissionJson) =>
        {
            if (Accept(call, result, () => DoAccelerate(slot, hardCurrency), () => Accelerate(slot)) && Refill(userMissionJson))
            {
                User.economyInfo.hardCurrency.Value -= hardCurrency;
                AnalyticsController.Instance.LogEvent(SPEED_UP_MISSION_EVENT, new() { [VIRTUAL_CURRENCY] = hardCurrency });
            }
        }));

    public void BecomeVip() => Screens.Get<PurchaseSubscriptionViewController>().Show(this, null);

    public void DebugChangeMission(int slot, MissionType type) => MissionService.DebugChangeMission(slot, type, (result, userMissionJson) =>
    {
        if (result == MissionServiceResult.SUCCESS)
            Replace(slot, userMissionJson);
        else
            AlertViewController.Instance.Tell(result.GetLocKey());
        UpdateUI();
    });

    protected override void ShowRecords() => UpdateUI();

    protected override void Connect()
    {
        view.OnClaim += Claim;
        view.OnChange += Change;
        view.OnAccelerate += Accelerate;
        view.OnBecomeVip += BecomeVip;
        foreach ((int slot, DropDown dropDown) in view.debugDropdowns.Index())
            dropDown.onValueChanged += choice => DebugChangeMission(slot, MissionListView.DEBUG_TYPES[choice]);
    }

    private static string NameOf(MissionType type) => $"{type}".ToLowerInvariant();

    private static void ConfirmIfPaid(int price, LocKey question, Action<int> goOn)
    {
        if (price == 0)
            goOn(0);
        else
            AlertViewController.Instance.Ask(question, () => goOn(price));
    }

    private static void Reward(MissionSlot slot)
    {
        slot.Complete();
        slot.ResetProgress();
        User.economyInfo.battleChestTokens = Math.Min(User.economyInfo.battleChestTokens + slot.mission.tokens, GameData.battleChestTokenLimit);
        EventsManager.Instance.OnMissionClaimed.Invoke(slot.mission.type);
        AnalyticsController.Instance.LogEvent(CLAIM_MISSION_EVENT, new() { [MISSION] = NameOf(slot.mission.type) });
        SoundController.Instance.PlayClip(SFX.TOKEN);
    }

    private static bool Refill(string? userMissionJson)
    {
        bool isRead = userMissionJson is not null && SharedJson.TryRefill(User.userMission, userMissionJson);
        if (!isRead)
            AlertViewController.Instance.Tell(LocKey.ERROR_INVALID_DATA);
        return isRead;
    }

    /// <summary>Neither mission keeps a count on the device: the old one may be dealt again some day.</summary>
    private static MissionSlot? Replace(int slot, string? userMissionJson)
    {
        MissionSlot? old = Slots.ElementAtOrDefault(slot);
        if (!Refill(userMissionJson) || Slots.ElementAtOrDefault(slot) is not { } dealt)
            return null;

        old?.ResetProgress();
        dealt.ResetProgress();
        return dealt;
    }

    /// <param name="repeat">Runs once the diamonds that were lacking are bought.</param>
    /// <param name="beginAnew">Runs after a lost answer. The price follows the time.</param>
    private bool Accept(ServerCall call, MissionServiceResult result, Action repeat, Action beginAnew)
    {
        if (result != MissionServiceResult.INSUFFICIENT_HARD_CURRENCY)
            return call.Succeeded(result, repeat: beginAnew);

        call.End();
        if (call.IsWanted)
            Screens.Get<PurchaseHardCurrencyViewController>().Show(this, repeat);
        return false;
    }

    private void UpdateUI()
    {
        if (IsDestroyed || InformationController.SignedInUser is null)
            return;

        view.UpdateUI(Slots);
        view.ShowFreeChange(User.userMission.freeMissionChangeTime - ServerClock.Now);
    }
}
