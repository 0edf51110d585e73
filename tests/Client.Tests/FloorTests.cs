using System.Text.RegularExpressions;
using Mono.Cecil;

namespace EmberAndOath.Client.Tests;

/// <summary>The folders of the client are ordered in floors. Each may only use its own floor and those below.</summary>
public partial class FloorTests
{
    /// <summary>The lowest first.</summary>
    private static readonly string[][] FLOORS =
    [
        ["Core", "Platform"],
        ["Content"],
        ["Net", "Data"],
        ["Ui"],
        ["Services"],
        ["Wallet"],
        ["Menu", "Setup", "Match", "Shop", "Social", "Events", "Profile", "Engagement", "Casual"],
        ["Shell"],
    ];

    /// <summary>
    /// Types that may use a type of a higher floor. "*" is every type from the floor of the screens upwards. Prefer a signal or an interface.
    /// </summary>
    private static readonly (string From, string To)[] EXCEPTIONS =
    [
        // Any screen may start the game anew, for instance after an error, and may react when that happens.
        ("*", nameof(StartController)),
        ("*", nameof(GameResetManager)),

        // The hub's events have screens as parameters.
        (nameof(EventsManager), nameof(UIViewController)),

        // It shows an alert if the player's files can't be written, because any screen may have asked it to save.
        (nameof(PersistentData), nameof(AlertViewController)),
    ];

    [Fact]
    public void No_folder_knows_a_floor_above_its_own()
    {
        Dictionary<string, int> floors = FloorsOfTypes();
        int screens = floors[nameof(UIViewController)];
        using ModuleDefinition client = ModuleDefinition.ReadModule(typeof(StartScene).Assembly.Location);

        IEnumerable<string> upwards =
            from type in client.GetTypes()
            let user = OutermostName(type)
            where floors.ContainsKey(user)
            from used in TypesUsedBy(type).SelectMany(WithArguments).Where(used => used.Scope == client).Select(OutermostName)
            where floors.GetValueOrDefault(used) > floors[user]
            where !EXCEPTIONS.Contains((user, used)) && !(floors[user] >= screens && EXCEPTIONS.Contains(("*", used)))
            select $"{user} reaches up to {used}";

        string[] found = [.. upwards.Distinct().Order()];
        Assert.True(found.Length == 0, string.Join("\n", found));
    }

    private static Dictionary<string, int> FloorsOfTypes()
    {
        string client = Path.GetFullPath(Path.Combine(Resources.PathOf("Fonts"), "../../src/Client"));
        Dictionary<string, int> floors = [];
        foreach (string folder in Directory.EnumerateDirectories(client).Where(folder => Path.GetFileName(folder) is not ("bin" or "obj")))
        {
            int floor = Array.FindIndex(FLOORS, names => names.Contains(Path.GetFileName(folder)));
            Assert.True(floor >= 0, $"{folder} is on no floor");
            foreach (string file in Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories).Where(file => !file.Contains("Sample")))
            {
                foreach (Match declaration in Declarations().Matches(File.ReadAllText(file)))
                    floors[declaration.Groups["name"].Value] = floor;
            }
        }
        return floors;
    }

    private static IEnumerable<TypeReference?> TypesUsedBy(TypeDefinition type) =>
    [
        type.BaseType,
        .. type.Interfaces.Select(implemented => implemented.InterfaceType),
        .. type.Fields.Select(field => field.FieldType),
        .. type.Methods.SelectMany(TypesInSignature),
        .. type.Methods.Where(method => method.HasBody).SelectMany(method => method.Body.Instructions).SelectMany(step => step.Operand switch
        {
            TypeReference named => [named],
            GenericInstanceMethod call => [call.DeclaringType, .. call.GenericArguments],
            MemberReference member => [member.DeclaringType],
            _ => Array.Empty<TypeReference>(),
        }),
    ];

    private static IEnumerable<TypeReference> TypesInSignature(MethodDefinition method) =>
        [method.ReturnType, .. method.Parameters.Select(parameter => parameter.ParameterType)];

    private static IEnumerable<TypeReference> WithArguments(TypeReference? type) => type switch
    {
        null or GenericParameter => [],
        GenericInstanceType generic => [generic.ElementType, .. generic.GenericArguments.SelectMany(WithArguments)],
        TypeSpecification arrayOrReference => WithArguments(arrayOrReference.ElementType),
        _ => [type],
    };

    private static string OutermostName(TypeReference type) => type.DeclaringType is { } outer ? OutermostName(outer) : type.Name.Split('`')[0];

    [GeneratedRegex(@"^(public|internal)[\w ]*? (class|enum|interface|record struct|record|struct) (?<name>\w+)", RegexOptions.Multiline)]
    private static partial Regex Declarations();
}
