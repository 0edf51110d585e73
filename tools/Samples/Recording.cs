using System.Reflection;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

/// <summary>
/// Answers of the stand-in server, recorded when it was built. Samples take their player and their lists from them, and need no server.
/// </summary>
public static class Recording
{
    private static readonly string FOLDER = typeof(Recording).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .Single(fact => fact.Key == "ServerFolder").Value!;

    /// <summary>The payload as it was answered, unpacked.</summary>
    public static string Text(string name) => File.ReadAllText(Path.Combine(FOLDER, "recording", name + ".json"));

    /// <summary>The payload, or one of its members: <c>Read&lt;List&lt;UserInfo&gt;&gt;("users", "users")</c>.</summary>
    public static T Read<T>(string name, string? member = null) =>
        member == null ? SharedJson.Read<T>(Text(name)) : SharedJson.Read<T>(SharedJson.Read<JObject>(Text(name))[member]);

    /// <summary>Gives the game the initial data of one of the five accounts, and sets the stage's clock to the recording's.</summary>
    public static UserInfo SignIn(this TestStage stage, string account = "veteran")
    {
        PlatformServices.Advertising = new SampleAdvertising();
        JObject data = Read<JObject>(account);
        stage.SetClock((long)data["gameData"]!["serverTime"]!);
        if (!InformationController.HasInstance)
            stage.Root.AddChild(new SceneObject("Records", new InformationController()));
        InformationController information = InformationController.Instance;
        information.Initialize(
            SharedJson.Read<UserInfo>(data["userInfo"]), SharedJson.Read<GameData>(data["gameData"]), (long)data["rejoinMatchId"]!,
            SharedJson.Read<Dictionary<long, UserPresence>>(data["userPresences"]));
        return information.UserInfo;
    }
}
