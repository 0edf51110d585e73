namespace EmberAndOath.Client.Tests;

/// <summary>Tests that need a process of their own start this assembly with one of these arguments.</summary>
internal static class Program
{
    private static void Main(string[] args)
    {
        if (args is [TestWorker.WORK])
            TestWorker.Serve();
        else if (args is [SavingProgram.SAVE_FOR_EVER, var folder, ..])
            SavingProgram.Run(folder, args);
    }
}
