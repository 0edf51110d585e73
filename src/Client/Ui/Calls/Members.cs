namespace EmberAndOath.Client;

/// <summary>The values that a request sends, by name.</summary>
internal sealed class Members(object? request)
{
    public T Get<T>(string name) => (T)request!.GetType().GetProperty(name)!.GetValue(request)!;
}
