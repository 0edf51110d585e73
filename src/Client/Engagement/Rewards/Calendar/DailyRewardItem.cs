/*
 * Shows one day of the calendar as a leaf with the prize, its name and the buttons for claiming
 * it. Initialize fills the leaf from a DailyReward and starts the routine that runs UpdateUI,
 * which works out the state from the player's record and the time left. Clicks aren't handled
 * here: they go out through the signals of dailyRewardsView, with this item as the argument. Once
 * a claim is in the player's record, PlayClaimedReward shows the result.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A day of the calendar. It updates itself every second, since its state depends on the time.</summary>
public sealed class DailyRewardItem : Widget, IPoolObject<DailyReward>
{
    /// <summary>
    /// DailyRewardsView computes its scroll position from WIDTH and LARGE, and its padding from
    /// RING, so a change here moves things there too.
    /// </summary>
    public const float WIDTH = 520, LARGE = 1.36f, RING = 130;
    private const string NAME = "{0}\n<size=120%><color=#F5FF8C>{1}</color></size>";

    public readonly EmberButton claimButton = Answer(LocKey.CLAIM);
    public readonly Caption remainingTimeLabel = new()
    {
        Format = TextStyle.LABEL.In(Palette.EMBER.Light).Centred, Place = Place.Bottom(130, 30, 60, 30),
    };
    /// <summary>
    /// Must be set before a button is clicked, since the click handlers raise this view's signals.
    /// DailyRewardsView.Build sets it on each new item.
    /// </summary>
    public DailyRewardsView dailyRewardsView = null!;

    private readonly CalendarLeaf leaf = new() { Place = Place.At(Spot.TOP, 0, 0, WIDTH - 40, 1180) };
    private readonly RewardStand stand = new() { Size = 400, Place = Place.At(Spot.TOP, 0, 270), Touchable = false };
    private readonly Caption nameLabel = new() { Format = TextStyle.Body(60).Centred.Outlined(5), Place = Place.Top(210, 30, 720, 30) };
    private readonly EmberButton subscribeButton = Answer(LocKey.SHOP_BECOME_VIP), watchAdButton = Answer(LocKey.WATCH_AD);
    private readonly Glitter glitter = new() { Place = Place.At(Spot.TOP, 0, -230, 1400, 1400) };

    public DailyRewardItem()
    {
        Width = WIDTH;
        // Leaves room for the enlarged leaf whether or not this one is enlarged, so Hang only has
        // to change the width.
        Height = leaf.Height * LARGE;
        var buttons = new Column
        {
            Place = Place.Bottom(150, 40, 56, 40), Spacing = 16, Along = Align.END, Across = Align.STRETCH,
            Children = [subscribeButton, watchAdButton, claimButton],
        };
        foreach (Widget part in (Widget[])[stand, nameLabel, remainingTimeLabel, buttons, glitter])
            leaf.AddChild(part);
        AddChild(leaf);

        subscribeButton.Symbol = "Crown";
        claimButton.onClick += ButtonClick_Claim;
        subscribeButton.onClick += ButtonClick_BecomeVip;
        watchAdButton.onClick += ButtonClick_ViewAd;
    }

    public DailyReward Reward { get; private set; } = new();

    public RewardState State => stand.Reward;

    public void Initialize(DailyReward reward)
    {
        Reward = reward;
        leaf.dayLabel.Text = Localization.Say(LocKey.DAY_X, reward.day);
        ShowPrize();
        // A pooled item can be filled more than once, and without this the earlier routine would
        // go on running beside the new one.
        StopAllRoutines();
        StartRoutine(Routines.Every(1, UpdateUI));
    }

    /// <summary>
    /// Scales only the leaf and widens the item to match, so that the neighbours make room. A room
    /// of 520 becomes 707.2 for the enlarged day.
    /// </summary>
    public void Hang(float room, bool isLarge)
    {
        Width = isLarge ? room * LARGE : room;
        leaf.Transform.LocalScale = new Vector3(isLarge ? LARGE : 1);
        leaf.Rect.AnchoredPosition = new Vector2(0, isLarge ? -30 : 0);   // so that its rings, which are enlarged too, still end at the rod
    }

    public void PlayClaimedReward()
    {
        // Reads the state from the record, so the claim must already be counted in
        // dailyRewardsClaimed. Otherwise the day would still look unclaimed under the stamp.
        UpdateUI();
        stand.Stamp();
        glitter.Play();
        if (!Claims.PlaySound(Reward.softCurrency, Reward.hardCurrency, Reward.tokenBoostAmount) && Reward.mapType != MapType.NONE)
            SoundController.Instance.PlayClip(SFX.CARD_UNLOCKED);
    }

    public void ButtonClick_Claim() => dailyRewardsView.OnClaimReward.Invoke(this);

    public void ButtonClick_BecomeVip() => dailyRewardsView.OnClaimRewardWithVip.Invoke(this);

    public void ButtonClick_ViewAd() => dailyRewardsView.OnClaimRewardWithAd.Invoke(this);

    private static EmberButton Answer(LocKey text) => new() { Text = Localization.Say(text), Height = 150, Glow = 50 };

    private void UpdateUI()
    {
        UserInfo user = InformationController.Instance.UserInfo;
        int claimed = user.economyInfo.dailyRewardsClaimed;
        int seconds = user.economyInfo.GetDailyRewardRemainingTimeSeconds();
        bool isNext = Reward.day == claimed + 1;
        bool isReady = isNext && seconds <= 0;

        // With 3 days claimed, days 1 to 3 are TAKEN and day 5 onwards is LOCKED. Day 4 is READY
        // when no seconds are left, and until then it is LOCKED with the countdown below.
        stand.Reward = Reward.day <= claimed ? RewardState.TAKEN : isReady ? RewardState.READY : RewardState.LOCKED;
        leaf.State = State;
        nameLabel.Color = new SKColorF(1, 1, 1, State == RewardState.TAKEN ? 0.55f : 1);

        // A ready day offers either the free claim or the subscription, never both. The video is
        // an addition to the subscription button, and appears only if an ad can be offered.
        claimButton.Active = isReady && user.accountInfo.HasFreeDailyRewards;
        subscribeButton.Active = isReady && !user.accountInfo.HasFreeDailyRewards;
        watchAdButton.Active = subscribeButton.Active && RewardedAdController.CanOffer(AnalyticsController.DAILY_REWARD_POPUP);
        remainingTimeLabel.Active = isNext && !isReady;
        if (remainingTimeLabel.Active)
            remainingTimeLabel.Text = Localization.Prepare(Countdown.Plain(seconds));
    }

    /// <summary>
    /// Shows a single prize: currency goes before a map, and a map before a chest, so a reward with
    /// several of them set shows only the first.
    /// </summary>
    private void ShowPrize()
    {
        if (stand.prize.ShowCurrency(Reward.softCurrency, Reward.hardCurrency, Reward.tokenBoostAmount) is { } currency)
        {
            ShowName((Localization.LocalizeKey(currency.Name), Formats.Write($"x{currency.Amount}")));
        }
        else if (Reward.mapType != MapType.NONE)
        {
            stand.prize.Sprite = Reward.mapType.GetSprite();
            ShowName(StringUtils.SplitSentence(Localization.LocalizeKey(Reward.mapType.GetName())));
        }
        else if (Reward.chestType != ChestType.NONE)
        {
            stand.prize.Chest = Reward.chestType;
            ShowName(StringUtils.SplitSentence(Localization.LocalizeKey(Reward.chestType.GetNameKey())));
        }
    }

    private void ShowName((string First, string Second) name) =>
        nameLabel.Text = Localization.Prepare(string.Format(NAME, name.First, name.Second));
}
