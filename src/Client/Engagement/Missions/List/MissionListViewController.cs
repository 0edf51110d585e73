/*
 * Handles the clicks on the mission page. Change and Accelerate work out a price and have it
 * confirmed, then DoChange and DoAccelerate call the server, Accept judges the result, and Refill
 * writes the returned JSON into the user's missions. Only after that is the price deducted. Claim
 * gets no JSON back, so Reward updates the records itself. UpdateUI redraws the page from these
 * records every second while it is open.
 */
using static EmberAndOath.Client.AnalyticsController;

namespace EmberAndOath.Client;

/// <summary>Lets the player claim and change missions, and skip the wait for a new one. The records are changed after the server's answer.</summary>
public sealed class MissionListViewController() : UIViewController<MissionListView>(MissionListLayout.Build)
{
    /// <summary>In diamonds. Null if the next change is free.</summary>
    public static int? ChangeCost => ServerClock.Now < User.userMission.freeMissionChangeTime ? GameData.missionChangeCost : null;

    private static UserInfo User => InformationController.Instance.UserInfo;
    private static GameData GameData => InformationController.Instance.GameData;
    private static List<MissionSlot> Slots => User.userMission.missionSlots;

    public override void Open()
    {
        base.Open();
        // Set silently, as a reported choice would make DebugChangeMission ask the server for
        // another mission.
        view.debugDropdowns.ForEach(dropDown => dropDown.SetSilently(DropDown.NOTHING));
        StartRoutine(Routines.Every(1, UpdateUI));
        // Ends the routine started above when the page closes. Otherwise each opening would add
        // another one.
        WhileOpen.AtEnd(StopAllRoutines);
    }

    public void Claim(int slot) => CallServer(call => MissionService.ClaimMissionXp(slot, result =>
    {
        // The slots may have changed by the time the answer arrives. A missing slot gives null
        // here and no reward, instead of an exception.
        if (call.Succeeded(result) && Slots.ElementAtOrDefault(slot) is { } claimed)
            Reward(claimed);
    }));

    /// <summary>
    /// A free change has the price 0, which ConfirmIfPaid lets through without a question.
    /// </summary>
    public void Change(int slot) => ConfirmIfPaid(ChangeCost ?? 0, LocKey.MISSION_CONFIRMATION_REROLL, price => DoChange(slot, price));

    /// <summary>
    /// The price is the one the player agreed to. It is kept if the call is repeated after buying
    /// diamonds, while a retry starts again at Change.
    /// </summary>
    public void DoChange(int slot, int hardCurrency) => CallServer(call => MissionService.ChangeMission(slot, (result, userMissionJson) =>
    {
        if (!Accept(call, result, () => DoChange(slot, hardCurrency)))
            return;
        // With unreadable data or a missing slot nothing is deducted or logged.
        if (Replace(slot, userMissionJson) is not { } replacement)
            return;

        // Deducted here because the JSON refills only the missions and not the diamonds.
        User.economyInfo.hardCurrency.Value -= hardCurrency;
        AnalyticsController.Instance.LogEvent(CHANGE_MISSION_EVENT,
            new() { [MISSION] = NameOf(replacement.mission.type), [VIRTUAL_CURRENCY] = hardCurrency });
    }), retry: () => Change(slot));   // which computes the price again, as it depends on the time

    public void Accelerate(int slot) =>
        ConfirmIfPaid(Slots[slot].CalculateHardCurrencyToSpeedUp(), LocKey.MISSION_CONFIRMATION_ACCELERATE, price => DoAccelerate(slot, price));

    /// <summary>
    /// Follows the same steps as DoChange, but sends the price along and needs only the refilled
    /// missions, not the new one.
    /// </summary>
    public void DoAccelerate(int slot, int hardCurrency) =>
        CallServer(call => MissionService.SpeedUpMissionCooldown(slot, hardCurrency, (result, userMissionJson) =>
        {
            if (!Accept(call, result, () => DoAccelerate(slot, hardCurrency)))
                return;
            if (!Refill(userMissionJson))
                return;

            User.economyInfo.hardCurrency.Value -= hardCurrency;
            AnalyticsController.Instance.LogEvent(SPEED_UP_MISSION_EVENT, new() { [VIRTUAL_CURRENCY] = hardCurrency });
        }), retry: () => Accelerate(slot));

