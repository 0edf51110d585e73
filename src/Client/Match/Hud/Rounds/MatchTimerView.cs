/*
 * Shows the countdown of a round beside an hourglass. Build creates the component with its Box,
 * which stays hidden until the first call of Show. Show then runs in each frame and remembers the
 * time in timeBefore, so that the next call can tell when a new second begins.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The seconds left in a round. It pulses at each of the last nine.</summary>
public sealed class MatchTimerView : Component
{
    private const int LAST_SECONDS = 9;
    private const float HINT_WIDTH = 2400;

    private Label timerLabel = null!;
    private AnimController timerWarningAnimationController = null!;
    private float timeBefore;

    internal Row Box { get; private set; } = null!;

    public static MatchTimerView Build()
    {
        var timer = new MatchTimerView { timerLabel = new Label { Format = TextStyle.Display(76).Centred, Width = 130, Height = 100 } };
        timer.Box = new Row
        {
            Spacing = 18, Across = Align.CENTRE, Behaviours = [timer], Active = false,
            Children =
            [
                new Divider { Width = 3, Height = 80 },
                new SymbolImage { Symbol = "Hourglass", Color = Palette.EMBER.Bright, Size = 66 },
                timer.timerLabel,
            ],
        };
        // Needs the finished label, whose Transform it animates.
        timer.timerWarningAnimationController =
            timer.timerLabel.SceneObject.Add(new AnimController { animations = { Motion.Pulse(timer.timerLabel.Transform) } });
        return timer;
    }

    /// <summary>Explains the timer to new players.</summary>
    public void ShowHint()
    {
        if (SceneObject.ActiveInHierarchy)
            UIBalloonHelpViewController.Instance.Display(Localization.Say(LocKey.TURN_TIME_DESCRIPTION),
                timerLabel.Rect, TooltipSide.BOTTOM, Vector2.Zero, 0, HINT_WIDTH, dismissWithTap: true, onClose: null);
    }

    /// <summary>Is called in each frame until the match ends. It is blank while no time runs.</summary>
    public void Show(float secondsLeft, bool isSpectator)
    {
        SceneObject.Active = true;
        // Rounds up, so that 0.2 seconds still read as 1 and the label goes blank only at zero.
        int seconds = (int)MathF.Ceiling(secondsLeft);
        timerLabel.Text = seconds == 0 ? "" : Formats.Number(seconds);
        // True only in the frame in which the displayed second changes: from 9.02 to 8.99, seconds
        // is 9 and 9.02 > 9, but in the next frame 8.99 > 9 fails. A jump upwards, as when new
        // time is given, doesn't pulse.
        if (!isSpectator && seconds <= LAST_SECONDS && timeBefore > seconds)
            timerWarningAnimationController.Play(AnimConstants.PulseKey);
        timeBefore = secondsLeft;
    }
}
