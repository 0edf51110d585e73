namespace EmberAndOath.Client;

/// <summary>Knows what to do when the player wants to go back. It joins <see cref="UIFocusController"/> while it is open.</summary>
public interface INavigatable
{
    void HandleNavigationBack();
}
