namespace EmberAndOath.Client;

/// <summary>Something on the map that can be tapped or held.</summary>
public abstract class ClickableMapElement : Component
{
    public virtual void OnClick() { }

    public virtual void OnHeldClick() { }
}
