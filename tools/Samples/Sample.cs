using System.Reflection;

namespace EmberAndOath.Client;

/// <summary>
/// Marks a static method that builds a screen or a part of one onto a stage, with made-up data. Give every screen two on
/// its first day: an ordinary one, and the worst one. tools/Shots draws them; a test can build them too. A method without
/// parameters returns a whole table of samples instead.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SampleAttribute : Attribute;

/// <summary>A sample by name: GiftSamples.Full is called "Gift.Full".</summary>
public sealed record Sample(string Name, Action<TestStage> Build)
{
    private static IReadOnlyList<Sample>? all;

    public static IReadOnlyList<Sample> FindAll() => all ??=
    [
        .. from type in typeof(Sample).Assembly.GetTypes()
           from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
           where method.IsDefined(typeof(SampleAttribute))
           from sample in Read(method)
           let name = $"{type.Name.Replace("Samples", "")}.{sample.Name}"
           orderby name
           select sample with { Name = name },
    ];

    /// <summary>A new stage with the sample on it, a second after it was built. It is the same every time.</summary>
    public TestStage Show(int width, int height, Language? language = null)
    {
        var stage = new TestStage(width, height);
        RulesHost.Random = new Random(1);
        if (language != null)
            Localization.SelectedLanguage = language.Value;
        Build(stage);
        if (Scenes.FindFirst<ScreenResolutionAdapter>() is null)
            stage.Root.Add(new ScreenResolutionAdapter());   // as in the game, where narrow windows show everything smaller
        stage.StepSeconds(1);
        return stage;
    }

    private static IEnumerable<Sample> Read(MethodInfo method) => method.GetParameters() is []
        ? (IEnumerable<Sample>)method.Invoke(null, null)!
        : [new Sample(method.Name, method.CreateDelegate<Action<TestStage>>())];
}
