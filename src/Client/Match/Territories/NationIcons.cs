namespace EmberAndOath.Client;

/// <summary>Marks the object that holds the chip and the icons of a territory.</summary>
public sealed class NationIcons : Component;
