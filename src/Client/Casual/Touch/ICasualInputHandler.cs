namespace EmberAndOath.Client;

/// <summary>Hears what the first finger does on the map of the casual game.</summary>
public interface ICasualInputHandler
{
    void OnPointerDown(CasualInputData data);

    void OnPointerUp(CasualInputData data);

    /// <summary>It is lifted on the territory where it went down; <see cref="OnPointerUp"/> follows.</summary>
    void OnPointerClick(CasualInputData data);

    void OnPointerDrag(CasualInputData data);
}
