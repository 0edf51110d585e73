namespace EmberAndOath.Engine;

/// <summary>
/// A look with its values. Whoever is given a material shares it: a value set on it changes for all of them. Values for one
/// renderer alone are set on <see cref="MaterialRenderer.Values"/>, or on its <see cref="MaterialRenderer.OwnMaterial"/>.
/// </summary>
public sealed class Material(Look look)
{
    public Look Look { get; } = look;

    public MaterialValues Values { get; private init; } = new();

    public Material Copy() => new(Look) { Values = Values.Copy() };
}
