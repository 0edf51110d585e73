/*
 * Holds the widgets that CasualEndAnimationLayout fills in, and turns the state of the rewards
 * into what they show. The controller first calls ShowRoad, which fills the pool, and later asks
 * for items and their progress by index.
 */
namespace EmberAndOath.Client;

public sealed class CasualEndAnimationView : View
{
    public AnimController victoryAnimController = null!, defeatAnimController = null!, rewardAnimController = null!;
    public Widget celebration = null!, road = null!;
    public ObjectPool<CasualGameRewardItem, CasualGameRewardItemData> rewardPool = null!;
    public RectTransformFillBar progressBar = null!;
    public EmberButton duplicateButtonGo = null!, duplicateVipButtonGo = null!, noThanksButtonGo = null!;
    public EmberButton retryButtonGo = null!, homeButtonGo = null!;

    /// <summary>
    /// Gives null for a negative index or one past the last reward.
    /// </summary>
    public CasualGameRewardItem? ItemAt(int index) => rewardPool.GetActiveItems().ElementAtOrDefault(index);

    public void ShowRoad(IReadOnlyList<CasualGameReward> rewards, int matchesComplete)
    {
        rewardPool.Set(rewards.Select((reward, index) => new CasualGameRewardItemData(index, reward, matchesComplete)));
        road.Active = rewards.Count > 0;
    }

    /// <summary>How much of the progress bar is filled when it reaches this reward: 0 before the first, 1 after the last.</summary>
    public float GetItemProgress(int index)
    {
        if (ItemAt(index) is not { } item)
            return index < 0 ? 0 : 1;

        // Measures in the bar's own space, so the scale of the screen does not matter. If the bar
        // goes from -500 to 500 and the reward is at -200, the result is 300 / 1000 = 0.3. The
        // layout has to be done before, or the positions are wrong.
        RectTransform bar = progressBar.SceneObject.Rect!;
        return (bar.ToLocal(item.RewardPosition).X - bar.Min.X) / bar.Width;
    }

    /// <summary>Shows only these buttons. The last one is highlighted.</summary>
    public void ShowButtons(params ReadOnlySpan<EmberButton> shown)
    {
        ReadOnlySpan<EmberButton> all = [duplicateButtonGo, duplicateVipButtonGo, noThanksButtonGo, retryButtonGo, homeButtonGo];
        foreach (EmberButton button in all)
        {
            button.Active = shown.Contains(button);
            // An empty list has no last element, but then no button is active and shown[^1] is not
            // reached.
            button.Kind = button.Active && button == shown[^1] ? ButtonKind.EMBER : ButtonKind.IRON;
        }
    }
}
