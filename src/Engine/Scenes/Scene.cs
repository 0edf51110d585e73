namespace EmberAndOath.Engine;

/// <summary>A set of objects that come and go together.</summary>
public sealed class Scene
{
    internal Scene(string name)
    {
        Name = name;
        Root = new SceneObject(name) { ownScene = this };
    }

    public string Name { get; }

    /// <summary>Stands above all objects of the scene, at the world's origin.</summary>
    public SceneObject Root { get; }

    public bool IsLoaded { get; internal set; }
}
