using System.Runtime.InteropServices;

namespace EmberAndOath.Client;

public static class DeviceUtils
{
    private const int LOW_MEMORY = 3000;

    private static readonly int systemMemory = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>Whether the machine has little memory, so that simpler graphics should be used.</summary>
    public static bool LowQuality => DeviceMemory() < LOW_MEMORY;

    /// <summary>The operating system and the kind of processor, as desktops don't report a model.</summary>
    public static string DeviceModel { get; } = $"{RuntimeInformation.OSDescription}, {RuntimeInformation.ProcessArchitecture}";

    /// <summary>Megabytes.</summary>
    public static int DeviceMemory() => systemMemory;
}
