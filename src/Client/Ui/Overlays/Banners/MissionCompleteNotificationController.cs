/*
 * Queues mission changes and shows each as a banner with a progress bar. Fill runs before the
 * banner appears and sets the bar to the old progress; OnShown runs once it has arrived and lets
 * the bar grow to the new one.
 */
namespace EmberAndOath.Client;

/// <param name="progressAmount">How much of the progress is new.</param>
public readonly record struct MissionNotification(MissionType missionType, int progress, int progressAmount);

/// <summary>Shows a banner when the player has made progress in a mission or completed it.</summary>
public sealed class MissionCompleteNotificationController : BannerQueue<MissionNotification>
{
    private const float FILLING_SECONDS = 0.5f;

    protected override float Top => 330;

    public void OnMissionChange(MissionType missionType, int progress, int progressAmount) =>
        Enqueue(new MissionNotification(missionType, progress, progressAmount));

    protected override void Start()
    {
        if (EventsManager.HasInstance)
            WhileAlive.Listen(EventsManager.Instance.OnMissionChange, OnMissionChange);
    }

    protected override void Fill(MissionNotification news)
    {
        int goal = news.missionType.GetMissionGoal();
        View.icon.Sprite = Artwork.Symbol("Missions");
        View.icon.Color = Palette.BRASS.Bright;
        View.statusLabel.Text = Localization.Say(news.progress < goal ? LocKey.MISSION_PROGRESS : LocKey.MISSION_COMPLETE);
        View.titleLabel.Text = Localization.Prepare(news.missionType.GetTitle());
        // Starts at the progress before the gain: with progress 7, of which 3 are new, and a goal
        // of 10, the bar shows 4 of 10, and OnShown then fills it from 4 to 7.
        View.progressFillBar.FillAmount(news.progress - news.progressAmount, goal, showCeiling: true);
    }

    protected override void OnShown(MissionNotification news) =>
        View.progressFillBar.Animate(news.progress - news.progressAmount, news.progress, news.missionType.GetMissionGoal(), FILLING_SECONDS, null);
}
