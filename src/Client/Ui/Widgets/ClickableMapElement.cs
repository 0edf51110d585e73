namespace EmberAndOath.Client;

/// <summary>An object on the map that reacts to clicks.</summary>
public abstract class ClickableMapElement : Component
{
    public virtual void OnClick() { }

    public virtual void OnHeldClick() { }
}
