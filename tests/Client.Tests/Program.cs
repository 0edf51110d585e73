namespace EmberAndOath.Client.Tests;

/// <summary>What needs a process of its own starts this assembly, with a word that no test runner says.</summary>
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
