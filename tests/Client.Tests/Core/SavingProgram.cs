namespace EmberAndOath.Client.Tests;

/// <summary>A program that only saves values, until a test kills it.</summary>
internal static class SavingProgram
{
    public const string SAVE_FOR_EVER = "save-for-ever";
    public const int KEYS = 200;

    public static void Run(string folder, string[] args)
    {
        Folders.Persistent = folder;
        PersistentData.Arguments = args;
        long end = Environment.TickCount64 + 60_000;   // in case the test doesn't kill it
        for (int number = 0; Environment.TickCount64 < end; number++)
        {
            for (int key = 0; key < KEYS; key++)
                PersistentData.SetInt($"key{key}", number);
            PersistentData.Save();
            Console.WriteLine(number);
        }
    }
}
