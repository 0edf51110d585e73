/*
 * Checks the order in which components hear of being added, switched, updated, destroyed, loaded
 * and unloaded. The tests open a TestStage, build SceneObjects that carry a Witness, and compare
 * the diary the witnesses share with the expected order. Adding and switching call back at once,
 * while Start and Update wait for stage.Step. xUnit makes a new instance of the class for each
 * test, so every diary begins empty.
 */
namespace EmberAndOath.Engine.Tests;

public class LifecycleTests
{
    private readonly List<string> diary = [];

    [Fact]
    public void A_tree_built_in_peace_wakes_when_it_is_added_and_starts_before_its_first_update()
    {
        using var stage = new TestStage();
        var child = new SceneObject("child", new Witness(diary) { Name = "child" });
        var parent = new SceneObject("parent", new Witness(diary) { Name = "parent" });
        parent.AddChild(child);
        Assert.Empty(diary);

        // The tree wakes from the top down, and the parent has both awake and enable behind it
        // before the child gets either.
        Scenes.Add(parent);
        Assert.Equal(["parent awake", "parent enable", "child awake", "child enable"], diary);

        diary.Clear();
        // Two frames show that both starts come before the first update and aren't repeated in the
        // second frame.
        stage.Step(2);
        Assert.Equal(["parent start", "child start", "parent update", "child update", "parent update", "child update"], diary);
    }

    [Fact]
    public void Switching_an_object_on_wakes_all_below_it_before_the_next_statement()
    {
        using var stage = new TestStage();
        var parent = new SceneObject("parent") { Active = false };
        SceneObject child = parent.AddChild(new SceneObject("child", new Witness(diary) { Name = "child" }));
        Scenes.Add(parent);
        stage.Step();
        Assert.Empty(diary);

        parent.Active = true;
        Assert.Equal(["child awake", "child enable"], diary);
        // The child goes off while its parent is still on, which writes "child disable". The
        // parent's own off and on then write nothing, because the child's flag is still false.
        // Only the last switch enables it, and without a second awake.
        child.Active = false;
        parent.Active = false;
        parent.Active = true;
        child.Active = true;
        Assert.Equal(["child awake", "child enable", "child disable", "child enable"], diary);
    }

    [Fact]
    public void An_object_may_switch_off_another_or_itself_while_it_is_being_switched()
    {
        using var stage = new TestStage();
        var parent = new SceneObject("parent") { Active = false };
        SceneObject second = new("second", new Witness(diary) { Name = "second" });
        // This runs inside the parent's own switching on. "first" was already enabled and so gets
        // its disable, but "second" must not even wake.
        parent.AddChild(new SceneObject("first", new Witness(diary) { Name = "first", OnEnabled = () => parent.Active = false }));
        parent.AddChild(second);
        Scenes.Add(parent);

        parent.Active = true;
        Assert.False(parent.ActiveInHierarchy);
        Assert.False(second.ActiveInHierarchy);
        Assert.Equal(["first awake", "first enable", "first disable"], diary);
    }

    [Fact]
    public void What_is_switched_off_may_switch_another_on_and_the_same_value_again_does_nothing()
    {
        using var stage = new TestStage();
        // Added while inactive, "next" writes nothing yet. What "first" writes on being added is
        // cleared below.
        SceneObject next = Scenes.Add(new SceneObject("next", new Witness(diary) { Name = "next" }) { Active = false });
        SceneObject first = Scenes.Add(new SceneObject("first", new Witness(diary) { Name = "first", OnDisabled = () => next.Active = true }));
        diary.Clear();

        first.Active = false;
        Assert.Equal(["first disable", "next awake", "next enable"], diary);
        first.Active = false;
        next.Active = true;
        Assert.Equal(3, diary.Count);
    }

