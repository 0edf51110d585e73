using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>The seconds left in a round; the last nine are pointed out one by one.</summary>
public sealed class MatchTimerView : Component
{
    private const int LAST_SECONDS = 9;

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
            Children = [new Divider { Width = 3, Height = 80 }, new SymbolImage { Symbol = "Hourglass", Color = Palette.EMBER.Bright, Size = 66 }, timer.timerLabel],
        };
        timer.timerWarningAnimationController = timer.timerLabel.SceneObject.Add(new AnimController { animations = { Motion.Pulse(timer.timerLabel.Transform) } });
        return timer;
    }

    /// <summary>To be called in every frame of a match whose time is limited. When it has run out, spectators see a 0 and players nothing.</summary>
    public void Show(float secondsLeft, bool isSpectator)
    {
        SceneObject.Active = true;
        int seconds = (int)MathF.Ceiling(secondsLeft);
        timerLabel.Text = seconds == 0 && !isSpectator ? "" : seconds.ToString(CultureInfo.InvariantCulture);
        if (!isSpectator && seconds <= LAST_SECONDS && timeBefore > seconds)
            timerWarningAnimationController.PlayAnimation(AnimConstants.PulseKey, null, animationFromCurrentState: false, disableOnFinish: false);
        timeBefore = secondsLeft;
    }
}
