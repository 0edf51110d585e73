namespace EmberAndOath.Client;

/// <summary>
/// A view of one element of a list. It is reused, so <see cref="Initialize"/> may be called again with another element.
/// </summary>
public interface IPoolObject<in T>
{
    void Initialize(T content);
}
