namespace EmberAndOath.Client;

/// <summary>
/// Limits touches to one object, or blocks them all, while a tutorial explains something. The back key is disabled meanwhile.
/// The limit ends at the latest when its owner or the one object is destroyed.
/// </summary>
public sealed class CustomInputModule : Singleton<CustomInputModule>, ITouchRule
{
    private Component? owner;

    public SceneObject? onlyInteractableObject { get; private set; }

    public bool onlyInteractableObjectChildrenEnabled { get; private set; }

    public bool blockAllInput { get; private set; }

    /// <summary>These objects and their children can be touched even while touches are limited to another object.</summary>
    public List<SceneObject> alwaysInteractableObjects { get; } = [];

    bool ITouchRule.BlocksEverything => blockAllInput;

    /// <summary>Without a target, everything can be touched.</summary>
    public void AllowOnly(Component owner, SceneObject? target, bool withChildren) => Set(owner, target, withChildren, blocks: false);

    public void BlockAll(Component owner) => Set(owner, null, withChildren: false, blocks: true);

    public void Release() => Set(null, null, withChildren: false, blocks: false);

    bool ITouchRule.Allows(SceneObject target)
    {
        if (onlyInteractableObject == null || target == onlyInteractableObject)
            return true;

        return (onlyInteractableObjectChildrenEnabled && target.IsBelow(onlyInteractableObject))
            || alwaysInteractableObjects.Exists(target.IsBelow);
    }

    protected override void Awake()
    {
        base.Awake();
        Pointers.Rule = this;
    }

    protected override void Update()
    {
        if (owner is { IsDestroyed: true } || onlyInteractableObject is { IsDestroyed: true })
            Release();
    }

    private void Set(Component? owner, SceneObject? target, bool withChildren, bool blocks)
    {
        this.owner = owner;
        onlyInteractableObject = target;
        onlyInteractableObjectChildrenEnabled = withChildren;
        blockAllInput = blocks;
        if (UIFocusController.Instance is { } focus)
            focus.BackEnabled = target == null && !blocks;
    }
}
