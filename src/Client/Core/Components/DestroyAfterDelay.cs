namespace EmberAndOath.Client;

/// <summary>Destroys its object some seconds after it became active.</summary>
public sealed class DestroyAfterDelay : Component
{
    /// <summary>Seconds.</summary>
    public float delay;

    protected override void OnEnable() => StartRoutine(Routines.After(delay, SceneObject.Destroy));
}
