using System.Diagnostics;
using System.Reflection;

namespace EmberAndOath.Engine;

/// <summary>The engine exists once in a process, so tools that want to do several things at once start themselves again.</summary>
public static class OwnProgram
{
    /// <summary>How many such processes a machine can take while it stays usable.</summary>
    public static int AtOnce => Math.Max(1, Environment.ProcessorCount / 2);

    /// <summary>The caller reads the output. Errors go to the same place as those of this process.</summary>
    public static ProcessStartInfo Again(params IEnumerable<string> arguments)
    {
        bool isHosted = Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet";
        return new ProcessStartInfo(Environment.ProcessPath!, isHosted ? arguments.Prepend(Assembly.GetEntryAssembly()!.Location) : arguments)
        {
            RedirectStandardOutput = true,
        };
    }
}
