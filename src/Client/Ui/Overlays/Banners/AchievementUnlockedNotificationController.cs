/*
 * Listens for unlocked achievements and puts them into the inherited queue, which calls Fill just
 * before it shows each banner, so achievements that arrive together appear one after the other.
 */
namespace EmberAndOath.Client;

/// <summary>Shows a banner for each new achievement.</summary>
public sealed class AchievementUnlockedNotificationController : BannerQueue<AchievementType>
{
    /// <summary>
    /// This is 600, just below a mission banner, which reaches from 330 to 580.
    /// </summary>
    protected override float Top => 350 + BannerView.HEIGHT;

    public void OnAchievementUnlocked(AchievementType achievementType) => Enqueue(achievementType);

    protected override void Start()
    {
        if (EventsManager.HasInstance)
            WhileAlive.Listen(EventsManager.Instance.OnAchievementUnlocked, OnAchievementUnlocked);
    }

    protected override void Fill(AchievementType news)
    {
        View.icon.Sprite = news.GetSprite();
        View.statusLabel.Text = Localization.Say(LocKey.ACHIEVEMENT_UNLOCKED);
        View.titleLabel.Text = Localization.Prepare(news.GetTitle());
        View.progressFillBar.SceneObject.Active = false;
    }
}
