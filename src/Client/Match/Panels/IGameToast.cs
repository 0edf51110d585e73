namespace EmberAndOath.Client;

/// <summary>Short messages over the map, one after the other.</summary>
public interface IGameToast
{
    void Show(LocKey locKey, float duration);

    /// <summary>With a text that is ready to be read.</summary>
    void Show(string text, float duration);
}
