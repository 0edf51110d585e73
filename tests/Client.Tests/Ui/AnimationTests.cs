/*
 * Checks how an animation player starts, interrupts, finishes and reports named animations on a
 * box. The constructor puts the box and its player on a stage whose frames advance only when a
 * test steps it, so positions can be compared at exact moments. Play starts an animation from its
 * beginning and counts its completion in a shared field; tests that need other options call the
 * player directly. Most clips come from Move, which shifts the box horizontally between 0 and 100.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

public sealed class AnimationTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly Box box;
    private readonly AnimController player;
    /// <summary>
    /// Raised by the action that Play hands over; xUnit builds a new instance for each test, so it
    /// starts at 0.
    /// </summary>
    private int finished;

    public AnimationTests()
    {
        box = stage.Add(new Box { Place = Place.Centre(100, 100) });
        // "in" and "out" mirror each other, "idle" loops without clips, and "empty" has nothing to
        // wait for. The box must exist before this, since Move takes its Rect.
        player = new AnimController
        {
            animations =
            {
                new Anim("in") { Move(0, 100) },
                new Anim("out") { Move(100, 0) },
                new Anim("idle") { loop = true },
                new Anim("empty"),
            },
        };
        box.SceneObject.Add(player);
    }

    [Fact]
    public void The_action_after_an_animation_runs_a_frame_after_its_end()
    {
        Play("in");
        // Stops on the very frame that reaches 100, where the action must still be outstanding;
        // the next step runs it.
        stage.StepUntil(() => box.Rect.AnchoredPosition.X == 100);
        Assert.Equal(0, finished);
        stage.Step();
        Assert.Equal(1, finished);

        // Even without clips the action is not called inside PlayAnimation but one frame later.
        Play("empty");
        Assert.Equal(1, finished);
        stage.Step();
        Assert.Equal(2, finished);
    }

    [Fact]
    public void Asking_again_for_what_already_happens_changes_nothing_and_is_not_answered()
    {
        int second = 0;
        Play("in");
        stage.Step(5);
        float reached = box.Rect.AnchoredPosition.X;
        // The second request is dropped together with its action, while the first keeps its own:
        // the counts end as 1 and 0.
        player.PlayAnimation("in", () => second++, animationFromCurrentState: true, disableOnFinish: false);
        Assert.Equal(reached, box.Rect.AnchoredPosition.X);

        stage.StepSeconds(1);
        Assert.Equal((1, 0), (finished, second));
    }

    [Fact]
    public void Turning_back_half_way_leaves_from_there_and_drops_the_first_action()
    {
        Play("in");
        stage.Step(5);
        float reached = box.Rect.AnchoredPosition.X;
        // From the current state, "out" begins at the reached position instead of its own 100. The
        // null action takes the place of the one from Play, so finished stays 0.
        player.PlayAnimation("out", null, animationFromCurrentState: true, disableOnFinish: true);
        Assert.Equal(reached, box.Rect.AnchoredPosition.X);

        stage.StepSeconds(1);
        Assert.Equal((0f, 0, false), (box.Rect.AnchoredPosition.X, finished, box.Active));
    }

    [Fact]
    public void Below_something_hidden_it_jumps_to_the_end_and_never_answers()
    {
        // Hidden before the start, so no frames run for the box: the end position and the hiding
        // are applied within the call, and the action is lost even after the root is shown again.
        stage.Root.Active = false;
        player.PlayAnimation("in", () => finished++, animationFromCurrentState: false, disableOnFinish: true);
        Assert.Equal((100f, false), (box.Rect.AnchoredPosition.X, box.Active));

        stage.Root.Active = true;
        stage.StepSeconds(1);
        Assert.Equal(0, finished);
    }

    [Fact]
    public void It_keeps_its_speed_while_the_game_stands_still_unless_it_belongs_to_the_game()
    {
        GameTime.Scale = 0;
        Play("in");
        stage.StepSeconds(1);
        Assert.Equal(1, finished);

        // With the scale still 0, the player now stands still at the start of "out": X stays 100
        // and the count stays 1.
        player.useTimeScale = true;
        Play("out");
        stage.StepSeconds(1);
        Assert.Equal((1, 100f), (finished, box.Rect.AnchoredPosition.X));
    }

    [Fact]
    public void It_ends_in_time_although_the_clock_of_the_machine_is_set_back()
    {
        Play("in");
        stage.Step(2);
        // Shifted in the middle of the run, so an end reckoned from the wall clock would not come
        // within the second that follows.
        TimeUtils.Offset = -3_600_000;
        stage.StepSeconds(1);
        Assert.Equal(1, finished);
    }

    [Fact]
    public void The_idle_animation_returns_before_the_action_runs_but_not_when_the_object_is_to_hide()
    {
        player.defaultAnim = "idle";
        string? playing = null;
        // The action reads LastAnimation when it runs, so "idle" proves that the default had
        // already taken over.
        player.PlayAnimation("in", () => playing = player.LastAnimation, animationFromCurrentState: false, disableOnFinish: false);
        stage.StepSeconds(1);
        Assert.Equal("idle", playing);

        // With disableOnFinish the default is not started, and the action still finds "out".
        player.PlayAnimation("out", () => playing = player.LastAnimation, animationFromCurrentState: true, disableOnFinish: true);
        stage.StepSeconds(1);
        Assert.Equal(("out", false), (playing, box.Active));
    }

    [Fact]
    public void An_error_in_a_clip_is_told_and_keeps_nothing_from_ending()
    {
        // The failing clip stands first, so the move behind it shows that the rest of the
        // animation still runs.
        player.animations.Insert(0, new Anim("broken") { new BrokenAnim(), Move(0, 100) });
        Play("broken");
        stage.StepSeconds(1);
        Assert.Equal((1, 100f), (finished, box.Rect.AnchoredPosition.X));
        Assert.Contains(stage.Errors, error => error.StartsWith("Box transition error => ", StringComparison.Ordinal));

        Play("missing");
        Assert.Equal("missing key does not exist", stage.Errors[^1]);
    }

    [Fact]
    public void Clips_wait_for_their_delay_and_turn_the_shorter_way()
    {
        box.Transform.LocalEuler = new Vector3(0, 0, 350);
        // From 350 to 10 the shorter way is 20 degrees up through 360. After 0.4 s the delay still
        // holds; at 0.75 s a quarter of the turn is done, about 355; at 1.75 s it has ended.
        player.animations.Add(new Anim("turn")
        {
            new RotationAnim { targetTransform = box.Transform, rotateTo = new Vector3(0, 0, 10), delay = 0.5f, duration = 1 },
        });
        player.PlayAnimation("turn", null, animationFromCurrentState: true, disableOnFinish: false);
        stage.StepSeconds(0.4);
        Assert.Equal(350, box.Transform.LocalEuler.Z, 2);
        stage.StepSeconds(0.35);
        Assert.InRange(box.Transform.LocalEuler.Z, 353, 357);
        stage.StepSeconds(1);
        Assert.Equal(10, box.Transform.LocalEuler.Z, 2);
    }

    [Fact]
    public void A_jump_to_the_end_does_what_ends_and_skips_what_only_begins()
    {
        var light = stage.Add(new Box { Active = false });
        var group = new Group();
        light.SceneObject.Add(group);
        player.animations.Add(new Anim("show")
        {
            new EnableAnim { target = light.SceneObject, delay = 3 },
            new CanvasGroupInteractableAnim { canvasGroup = group, interactable = false },
        });
        // The jump ignores the delay of 3 and enables the light, but leaves out the clip that sets
        // interactable at its beginning, so the group stays interactable.
        player.PlayAnimationImmediate("show");
        Assert.Equal((true, true, false), (light.Active, group.Interactable, player.IsPlaying));
    }

    public void Dispose() => stage.Dispose();

    private AnchoredPositionXAnim Move(float from, float to) =>
        new() { targetTransform = box.Rect, fromPosition = from, toPosition = to, duration = 0.3f };

    private void Play(string name) =>
        player.PlayAnimation(name, () => finished++, animationFromCurrentState: false, disableOnFinish: false);

    private sealed class BrokenAnim : BaseAnim
    {
        /// <summary>
        /// Fails while the clip is being set up, before it could move anything.
        /// </summary>
        protected override void InitializeAnimation() => throw new InvalidOperationException("No picture");
    }
}
