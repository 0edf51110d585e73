namespace EmberAndOath.Client;

/// <summary>Handles the back key. While it is open, it is registered in the <see cref="UIFocusController"/>.</summary>
public interface INavigatable
{
    void HandleNavigationBack();
}
