namespace EmberAndOath.Client;

/// <summary>Is told what the first finger does on the map of the casual game.</summary>
public interface ICasualInputHandler
{
    void OnPointerDown(CasualInputData data);

    void OnPointerUp(CasualInputData data);

    /// <summary>The finger was lifted on the territory on which it was put down. <see cref="OnPointerUp"/> follows.</summary>
    void OnPointerClick(CasualInputData data);

    void OnPointerDrag(CasualInputData data);
}
