namespace EmberAndOath.Server;

/// <summary>The data that areas save, by the name of its class. A part that was read from the file stays JSON until it is asked for.</summary>
public sealed class Parts : Dictionary<string, object>
{
    public T Get<T>() where T : class, new()
    {
        T part = this.GetValueOrDefault(typeof(T).Name) switch
        {
            T known => known,
            JToken stored => Json.FromToken<T>(stored),
            _ => new T(),
        };
        this[typeof(T).Name] = part;
        return part;
    }
}
