using System.Reflection;

namespace EmberAndOath.Client;

/// <summary>
/// What a view stands in. It is built hidden and shows once its view is opened; a view that is only switched on is there
/// at once. When it wakes it names the widgets that the layout forgot.
/// </summary>
public abstract class ViewFrame : Widget
{
    private static readonly NullabilityInfoContext NULLABILITY = new();

    private readonly View view;

    protected ViewFrame(View view)
    {
        this.view = view;
        Name = view.GetType().Name;
        Place = Place.Fill();
        Active = false;
        Group = SceneObject.Add(new Group());
    }

    /// <summary>What the view shows within the frame's own pieces.</summary>
    public IEnumerable<Widget> Content
    {
        init
        {
            foreach (Widget widget in value)
                Room.AddChild(widget);
        }
    }

    protected Group Group { get; }

    /// <summary>Where the content stands.</summary>
    protected virtual Widget Room => this;

    /// <summary>Called once by each frame, when the piece that moves is there.</summary>
    protected void Animate(AnimController animController)
    {
        animController.Animations[AnimConstants.OpenKey].Add(new LeavingAnim { group = Group, isLeaving = false });
        animController.Animations[AnimConstants.CloseKey].Add(new LeavingAnim { group = Group, isLeaving = true });
        view.animController = SceneObject.Add(animController);
        SceneObject.Add(view);
        animController.PlayAnimationImmediate(AnimConstants.CloseKey);
    }

    /// <summary>For a close button: it does what the back key does.</summary>
    protected static void GoBack() => UIFocusController.Instance?.GoBack();

    protected override void Awake()
    {
        foreach (FieldInfo field in view.GetType().GetFields())
        {
            if (!field.FieldType.IsValueType && field.GetValue(view) is null && NULLABILITY.Create(field).ReadState == NullabilityState.NotNull)
                Log.Error($"The layout of {view.GetType().Name} left {field.Name} empty");
        }
    }

    protected override void OnEnable() => StartRoutine(Routines.NextFrame(AppearIfOnlySwitchedOn));

    // Something above may have been switched off, and then no animation comes to its end.
    protected override void OnDisable() => view.FinishHiding();

    private void AppearIfOnlySwitchedOn()
    {
        if (!view.animController.IsPlaying)
            view.animController.PlayAnimationImmediate(AnimConstants.OpenKey);
    }
}
