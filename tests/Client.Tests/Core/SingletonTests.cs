/*
 * Checks how a Singleton is found, kept and given up, with Town as an empty service and Caller as
 * a component that runs an action when it wakes. Objects wake when they come below the stage's
 * root or become active, while the tests let a step pass before they look at what was destroyed.
 */
namespace EmberAndOath.Client.Tests;

public sealed class SingletonTests
{
    private readonly TestStage stage = new();

    [Fact]
    public void A_service_is_found_before_it_wakes()
    {
        SceneObject early = new("Early"), parent = new("Parent");
        Town? found = null;
        early.Add(new Caller(() => found = Town.Instance));
        var town = new Town();
        parent.AddChild(early);
        parent.AddChild(new SceneObject("Town", town));
        // The parent joins the scene last, so that both children wake in one go. Early comes first
        // and asks for a Town that is there but hasn't woken, so Instance has to search for it.
        stage.Root.AddChild(parent);

        Assert.Same(town, found);
        stage.Step();
        // When the Town wakes after it was found, it must not take itself for a second one and be
        // destroyed.
        Assert.False(town.IsDestroyed);
        Assert.True(Town.HasInstance);
    }

    [Fact]
    public void The_first_one_stays_and_a_later_one_goes_with_its_object()
    {
        Town first = Add(new Town()), second = Add(new Town());
        stage.Step();

        // The later Town takes its whole object along, so nothing else should live on the object
        // of a singleton that may exist twice.
        Assert.True(second.SceneObject.IsDestroyed);
        Assert.Same(first, Town.Instance);
    }

    [Fact]
    public void When_its_object_ends_there_is_none_until_another_wakes()
    {
        Town first = Add(new Town());
        first.SceneObject.Destroy();
        stage.Step();
        Assert.False(Town.HasInstance);

        var asleep = new SceneObject("Asleep", new Town()) { Active = false };
        stage.Root.AddChild(asleep);
        // A Town on an inactive object isn't found by the search. Activating the object wakes it
        // at once, without a step.
        Assert.Null(Town.Instance);
        asleep.Active = true;
        Assert.True(Town.HasInstance);
    }

    private Town Add(Town town)
    {
        stage.Root.AddChild(new SceneObject("Town", town));
        return town;
    }

    private sealed class Town : Singleton<Town>;

    private sealed class Caller(Action call) : Component
    {
        protected override void Awake() => call();
    }
}
