using System.Runtime.InteropServices;

namespace EmberAndOath.Client;

public static class DeviceUtils
{
    private const int LOW_MEMORY = 3000;

    private static readonly int systemMemory = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>Whether to choose the cheaper way to draw.</summary>
    public static bool LowQuality => DeviceMemory() < LOW_MEMORY;

    /// <summary>As much as a computer tells of its kind.</summary>
    public static string DeviceModel { get; } = $"{RuntimeInformation.OSDescription}, {RuntimeInformation.ProcessArchitecture}";

    /// <summary>Megabytes.</summary>
    public static int DeviceMemory() => systemMemory;
}
