/*
 * Lays out the calendar's leaves in a row under a rod and passes their clicks on. Build creates
 * the pooled list and the screen around it, BindController connects the three claim signals, and
 * Show fills the list and sizes each leaf. ScrollToNext relies on the widths that Show has set, so
 * it comes after it.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The days of the calendar, which hang from a rod.</summary>
public sealed class DailyRewardsView : View
{
    private const int WEEK = 7;
    private const float HEIGHT = 1790, TOP = 150, TOP_OF_WEEK = 330;

    public Box rack = null!;
    public PooledList<DailyRewardItem, DailyReward> scrollRect = null!;

    public Signal<DailyRewardItem> OnClaimReward = new(), OnClaimRewardWithVip = new(), OnClaimRewardWithAd = new();

    public static TitledScreen Build(DailyRewardsView view)
    {
        // Created before the screen, because the rack below takes the list as a child.
        view.scrollRect = new(new Row { Across = Align.START, Padding = new Edges(0, DailyRewardItem.RING - 60, 0, 0) });
        view.scrollRect.OnNewItem += item => item.dailyRewardsView = view;
        return new TitledScreen(view)
        {
            Title = Localization.Say(LocKey.DAILY_REWARDS),
            Content =
            [
                new Limelight { Place = Place.Centre(4000, 4000) },
                view.rack = new Box
                {
                    Place = new Place(new(0, 0.5f), new(1, 0.5f), new(0.5f), Vector2.Zero, new(0, HEIGHT), HasSize: true),
                    Children = [new Rod { Place = Place.Top(54, -80, 0, -80) }, view.scrollRect],
                },
            ],
        };
    }

    public void BindController(
        Action<DailyRewardItem> claimReward, Action<DailyRewardItem> claimRewardWithVip, Action<DailyRewardItem> claimRewardWithAd)
    {
        OnClaimReward.SetListener(claimReward);
        OnClaimRewardWithVip.SetListener(claimRewardWithVip);
        OnClaimRewardWithAd.SetListener(claimRewardWithAd);
    }

    /// <summary>A calendar of one week fits the screen. A longer one can be scrolled, and its next day is enlarged.</summary>
    public void Show(IReadOnlyList<DailyReward> days, int claimed)
    {
        bool isWeek = days.Count == WEEK;
        rack.Rect.AnchoredPosition = new Vector2(0, isWeek ? -TOP_OF_WEEK : -TOP);   // lower for a week, which has no enlarged day
        scrollRect.Show(days);
        // Comes after the list is filled, since it needs the items and their rewards. If all the
        // days are claimed, no day equals claimed + 1 and none is enlarged.
        foreach (DailyRewardItem item in scrollRect.Items)
            item.Hang(isWeek ? scrollRect.scrollView.Width / WEEK : DailyRewardItem.WIDTH, isLarge: !isWeek && item.Reward.day == claimed + 1);
        scrollRect.scrollView.Horizontal = !isWeek;
    }

    public void ScrollToNext(int claimed)
    {
        // The middle of the enlarged leaf, after the claimed ones of normal width. With 3 claimed
        // it is 520 * (3 + 0.68) = 1913.6.
        scrollRect.ScrollToMiddle(DailyRewardItem.WIDTH * (claimed + DailyRewardItem.LARGE / 2));
        PersistentData.SetBool(Variables.DAILY_REWARD_SHOWN, true);
        PersistentData.Save();
    }
}
