/*
 * Shows one step of the battle pass as two claim stands, with a numbered stop on the track between
 * them. Initialize takes the step's data, looks up the player's record for the season and sets
 * both stands and the stop from it. A click on either stand raises ClaimRewardEvent, whose
 * listener decides whether the claim is possible. PlayClaimedReward is the way back, after a
 * successful claim.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// The step is an index from 0 into the pass's steps, and the season is the key to the player's own
/// passes.
/// </summary>
public sealed record BattlePassStepItemData(int season, int step, BattlePassStep battlePassStep);

/// <summary>A step of the battle pass, with its paid reward above and its free one below.</summary>
public sealed class BattlePassItem : Widget, IPoolObject<BattlePassStepItemData>
{
    public const float WIDTH = 480;

    /// <summary>Raised with the season, the step, and whether it is the paid reward.</summary>
    public Signal<int, int, bool> ClaimRewardEvent = new();

    private readonly ClaimStand paid = new(new PassRewardStand()) { Place = Place.At(Spot.CENTRE, 0, -430) };
    private readonly ClaimStand free = new(new PassRewardStand()) { Place = Place.At(Spot.CENTRE, 0, 510) };
    private readonly TrackStop stop = new() { Place = Place.Centre(162, 140) };
    private readonly Label stepLabel = new() { Format = TextStyle.Display(80).Centred, Place = Place.Fill(16, 0, 16, 0) };

    public BattlePassItem()
    {
        Width = WIDTH;
        AddChild(paid);
        AddChild(free);
        AddChild(stop).AddChild(stepLabel);
        // The handlers read ClaimRewardEvent at the time of the click, so the signal can still be
        // replaced after construction, as BattlePassLayout does.
        paid.OnClaim += ButtonClick_ClaimPaid;
        free.OnClaim += ButtonClick_ClaimFree;
    }

    public BattlePassStepItemData Data { get; private set; } = null!;

    public ClaimStand StandOf(bool paidReward) => paidReward ? paid : free;

    public void Initialize(BattlePassStepItemData battlePassStepItemData)
    {
        Data = battlePassStepItemData;
        UserBattlePass own = InformationController.Instance.UserInfo.userBattlePasses[Data.season];
        Show(own, paidReward: false);
        Show(own, paidReward: true);

        stop.IsReached = Data.step <= own.step;
        // Only the player's current step is enlarged, while all the steps up to it count as
        // reached.
        stop.Transform.LocalScale = new Vector3(Data.step == own.step ? 1.25f : 1);
        stepLabel.Text = Formats.Number(Data.step);
        stepLabel.Format = stepLabel.Format.In(stop.Ink);
    }

    public void ButtonClick_ClaimFree() => ClaimRewardEvent.Invoke(Data.season, Data.step, false);

    public void ButtonClick_ClaimPaid() => ClaimRewardEvent.Invoke(Data.season, Data.step, true);

    public void PlayClaimedReward(bool paidReward)
    {
        StandOf(paidReward).PlayClaimed();
        if (RewardOf(paidReward) is { } reward)
            Claims.PlaySound(reward.softCurrency, reward.hardCurrency, reward.tokenBoostAmount);
    }

    private BattlePassReward? RewardOf(bool paidReward) => paidReward ? Data.battlePassStep.paidReward : Data.battlePassStep.freeReward;

    private void Show(UserBattlePass own, bool paidReward)
    {
        ClaimStand place = StandOf(paidReward);
        BattlePassReward? reward = RewardOf(paidReward);
        // A step may lack a reward on one track. Its stand is then hidden and the rest is skipped.
        place.Active = reward is not null;
        if (reward is null)
            return;

        ((PassRewardStand)place.stand).Show(reward);
        place.label.Text = Localization.Prepare(reward.GetDescription());
        // Claimed is tested first, so a claimed reward shows as TAKEN whatever IsLocked says.
        place.State = own.IsClaimed(Data.step, paidReward) ? RewardState.TAKEN
            : own.IsLocked(Data.step, paidReward) ? RewardState.LOCKED : RewardState.READY;
    }
}
