namespace EmberAndOath.Client;

/// <summary>A view of one element of a list. It may be given another element at any time.</summary>
public interface IPoolObject<in T>
{
    void Initialize(T content);
}
