using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>Makes the settings of <see cref="SharedJson"/> the default for JSON that is read or written without any.</summary>
public sealed class JsonInitializer : Component
{
    public static void Initialize() => JsonConvert.DefaultSettings = SharedJson.CreateSettings;

    protected override void Awake() => Initialize();
}
