/*
 * Shows one ranked reward as a claim stand, a hexagon with a cup, and the trophies it requires.
 * The item is pooled: Initialize and Setup overwrite every part that depends on the reward, so one
 * instance can show different rewards in turn. A tap on the stand goes through the view's
 * OnClaimReward signal to its listener, which calls PlayClaimedReward once the claim has
 * succeeded.
 */
namespace EmberAndOath.Client;

/// <summary>A reward above the road, with the required trophies below it.</summary>
public sealed class RankedRewardItem : Widget, IPoolObject<RankedReward>
{
    public readonly ClaimStand claimStand = new() { Place = Place.At(Spot.BOTTOM, 0, 60) };

    private readonly TrackStop stop = new() { Place = Place.Centre(120, 104) };
    private readonly SymbolImage cup = new() { Symbol = "Trophy", Place = Place.Centre(62, 62) };
    private readonly Label trophiesLabel = new()
    {
        Format = TextStyle.Display(76).Centred.Outlined(6), Place = Place.At(Spot.CENTRE, 0, 106, 400, 100),
    };

    public RankedRewardItem(LeagueRoadView view)
    {
        Place = Place.At(Spot.BOTTOM_LEFT, 0, LeagueRoadLayout.ROAD, 0, 0);
        foreach (Widget part in (Widget[])[stop, cup, trophiesLabel, claimStand])
            AddChild(part);
        // Reward is read when the tap happens, not when the handler is attached, so a reused item
        // reports the reward it shows now.
        claimStand.OnClaim += () => view.OnClaimReward.Invoke(this, Reward);
    }

    public RankedReward Reward { get; private set; } = new();

    public Widget LockedGo => claimStand.stand;

    public void Initialize(RankedReward reward) => Setup(reward);

    /// <summary>
    /// Reward must be assigned first, because ShowPrize reads it. The later steps build on each
    /// other, too: the stand's state decides IsReached, and IsReached decides the cup's ink.
    /// </summary>
    public void Setup(RankedReward reward)
    {
        Reward = reward;
        RankedRewardState state = InformationController.Instance.UserInfo.economyInfo.GetRankedRewardState(reward);
        // ShowPrize also sets the picture on the stand, so this call is needed for more than its
        // text.
        claimStand.label.Text = Localization.Prepare(ShowPrize(claimStand.stand.prize));
        claimStand.State = state switch
        {
            RankedRewardState.CLAIMED => RewardState.TAKEN,
            RankedRewardState.UNLOCKED => RewardState.READY,
            _ => RewardState.LOCKED,
        };

        // Without the claim button, the reward is placed lower.
        claimStand.Rect.AnchoredPosition = new(0, claimStand.State == RewardState.READY ? 60 : -70);
        // A claimed reward counts as reached as well, so both TAKEN and READY light the hexagon
        // and brighten the number.
        stop.IsReached = claimStand.State != RewardState.LOCKED;
        cup.Color = stop.Ink;
        trophiesLabel.Text = Formats.Number(reward.pointsRequired);
        trophiesLabel.Format = trophiesLabel.Format.In(stop.IsReached ? Palette.TEXT : LeagueRoadLayout.AHEAD);
    }

    public void PlayClaimedReward()
    {
        claimStand.PlayClaimed();
        // True means that a sound for coins or tokens was played. Diamonds are passed as 0 because
        // they are handled below, where a chest takes precedence over them and gets no sound from
        // this method.
        if (Claims.PlaySound(Reward.softCurrency, diamonds: 0, Reward.tokenBoostAmount))
            return;

        if (Reward.cardType != CardType.NONE)
            SoundController.Instance.PlayClip(SFX.CARD_UNLOCKED);
        else if (Reward is { chestType: ChestType.NONE, hardCurrency: > 0 })
            SoundController.Instance.PlayClaimedHardCurrency();
    }

    /// <returns>The text for the reward.</returns>
    private string ShowPrize(PrizePicture prize)
    {
        // The first kind that applies wins: coins or tokens, then a card, a chest, and last
        // diamonds. A reward with a chest and 20 diamonds therefore shows the chest alone.
        if (prize.ShowCurrency(Reward.softCurrency, diamonds: 0, Reward.tokenBoostAmount) is { } currency)
            return Reward.softCurrency > 0 ? Formats.Write($"{Price.COIN} {currency.Amount}") : Formats.Number(currency.Amount);

        if (Reward.cardType != CardType.NONE)
        {
            prize.Card = Reward.cardType;
            return Localization.LocalizeKey(Reward.cardType.GetNameKey());
        }
        if (Reward.chestType != ChestType.NONE)
        {
            prize.Chest = Reward.chestType;
            return Localization.LocalizeKey(Reward.chestType.GetNameKey());
        }
        // Nothing else applied, so without diamonds the picture is cleared and the text is empty.
        // A pooled item would otherwise keep the picture of its previous reward.
        prize.Kind = Reward.hardCurrency > 0 ? PrizeKind.DIAMONDS : PrizeKind.NONE;
        return Reward.hardCurrency > 0 ? Formats.Write($"{Price.DIAMOND} {Reward.hardCurrency}") : "";
    }
}
