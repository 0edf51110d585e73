using System.Collections;

namespace EmberAndOath.Engine;

/// <summary>Ready-made steps for common motions.</summary>
public static class Routines
{
    /// <summary>Calls back with a share that grows from 0 to 1 over some seconds of game time, the end included.</summary>
    public static IEnumerator Over(float seconds, Action<float> step)
    {
        double start = GameTime.ExactNow;
        for (double share = 0; share < 1; share = seconds <= 0 ? 1 : (GameTime.ExactNow - start) / seconds)
        {
            step((float)share);
            yield return null;
        }

        step(1);
    }

    /// <summary>Tries at once and then in each frame, until it works.</summary>
    public static IEnumerator Until(Func<bool> attempt)
    {
        yield return Wait.Until(attempt);
    }

    public static IEnumerator After(float seconds, Action action)
    {
        yield return Wait.Seconds(seconds);
        action();
    }

    /// <summary>For what must not wait longer while the game is paused, such as an answer of a server.</summary>
    public static IEnumerator AfterReal(float seconds, Action action)
    {
        yield return Wait.RealSeconds(seconds);
        action();
    }

    /// <summary>Acts at once, and again after each pause, for as long as the routine lives.</summary>
    public static IEnumerator Every(float seconds, Action action)
    {
        while (true)
        {
            action();
            yield return Wait.Seconds(seconds);
        }
    }

    public static IEnumerator NextFrame(Action action)
    {
        yield return null;
        action();
    }
}
