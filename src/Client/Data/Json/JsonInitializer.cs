using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>Makes the shared conventions the default, so that they also hold where nobody names them, as in the device's store.</summary>
public sealed class JsonInitializer : Component
{
    public static void Initialize() => JsonConvert.DefaultSettings = SharedJson.CreateSettings;

    protected override void Awake() => Initialize();
}
