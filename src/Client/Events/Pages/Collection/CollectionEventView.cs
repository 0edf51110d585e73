using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The page of a collection event: what each battle brings, and the player's progress towards the rewards.</summary>
public sealed class CollectionEventView : EventPageView
{
    public Caption subtitleLabel = null!;
    public Caption[] battleLabels = null!, teamBattleLabels = null!;
    public ProgressBar progressBar = null!;

    private int Points => gameEvent.StandingIn(serie, 0)?.points ?? 0;

    public override void UpdateUI()
    {
        base.UpdateUI();
        ShowYield(battleLabels, gameEvent.collectionPoints);
        ShowYield(teamBattleLabels, gameEvent.collectionTeamPoints);
        progressBar.Text = gameEvent.rewards is [.., var last] ? Formats.Write($"{Points}/{last.points}") : Formats.Number(Points);
        SetProgressBarAfterDelay();
    }

    /// <summary>
    /// The width of the bar for a number of points. It reaches the middle of a reward with the points for that reward, and grows evenly
    /// between two rewards.
    /// </summary>
    public float GetProgressBarWidth(int points)
    {
        List<GameEventReward> rewards = gameEvent.rewards;
        int next = rewards.FindIndex(reward => reward.points >= points);
        if (next < 0)
            return rewards.Count > 0 ? progressBar.Width : 0;

        int previous = next > 0 ? rewards[next - 1].points : 0, stretch = rewards[next].points - previous;
        float start = next > 0 ? GetRewardPositionInProgressBar(next - 1) : 0;
        float end = next < rewards.Count - 1 ? GetRewardPositionInProgressBar(next) : progressBar.Width;
        return float.Lerp(start, end, stretch > 0 ? Math.Clamp((float)(points - previous) / stretch, 0, 1) : 1);
    }

    /// <summary>The distance from the left end of the bar to the middle of a reward.</summary>
    public float GetRewardPositionInProgressBar(int index)
    {
        RectTransform item = rewardPool.GetActiveItems()[index].Rect;
        return progressBar.ToLocal(item.ToWorld(new Vector3((item.Min + item.Max) / 2, 0))).X - progressBar.Rect.Min.X;
    }

    protected override void OnResized()
    {
        if (IsActiveAndEnabled && gameEvent is not null)
            SetProgressBarAfterDelay();
    }

    protected override bool IsHighlight(int rewardIndex) => rewardIndex is 3 or 7;

    protected override void ShowTime() => phaseLabel.Text = gameEvent.IsRunning
        ? Localization.Say(LocKey.GAME_EVENT_ENDS_IN_TIME, Countdown.Plain(gameEvent.GetSecondsToEndOfPhase()))
        : Localization.Say(LocKey.GAME_EVENT_FINISHED);

    // Waits for the layout, which places the rewards. The points are read after that, because they may change until then.
    private void SetProgressBarAfterDelay()
    {
        StopAllRoutines();
        StartRoutine(Routines.NextFrame(() => progressBar.Share = GetProgressBarWidth(Points) / progressBar.Width));
    }

    private void ShowYield(Caption[] labels, int[] points)
    {
        foreach ((int place, Caption label) in labels.Index())
            label.Text = Localization.Say(gameEvent.type.GetCollectionName(), points.ElementAtOrDefault(place));
    }
}
