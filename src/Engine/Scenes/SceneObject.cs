namespace EmberAndOath.Engine;

/// <summary>
/// A thing in a scene: a name, a place, components that give it behaviour, and children. It comes to life when it is
/// added below an object that is alive; until then a whole tree can be built and filled in peace.
/// </summary>
public sealed class SceneObject : SceneItem
{
    private readonly List<SceneObject> children = [];
    private SceneObject[]? childrenCopy;
    private Component[] components = [];
    private bool active = true;
    private int layer;
    private bool dying;

    public SceneObject(string name = "", params ReadOnlySpan<Component> components) : this(name, new Transform())
    {
        foreach (Component component in components)
            Add(component);
    }

    private SceneObject(string name, Transform transform)
    {
        Name = name;
        Transform = transform;
        transform.SceneObject = this;
    }

    /// <summary>An object for the interface: its place is a rectangle within its parent's.</summary>
    public static SceneObject WithRect(string name) => new(name, new RectTransform());

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    public Transform Transform { get; }

    public RectTransform? Rect => Transform as RectTransform;

    public SceneObject? Parent { get; private set; }

    /// <summary>The scene that the object lives in; null while its tree is only being built.</summary>
    public Scene? Scene => Parent is null ? ownScene : Parent.Scene;

    internal Scene? ownScene;

    /// <summary>A number from 0 to 31 by which cameras choose what they show.</summary>
    public int Layer
    {
        get => layer;
        set => WorldPainter.Change(ref layer, value is >= 0 and <= 31 ? value : throw new ArgumentOutOfRangeException(nameof(value)));
    }

    /// <summary>The object's own switch. Its activity also depends on all its parents.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed)
                return;

