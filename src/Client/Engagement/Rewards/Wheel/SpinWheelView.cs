/*
 * Runs one spin at a time towards a sector that is known beforehand. Show sets the rewards and the
 * target, and ButtonClick_Spin starts the turn, after a video if one is needed. Turn animates the
 * wheel, updates the hub and pointer as sectors pass, and finally raises OnShowRewardEvent.
 * Spinning locks the close and spin buttons meanwhile, and spinAvailable keeps a used spin from
 * starting again until the next Show.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Turns the wheel to the sector that the server has chosen.</summary>
public sealed class SpinWheelView : View
{
    public const int SECTORS = 8;
    public const float SPIN_DURATION = 5;
    public static readonly IReadOnlyList<float> SECTOR_ANGLES = [0, 45, 90, 135, 180, 225, 270, 315];

    private const float SECTOR_ANGLE = 360f / SECTORS, WIND_UP_SECONDS = 0.5f, CHEER_SECONDS = 1.5f;
    private const int LEAST_TURNS = 5, MOST_TURNS = 7;

    public TitledScreen frame = null!;
    public Widget wheelParent = null!;
    public ObjectPool<SpinWheelItem, (int, WheelReward)> sectors = null!;
    public WheelHub rewardContainer = null!;
    public WheelRim lights = null!;
    public SpinWheelStopper stopper = null!;
    public Glitter fireworkParticles = null!;
    public EmberButton spinButton = null!;

    /// <summary>Raised with the index of the winning sector.</summary>
    public Signal<int> OnShowRewardEvent = new();

    private bool spinAvailable, needRewardedAd;
    private int finalRewardIndex;
    /// <summary>
    /// The angle at which the wheel rests, from which the next turn starts.
    /// </summary>
    private float startAngle;

    public IReadOnlyList<WheelReward> Rewards { get; private set; } = [];

    /// <summary>True from the click until the reward is shown.</summary>
    public bool Spinning
    {
        get;
        private set
        {
            field = value;
            frame.CanClose = !value;
            // Computed from spinAvailable at this moment, so that field must be set before
            // Spinning is.
            spinButton.Interactable = spinAvailable && !value;
        }
    }

    /// <summary>The sector under the pointer.</summary>
    public static int GetRewardIndex(float angle)
    {
        // Half a sector is added so that a sector reaches 22.5 degrees to both sides of its
        // middle. The second remainder is needed because % keeps the sign of a negative angle. For
        // -90, this gives -67.5 and then 292.5.
        float positive = ((angle + SECTOR_ANGLE / 2) % 360 + 360) % 360;
        // The index is subtracted because turning the wheel by a negative angle brings up higher
        // sectors: 292.5 / 45 is cut to 6, and 8 - 6 gives sector 2. The last remainder turns 8
        // into 0.
        return (SECTORS - (int)(positive / SECTOR_ANGLE)) % SECTORS;
    }

    public void BindController(Action<int> showReward) => OnShowRewardEvent.SetListener(showReward);

    public void Show(List<WheelReward> rewards, int finalRewardIndex, bool needRewardedAd)
    {
        // Limited to the number of sectors, since SECTOR_ANGLES has no entry for a further one.
        Rewards = [.. rewards.Take(SECTORS)];
        this.finalRewardIndex = finalRewardIndex;
        this.needRewardedAd = needRewardedAd;
        spinAvailable = true;
        // Ends a turn that is still running, so that it can't raise the event for the old target.
        // Spinning is then reset here because the stopped routine no longer does it.
        StopAllRoutines();
        Spinning = false;

        spinButton.Text = Localization.Say(needRewardedAd ? LocKey.SPIN_VIDEO : LocKey.SPIN);
        spinButton.Symbol = needRewardedAd ? "Film" : null;

        rewardContainer.Show(null);
        sectors.Set(Rewards.Index());
        // The controller passes -1 when no spin is left. This check comes last because it
        // overrides the button's text and symbol set above.
        if (finalRewardIndex < 0 || finalRewardIndex >= Rewards.Count)
            ShowNoSpinsLeft();
    }

    public void ShowNoSpinsLeft()
    {
        spinAvailable = false;
        spinButton.Interactable = false;
        spinButton.Text = Localization.Say(LocKey.NO_SPINS_LEFT);
        spinButton.Symbol = null;
    }

    public void ButtonClick_Spin()
    {
        if (!spinAvailable || Spinning)
            return;

        // Set before the video starts, so that a second click or closing the screen is blocked
        // during it.
        Spinning = true;
        if (needRewardedAd)
            RewardedAdController.Instance.ShowRewarded(AnalyticsController.SPIN_WHEEL_EXTRA_SPIN, OnVideoEnded, SceneObject);
        else
            TurnWheel();
    }

    private void OnVideoEnded(bool wasWatched)
    {
        // The view may have been hidden during the video. Otherwise, a video that wasn't watched
        // leaves spinAvailable set, so the player can try again.
        if (wasWatched && IsActiveAndEnabled)
            TurnWheel();
        else
            Spinning = false;
    }

    private void TurnWheel()
    {
        spinAvailable = false;
        PersistentData.SetBool(Variables.SPINNED_WHEEL, true);
        PersistentData.Save();
        EventsManager.Instance.OnWheelSpinned.Invoke();
        StartRoutine(Turn());
    }

    private IEnumerator Turn()
    {
        SoundController.Instance.PlayClip(SFX.WHEEL_START);
        // Swings the wheel by up to 8 degrees and back. The sine is 0 at both ends, so the main
        // turn starts from startAngle without a jump.
        yield return Routines.Over(WIND_UP_SECONDS, share => TurnTo(startAngle + 8 * MathF.Sin(MathF.PI * share)));

        float from = startAngle;
        // The target is negative to match GetRewardIndex, and the full turns don't affect the
        // sector. With sector 2 and 5 turns, it is -(90 + 1800) = -1890, which leads back to index
        // 2.
        float finalAngle = -(SECTOR_ANGLES[finalRewardIndex] + 360 * Chance.ForLooks.Next(LEAST_TURNS, MOST_TURNS + 1));
        int previous = GetRewardIndex(from);
        UpdateRewardScreen(previous);
        yield return Routines.Over(SPIN_DURATION, t =>
        {
            // Eases from 0 to 1 with no speed at either end, passing 0.5 at half time, so the
            // wheel starts and stops smoothly.
            float eased = t * t * t * (6 * t * t - 15 * t + 10);
            float angle = float.Lerp(from, finalAngle, Math.Clamp(eased, 0, 1));
            TurnTo(angle);

            int current = GetRewardIndex(angle);
            // Compared with the previous frame, so a sector ticks once when it arrives. If a frame
            // skips several sectors, there is a single tick for the last one.
            if (current != previous)
                Tick(current);
            previous = current;
        });
        // Drops the full turns, so -1890 becomes -90: the wheel looks the same, and the angles
        // don't grow with each spin.
        startAngle = finalAngle % 360;

        SoundController.Instance.PlayClip(SFX.WHEEL_END);
        fireworkParticles.Play();
        rewardContainer.Cheer();
        yield return Wait.Seconds(CHEER_SECONDS);
        // Raised while Spinning is still true, so the wheel's controller doesn't refresh the view
        // before the reward's screen is presented.
        OnShowRewardEvent.Invoke(finalRewardIndex);
        Spinning = false;
    }

    private void TurnTo(float angle) => wheelParent.Transform.LocalEuler = new Vector3(0, 0, angle);

    private void Tick(int rewardIndex)
    {
        UpdateRewardScreen(rewardIndex);
        stopper.Animate();
        SoundController.Instance.PlayClip(SFX.WHEEL_TICK);
    }

    /// <summary>
    /// An index without a reward gives null, which happens when there are fewer rewards than
    /// sectors.
    /// </summary>
    private void UpdateRewardScreen(int rewardIndex) => rewardContainer.Show(Rewards.ElementAtOrDefault(rewardIndex));
}
