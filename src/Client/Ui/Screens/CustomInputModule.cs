namespace EmberAndOath.Client;

/// <summary>
/// Lets the player touch one thing only, or nothing, while somebody explains the game. The back key rests as long. When
/// whoever asked for it is destroyed, or the one thing is, everything can be touched again.
/// </summary>
public sealed class CustomInputModule : Singleton<CustomInputModule>, ITouchRule
{
    private Component? owner;

    public SceneObject? onlyInteractableObject { get; private set; }

    public bool onlyInteractableObjectChildrenEnabled { get; private set; }

    public bool blockAllInput { get; private set; }

    /// <summary>These, and all below them, stay in reach while only one thing may be touched.</summary>
    public List<SceneObject> alwaysInteractableObjects { get; } = [];

    bool ITouchRule.BlocksEverything => blockAllInput;

    /// <summary>Without a target everything can be touched.</summary>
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
