using System.Reflection;

namespace EmberAndOath.Client;

/// <summary>
/// Marks a static method that builds a screen or a part of one onto a stage, with made-up data. Give every screen two on
/// its first day: an ordinary one, and the worst one. tools/Shots draws them; a test can build them too.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SampleAttribute : Attribute;

/// <summary>A sample by name: GiftSamples.Full is called "Gift.Full".</summary>
public sealed record Sample(string Name, Action<TestStage> Build)
{
    public static IReadOnlyList<Sample> FindAll() =>
    [
        .. from type in typeof(Sample).Assembly.GetTypes()
           from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
           where method.IsDefined(typeof(SampleAttribute))
           let name = $"{type.Name.Replace("Samples", "")}.{method.Name}"
           orderby name
           select new Sample(name, method.CreateDelegate<Action<TestStage>>()),
    ];
}
