namespace EmberAndOath.Client;

/// <summary>An atlas, and the bundle that holds it.</summary>
public readonly record struct SpriteAtlasRef(string bundleName, string spriteAtlasName);
