using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>Writes an observable as its plain value. When reading, the existing observable is kept and gets the new value.</summary>
public sealed class ObservableSerializer<TObservable, T> : JsonConverter where TObservable : Observable<T>
{
    public override bool CanConvert(Type objectType) => typeof(TObservable).IsAssignableFrom(objectType);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        serializer.Serialize(writer, value is TObservable observable ? observable.Value : null, typeof(T));

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        T value = serializer.Deserialize<T>(reader)!;
        if (existingValue is not TObservable observable)
            return Activator.CreateInstance(objectType, value);
        observable.Value = value;
        return observable;
    }
}
