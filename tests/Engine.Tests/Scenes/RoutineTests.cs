/*
 * Checks when a routine runs, how long it waits and what ends it. The tests put a Host into the
 * scene, start iterators on it and let frames or seconds pass with the TestStage. The iterators
 * write into the diary where order matters, and elsewhere IsFinished tells whether a routine has
 * ended.
 */
using System.Collections;

namespace EmberAndOath.Engine.Tests;

public class RoutineTests
{
    private readonly List<string> diary = [];

    [Fact]
    public void Its_first_step_runs_in_the_call_that_starts_it_and_the_next_one_a_frame_later()
    {
        using var stage = new TestStage();
        Host host = AddHost();
        host.StartRoutine(TwoSteps());
        Assert.Equal(["one"], diary);
        stage.Step();
        Assert.Equal(["one", "two"], diary);

        IEnumerator TwoSteps()
        {
            diary.Add("one");
            yield return null;
            diary.Add("two");
        }
    }

    [Fact]
    public void What_is_finished_costs_no_frame_but_waiting_for_no_time_does()
    {
        using var stage = new TestStage();
        Host host = AddHost();
        host.StartRoutine(Steps());
        Assert.Equal(["condition"], diary);
        stage.Step();
        Assert.Equal(["condition", "time"], diary);

        IEnumerator Steps()
        {
            // A condition that already holds and a routine that ended within its own start are
            // both passed in the same call, so "condition" is written before any frame.
            // Wait.Seconds(0) still holds the routine until the next step.
            yield return Wait.Until(() => true);
            yield return host.StartRoutine(Nothing());
            diary.Add("condition");
            yield return Wait.Seconds(0);
            diary.Add("time");
        }

        static IEnumerator Nothing()
        {
            yield break;
        }
    }

    [Fact]
    public void Waits_follow_the_speed_of_the_game_and_real_waits_do_not()
    {
        using var stage = new TestStage();
        Host host = AddHost();
        host.StartRoutine(After(Wait.Seconds(1), "game"));
        host.StartRoutine(After(Wait.RealSeconds(1), "real"));
        // At scale 0 the game's clock stands still, so 1.1 seconds finish only the real wait. At
        // scale 4, 0.3 seconds count as 1.2, which is past the one second still owed.
        GameTime.Scale = 0;
        stage.StepSeconds(1.1);
        Assert.Equal(["real"], diary);
        GameTime.Scale = 4;
        stage.StepSeconds(0.3);
        Assert.Equal(["real", "game"], diary);

        IEnumerator After(IWait wait, string name)
        {
            yield return wait;
            diary.Add(name);
        }
    }

    [Fact]
    public void It_ends_with_its_object_but_not_with_the_component_alone()
    {
        using var stage = new TestStage();
        Host host = AddHost(), other = host.SceneObject.Add(new Host());
        Routine routine = host.StartRoutine(ForEver());
        Routine others = other.StartRoutine(ForEver());

        // Disabling the component leaves its routine running. StopAllRoutines ends those of this
        // host but not those of its neighbour on the same object, and switching the object off
        // ends the rest. A routine started on an inactive object comes back finished.
        host.enabled = false;
        stage.Step();
        Assert.False(routine.IsFinished);
        host.StopAllRoutines();
        Assert.True(routine.IsFinished);
        Assert.False(others.IsFinished);
        host.SceneObject.Active = false;
        Assert.True(others.IsFinished);
        Assert.True(host.StartRoutine(ForEver()).IsFinished);

        static IEnumerator ForEver()
        {
            while (true)
                yield return null;
        }
    }

    [Fact]
    public void A_failed_or_stopped_one_counts_as_finished_and_stopping_oneself_finishes_the_step()
    {
        using var stage = new TestStage();
        Host host = AddHost();
        Routine? self = null;
        // The inner routine runs to its first yield before the waiter starts, so it fails while
        // somebody is already waiting for it.
        host.StartRoutine(WaitFor(host.StartRoutine(Fails()), "failed"));
        self = host.StartRoutine(StopsItself());
        host.StartRoutine(WaitFor(self, "stopped"));
        // Three steps are more than "never" would need, so its absence proves that the stop held.
        stage.Step(3);
        Assert.Equal(["failed", "last words", "stopped"], diary);

        IEnumerator WaitFor(Routine routine, string name)
        {
            yield return routine;
            diary.Add(name);
        }

        static IEnumerator Fails()
        {
            yield return null;
            throw new InvalidOperationException("boom");
        }

        IEnumerator StopsItself()
        {
            // This yield lets StartRoutine return and fill self. Without it, self would still be
            // null in the next statement.
            yield return null;
            // Stop can't break off the step it is called from: "last words" is still written, and
            // the yield after it is the last.
            self!.Stop();
            diary.Add("last words");
            yield return null;
            diary.Add("never");
        }
    }

    private static Host AddHost()
    {
        var host = new Host();
        Scenes.Add(new SceneObject("host", host));
        return host;
    }

    /// <summary>
    /// Needs no code of its own, since starting and stopping routines is inherited.
    /// </summary>
    private sealed class Host : Component;
}