    public void BecomeVip() => Screens.Get<PurchaseSubscriptionViewController>().Show(this, null);

    /// <summary>
    /// For developers: calls the service directly, without price, question or purchase.
    /// </summary>
    public void DebugChangeMission(int slot, MissionType type) => MissionService.DebugChangeMission(slot, type, (result, userMissionJson) =>
    {
        if (result == MissionServiceResult.SUCCESS)
            Replace(slot, userMissionJson);
        else
            AlertViewController.Instance.Tell(result.GetLocKey());
        // Redraws after a failure too, without waiting for the next second.
        UpdateUI();
    });

    protected override void ShowRecords() => UpdateUI();

    protected override void Connect()
    {
        view.OnClaim += Claim;
        view.OnChange += Change;
        view.OnAccelerate += Accelerate;
        view.OnBecomeVip += BecomeVip;
        // The choice is an index into DEBUG_TYPES, from which the drop-downs were also filled, so
        // both must use the same array. Each handler captures its own slot.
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

    /// <summary>
    /// Runs only after the server has accepted the claim. The event is raised once the slot and the
    /// tokens are updated, so its listeners find the new values.
    /// </summary>
    private static void Reward(MissionSlot slot)
    {
        slot.Complete();
        slot.ResetProgress();
        // Tokens beyond the limit are lost: with 2 places left, a reward of 5 adds only 2.
        User.economyInfo.battleChestTokens = Math.Min(User.economyInfo.battleChestTokens + slot.mission.tokens, GameData.battleChestTokenLimit);
        EventsManager.Instance.OnMissionClaimed.Invoke(slot.mission.type);
        AnalyticsController.Instance.LogEvent(CLAIM_MISSION_EVENT, new() { [MISSION] = NameOf(slot.mission.type) });
        SoundController.Instance.PlayClip(SFX.TOKEN);
    }

    private static bool Refill(string? userMissionJson)
    {
        // Missing JSON is treated like unreadable JSON: the player is told, and callers get false
        // and stop.
        bool isRead = userMissionJson is not null && SharedJson.TryRefill(User.userMission, userMissionJson);
        if (!isRead)
            AlertViewController.Instance.Tell(LocKey.ERROR_INVALID_DATA);
        return isRead;
    }

    /// <summary>Also deletes the progress of both missions on this device. It is stored by type, and the old type may come again.</summary>
    private static MissionSlot? Replace(int slot, string? userMissionJson)
    {
        // Must be fetched before Refill, after which the list holds the new missions.
        MissionSlot? old = Slots.ElementAtOrDefault(slot);
        if (!Refill(userMissionJson) || Slots.ElementAtOrDefault(slot) is not { } replacement)
            return null;

        old?.ResetProgress();
        replacement.ResetProgress();
        return replacement;
    }

    /// <param name="afterPurchase">Called after the player has bought the missing diamonds.</param>
    private bool Accept(ServerCall call, MissionServiceResult result, Action afterPurchase)
    {
        // Every other result, success included, is left to the call. Only missing diamonds get
        // their own treatment, an offer to buy them.
        if (result != MissionServiceResult.INSUFFICIENT_HARD_CURRENCY)
            return call.Succeeded(result);

        // Succeeded is not asked on this path, so the call has to be ended here before another
        // screen opens.
        call.End();
        if (call.IsWanted)
            Screens.Get<PurchaseHardCurrencyViewController>().Show(this, afterPurchase);
        return false;
    }

    private void UpdateUI()
    {
        // Server answers can arrive after the page is destroyed or the user has signed out, when
        // there is nothing left to draw or to read.
        if (IsDestroyed || InformationController.SignedInUser is null)
            return;

        view.UpdateUI(Slots);
        // Negative once the time has passed, which ShowFreeChange shows as available.
        view.ShowFreeChange(User.userMission.freeMissionChangeTime - ServerClock.Now);
    }
}
