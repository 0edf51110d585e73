namespace EmberAndOath.Art;

/// <summary>Marks a static method that returns sprites, and says where they go. An atlas exists because a recipe names it.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class InAtlasAttribute(string bundle, string atlas) : Attribute
{
    public string Bundle => bundle;

    public string Atlas => atlas;
}
