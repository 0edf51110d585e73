using System.Runtime.CompilerServices;

namespace EmberAndOath.Client.Tests;

/// <summary>
/// A test that begins with fresh shared state and an empty folder for its files, and leaves nothing behind. A
/// <see cref="TestStage"/> does the same.
/// </summary>
public abstract class ClientTest : IDisposable
{
    protected ClientTest() => SharedState.Reset();

    public virtual void Dispose()
    {
        SharedState.Reset();
        GC.SuppressFinalize(this);
    }

    [ModuleInitializer]
    internal static void ReadEnglishOnEachMachine() => SystemLanguage.Code = "en";

    [ModuleInitializer]
    internal static void UnpackEachPictureOnce() => Pictures.Unpacked = new();

    [ModuleInitializer]
    internal static void KeepAwayFromThePlayersFiles()
    {
        string root = Directory.CreateTempSubdirectory("client-tests").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(root, recursive: true);
        SharedState.Register(UseNewFolders);
        UseNewFolders();

        void UseNewFolders()
        {
            string folder = Path.Combine(root, Guid.NewGuid().ToString("N"));
            Folders.Persistent = Path.Combine(folder, "persistent");
            Folders.Cache = Path.Combine(folder, "cache");
        }
    }
}
