/*
 * Offers the wheel of fortune on the home page: UpdateUI decides from the player's record whether
 * the tile is there, while UpdateLabel, called by TimedTile's routine, shows the countdown or the
 * ready mark.
 */
namespace EmberAndOath.Client;

public sealed class SpinWheelButtonView : TimedTile
{
    private readonly LockMark lockedGo = new() { Size = 72, Place = Place.At(Spot.BOTTOM_LEFT, 24, 20), Active = false };

    public SpinWheelButtonView() : base(LocKey.SPIN_WHEEL, "Wheel") => AddChild(lockedGo);

    protected override bool IsAvailable => User.userWheel.IsAvailable();

    protected override int SecondsLeft => User.userWheel.GetSecondsUntilRefresh();

    private static bool AwaitsFirstWin => User.accountInfo.HasTasks && User.statsInfo.TotalWins <= 0;

    /// <summary>
    /// During TRAINING, one ranked match played still hides the tile, and the second lets it
    /// appear.
    /// </summary>
    public void UpdateUI() => Active = User.accountInfo.HasSpinWheel && !AwaitsFirstWin
        && !(User.accountInfo.Onboarding == OnboardingKind.TRAINING && User.statsInfo.RankedMatchPlayed < 2);

    protected override void UpdateLabel()
    {
        lockedGo.Active = AwaitsFirstWin;
        if (!AwaitsFirstWin)
            base.UpdateLabel();
    }
}