            active = value;
            UpdateLife();
            Changed();
        }
    }

    /// <summary>Whether it is alive: switched on, as are all its parents, and part of a loaded scene.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>The children at this moment, the last one in front. Safe to loop over while they change.</summary>
    public ReadOnlySpan<SceneObject> Children => childrenCopy ??= [.. children];

    public int ChildCount => children.Count;

    public ReadOnlySpan<Component> Components => components;

    /// <summary>Where it stands among its siblings; later ones are drawn above earlier ones.</summary>
    public int SiblingIndex
    {
        get => Parent is null ? 0 : Parent.children.IndexOf(this);
        set
        {
            if (Parent is null)
                return;

            int target = Math.Clamp(value, 0, Parent.children.Count - 1);
            if (Parent.children[target] == this)
                return;

            Parent.children.Remove(this);
            Parent.children.Insert(target, this);
            Parent.ChildrenChanged();
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>Puts a behaviour on this object. It wakes at once if the object is alive.</summary>
    public T Add<T>(T component) where T : Component
    {
        if (component.SceneObject is not null)
            throw new InvalidOperationException($"{component.GetType().Name} already sits on {component.SceneObject.Path}");

        component.SceneObject = this;
        components = [.. components, component];
        if (ActiveInHierarchy)
            component.ComeAlive();
        Changed();
        return component;
    }

    public SceneObject AddChild(SceneObject child)
    {
        child.SetParent(this, keepWorldPlace: false);
        return child;
    }

    /// <summary>Adds a widget, together with the object it brought along.</summary>
    public T AddChild<T>(T widget) where T : Widget
    {
        widget.SceneObject.SetParent(this, keepWorldPlace: false);
        return widget;
    }

    /// <summary>Moves the object below another one, as its last child.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = true)
    {
        if (ReferenceEquals(parent, Parent) || IsDestroyed)
            return;

        for (SceneObject? above = parent; above is not null; above = above.Parent)
        {
            if (ReferenceEquals(above, this))
                throw new InvalidOperationException($"{Path} can't be below itself");
        }

        Transform.WorldPlace place = keepWorldPlace && Parent is not null ? Transform.RememberPlace() : default;
        if (Parent is { } old)
        {
            old.children.Remove(this);
            old.ChildrenChanged();
        }

        Parent = parent;
        parent?.children.Add(this);
        parent?.ChildrenChanged();
        Transform.ParentChanged(keepWorldPlace, place);
        UpdateLife();
        Changed();
    }

    /// <summary>Takes effect at the end of the frame; from then on the object equals null.</summary>
    public void Destroy()
    {
        if (dying || IsDestroyed)
            return;

        dying = true;
        Scenes.DestroyLater(this);
    }

    public T? Get<T>() where T : class
    {
        foreach (Component component in components)
        {
            if (component is T wanted)
                return wanted;
        }

        return null;
    }

    /// <summary>The nearest component of a type on this object or among its parents.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (SceneObject? at = this; at is not null; at = at.Parent)
        {
            if (at.Get<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The first component of a type on this object or below it, in tree order.</summary>
    public T? GetBelow<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !Active)
            return null;

        if (Get<T>() is { } own)
            return own;

        foreach (SceneObject child in Children)
        {
            if (child.GetBelow<T>(includeInactive) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>All components of a type on this object and below it, in tree order.</summary>
    public List<T> GetAllBelow<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    public SceneObject? FindChild(string name)
    {
        foreach (SceneObject child in children)
        {
            if (child.Name == name)
                return child;
        }

        return null;
    }

    /// <summary>The first active object with a tag, this one or below it.</summary>
    public SceneObject? FindTag(string tag)
    {
        if (!Active || Tag == tag)
            return Active ? this : null;

        foreach (SceneObject child in Children)
        {
            if (child.FindTag(tag) is { } found)
                return found;
        }

        return null;
    }

    public bool IsBelow(SceneObject? other)
    {
        for (SceneObject? at = this; at is not null; at = at.Parent)
        {
            if (ReferenceEquals(at, other))
                return true;
        }

        return false;
    }

    public void SetLayerRecursively(int newLayer)
    {
        Layer = newLayer;
        foreach (SceneObject child in Children)
            child.SetLayerRecursively(newLayer);
    }

    /// <summary>All names from the scene down, for log lines.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    public override string ToString() => Path;

    /// <summary>Brings this object and all below it to life, or ends it, as its switch and its parents say.</summary>
    internal void UpdateLife()
    {
        bool alive = active && !IsDestroyed && (Parent is null ? ownScene is { IsLoaded: true } : Parent.ActiveInHierarchy);
        if (alive == ActiveInHierarchy)
            return;

        ActiveInHierarchy = alive;
        if (alive)
        {
            // Any of these may switch the object off again; the inner call then did all that was to do.
            foreach (Component component in components)
            {
                if (!ActiveInHierarchy)
                    return;
                component.ComeAlive();
            }

            foreach (SceneObject child in Children)
            {
                if (!ActiveInHierarchy)
                    return;
                child.UpdateLife();
            }
        }
        else
        {
            foreach (Component component in components)
                component.GoToSleep();
            foreach (SceneObject child in Children)
                child.UpdateLife();
        }
    }

    /// <summary>
    /// Ends it at once, with all listeners and routines. Only for objects that none of the running code belongs to; the others are safe with
    /// <see cref="Destroy"/>.
    /// </summary>
    public void DestroyNow()
    {
        if (IsDestroyed)
            return;

        active = false;
        UpdateLife();
        DestroyAll();
        SceneObject? parent = Parent;
        Parent = null;
        if (parent is { IsDestroyed: false })
        {
            parent.children.Remove(this);
            parent.ChildrenChanged();
        }
    }

    internal void Forget(Component component)
    {
        components = [.. components.Where(other => !ReferenceEquals(other, component))];
        Changed();
    }

    private void DestroyAll()
    {
        foreach (SceneObject child in Children)
            child.DestroyAll();
        foreach (Component component in components)
            component.EndLife();
        IsDestroyed = true;
        Transform.Dispose();
    }

    private void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!includeInactive && !Active)
            return;

        foreach (Component component in components)
        {
            if (component is T wanted)
                found.Add(wanted);
        }

        foreach (SceneObject child in Children)
            child.Collect(found, includeInactive);
    }

    private void ChildrenChanged()
    {
        childrenCopy = null;
        Rect?.ContentChanged();
    }

    // Coming, going and moving between parents changes what the parent shows and how it arranges it.
    private void Changed()
    {
        if (Rect is not { } rect)
            return;

        rect.LookChanged();
        rect.Moved();
        rect.LayoutChanged();
    }
}
