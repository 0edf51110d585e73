/*
 * Checks the lock that limits which objects can be touched, as a lesson needs when it leads the
 * player to one button. The constructor sets out three buttons, registers one as always touchable,
 * and adds a separate object whose component owns the lock. Tests lock through that owner, then
 * ask which controls can still be reached and whether going back is enabled. A lock ends by
 * Release or when its owner is destroyed.
 */
namespace EmberAndOath.Client.Tests;

public sealed class InputLockTests : IDisposable
{
    private readonly TestScreens screens = new();
    private readonly Button allowed, other, alert;
    private readonly TouchArea inside;
    private readonly SceneObject teacher;

    public InputLockTests()
    {
        allowed = screens.Stage.Add(new Button { Place = Place.At(Spot.LEFT, 0, 0, 400, 200) });
        inside = allowed.AddChild(new TouchArea { Place = Place.Left(100) });
        other = screens.Stage.Add(new Button { Place = Place.At(Spot.CENTRE, 0, 0, 400, 200) });
        alert = screens.Stage.Add(new Button { Place = Place.At(Spot.RIGHT, 0, 0, 400, 200) });
        Lock.alwaysInteractableObjects.Add(alert.SceneObject);
        // An object of its own, so a test can destroy the owner without touching the buttons.
        teacher = new SceneObject("Teacher", new Teacher());
        screens.Stage.Root.AddChild(teacher);
    }

    private static CustomInputModule Lock => CustomInputModule.Instance;

    private Component Owner => teacher.Components[0];

    [Fact]
    public void Only_one_thing_can_be_touched_and_what_is_always_allowed()
    {
        Lock.AllowOnly(Owner, allowed.SceneObject, withChildren: false);
        Assert.Equal((true, false, true), (CanClick(allowed), CanClick(other), CanClick(alert)));
        // The button itself is allowed, but without withChildren the area inside it is not.
        Assert.False(Pointers.CanReach(inside.SceneObject, TestStage.MiddleOf(inside)));
        Assert.False(screens.Focus.BackEnabled);

        // Replaces the earlier lock; no Release is needed in between.
        Lock.AllowOnly(Owner, allowed.SceneObject, withChildren: true);
        Assert.True(Pointers.CanReach(inside.SceneObject, TestStage.MiddleOf(inside)));

        // Stricter than AllowOnly: even the button registered as always touchable is shut out.
        Lock.BlockAll(Owner);
        Assert.Equal((false, false, false), (CanClick(allowed), CanClick(other), CanClick(alert)));
        Lock.Release();
        Assert.Equal((true, true, true), (CanClick(allowed), CanClick(other), screens.Focus.BackEnabled));
    }

    [Fact]
    public void What_covers_the_allowed_button_does_not_keep_touches_from_it()
    {
        // Added last and filling the stage, it lies over the button. The check after Release
        // proves that it really is in the way when no lock is set.
        TouchArea cover = screens.Stage.Add(new TouchArea { Place = Place.Fill() });
        Lock.AllowOnly(Owner, allowed.SceneObject, withChildren: true);
        Assert.True(CanClick(allowed));
        Lock.Release();
        Assert.False(CanClick(allowed));
        cover.SceneObject.Destroy();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_game_is_free_again_when_whoever_locked_it_is_gone(bool all)
    {
        if (all)
            Lock.BlockAll(Owner);
        else
            Lock.AllowOnly(Owner, allowed.SceneObject, withChildren: true);
        // Release is not called; within two frames the loss of the owner alone must free both the
        // touches and the way back.
        teacher.Destroy();
        screens.Stage.Step(2);
        Assert.Equal((true, true), (CanClick(other), screens.Focus.BackEnabled));
    }

    public void Dispose() => screens.Dispose();

    private bool CanClick(Control control) => screens.Stage.CanClick(control);

    private sealed class Teacher : Component;
}
