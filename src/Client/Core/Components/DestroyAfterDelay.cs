namespace EmberAndOath.Client;

/// <summary>Ends its object some seconds after it was switched on.</summary>
public sealed class DestroyAfterDelay : Component
{
    public float delay;

    protected override void OnEnable() => StartRoutine(Routines.After(delay, SceneObject.Destroy));
}
