namespace EmberAndOath.Client;

/// <summary>Marks where a territory's troops stand.</summary>
public sealed class NationIcons : Component;
