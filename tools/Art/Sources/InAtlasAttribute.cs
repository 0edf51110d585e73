namespace EmberAndOath.Art;

/// <summary>Marks a static method that returns sprites, and names their atlas. There is no other list of atlases.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class InAtlasAttribute(string bundle, string atlas) : Attribute
{
    public string Bundle => bundle;

    public string Atlas => atlas;
}