    [Fact]
    public void Children_may_leave_and_come_while_somebody_loops_over_them()
    {
        using var stage = new TestStage();
        SceneObject from = Scenes.Add(new SceneObject("from")), to = Scenes.Add(new SceneObject("to"));
        for (int i = 0; i < 4; i++)
            from.AddChild(new SceneObject($"{i}"));

        // Each pass takes one child away and adds another to the same parent. The loop may see
        // only the four it began with: if it also met the new ones, it would never run out.
        foreach (SceneObject child in from.Children)
        {
            child.SetParent(to);
            from.AddChild(new SceneObject("new"));
        }

        Assert.Equal(["0", "1", "2", "3"], to.Children.ToArray().Select(child => child.Name));
        Assert.Equal(4, from.ChildCount);
    }

    [Fact]
    public void What_is_destroyed_lasts_until_the_frame_ends_and_then_equals_null()
    {
        using var stage = new TestStage();
        var witness = new Witness(diary) { Name = "it" };
        SceneObject parent = Scenes.Add(new SceneObject("parent"));
        SceneObject it = parent.AddChild(new SceneObject("it", witness));
        stage.Step();
        diary.Clear();

        it.Destroy();
        // Destroy only announces the end. The object still gets its update in the coming step,
        // then disable and destroy.
        Assert.True(it != null);
        stage.Step();
        Assert.Equal(["it update", "it disable", "it destroy"], diary);
        // The comparison says null although the variable still holds the object, which is why the
        // next use of it works. Assert.Null would look at the bare reference and fail.
        Assert.True(it == null);
        Assert.True(witness == null);
        Assert.Equal(0, parent.ChildCount);
        it!.Active = true;   // whoever still holds it does no harm
        Assert.False(it.ActiveInHierarchy);
    }

    [Fact]
    public void An_error_in_one_callback_is_logged_with_its_place_and_stops_nobody_else()
    {
        using var stage = new TestStage();
        Scenes.Add(new SceneObject("bad", new Witness(diary) { Name = "bad", OnEnabled = () => throw new InvalidOperationException("boom") }));
        Scenes.Add(new SceneObject("good", new Witness(diary) { Name = "good" }));
        stage.Step();

        Assert.Contains("good update", diary);
        // Assert.Single also demands that the exception is logged once and brings no second error
        // with it.
        Assert.Contains("Start/bad", Assert.Single(stage.Errors));
    }

    [Fact]
    public void A_scene_announces_itself_after_its_objects_woke_and_before_they_start()
    {
        using var stage = new TestStage();
        Scenes.Loaded += name => diary.Add($"loaded {name}");
        Scene menu = Scenes.Load("Menu", scene => scene.Root.AddChild(new SceneObject("menu", new Witness(diary) { Name = "menu" })));
        stage.Step();
        Assert.Equal(["menu awake", "menu enable", "loaded Menu", "menu start", "menu update"], diary);

        Scenes.Unload(menu);
        // Unlike Destroy, Unload needs no step: both lines are there as soon as it returns.
        Assert.Equal(["menu disable", "menu destroy"], diary[^2..]);
        Assert.Null(Scenes.FindFirst<Witness>());
    }

    /// <summary>
    /// Writes a line for each callback. The two hooks run after their line is written, so whatever
    /// they cause stands behind it, as "next awake" does behind "first disable".
    /// </summary>
    private sealed class Witness(List<string> diary) : Component
    {
        public required string Name { get; init; }

        public Action? OnEnabled { get; init; }

        public Action? OnDisabled { get; init; }

        protected override void Awake() => diary.Add($"{Name} awake");

        protected override void OnEnable()
        {
            diary.Add($"{Name} enable");
            OnEnabled?.Invoke();
        }

        protected override void Start() => diary.Add($"{Name} start");

        protected override void Update() => diary.Add($"{Name} update");

        protected override void OnDisable()
        {
            diary.Add($"{Name} disable");
            OnDisabled?.Invoke();
        }

        protected override void OnDestroy() => diary.Add($"{Name} destroy");
    }
}
