using System.Reflection;

namespace EmberAndOath.Client;

/// <summary>
/// The widget that contains a view and animates it. It is hidden until the view is shown. When it wakes, it logs an error for
/// each field of the view that the layout has left empty.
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

    /// <summary>The view's widgets.</summary>
    public IEnumerable<Widget> Content
    {
        init
        {
            foreach (Widget widget in value)
                Room.AddChild(widget);
        }
    }

    protected Group Group { get; }

    /// <summary>The parent of the content.</summary>
    protected virtual Widget Room => this;

    /// <summary>Sets the view's animations. Each subclass calls it once, when the widgets that they move have been added.</summary>
    protected void Animate(AnimController animController)
    {
        animController.Animations[AnimConstants.OpenKey].Add(new LeavingAnim { group = Group, isLeaving = false });
        animController.Animations[AnimConstants.CloseKey].Add(new LeavingAnim { group = Group, isLeaving = true });
        view.animController = SceneObject.Add(animController);
        SceneObject.Add(view);
        animController.PlayAnimationImmediate(AnimConstants.CloseKey);
    }

    /// <summary>Does the same as the back key. For close buttons.</summary>
    protected static void GoBack() => UIFocusController.Instance?.GoBack();

    protected override void Awake()
    {
        foreach (FieldInfo field in view.GetType().GetFields())
        {
            if (!field.FieldType.IsValueType && field.GetValue(view) is null && NULLABILITY.Create(field).ReadState == NullabilityState.NotNull)
                Log.Error($"The layout of {view.GetType().Name} left {field.Name} empty");
        }
    }

    // A frame that was activated without View.Show appears without an animation.
    protected override void OnEnable() => StartRoutine(Routines.NextFrame(AppearUnlessAnimated));

    // If a parent was deactivated, the animation that hides the view doesn't reach its end.
    protected override void OnDisable() => view.FinishHiding();

    private void AppearUnlessAnimated()
    {
        if (!view.animController.IsPlaying)
            view.animController.PlayAnimationImmediate(AnimConstants.OpenKey);
    }
}
