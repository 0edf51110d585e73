/*
 * Tests the store with real processes: this assembly is started again as a program that saves
 * without pause, and is killed or left open while the test uses the same files. The program prints
 * a number after each save, which tells the test how far it got.
 */
using System.Diagnostics;

namespace EmberAndOath.Client.Tests;

public sealed class StoreCrashTests : ClientTest
{
    /// <summary>How often the program is killed. The environment variable KILLS changes it.</summary>
    private static readonly int KILLS = int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "16");

    [Fact]
    public void Killed_while_it_saves_the_store_opens_with_the_old_or_the_new_values()
    {
        // The fixed seed gives the same delays, from 0 to 39 milliseconds, in each run.
        var random = new Random(5);
        int[] moments = [.. Enumerable.Range(0, KILLS).Select(_ => random.Next(0, 40))];
        string folder = Folders.Persistent;
        // Each program saves to a file of its own, so they can run side by side. AsOrdered keeps
        // saved[i] together with the file of the same number.
        int[] saved = [.. moments.AsParallel().AsOrdered().Select((moment, i) => KillAfter(moment, $"{i}.data", folder))];

        for (int i = 0; i < KILLS; i++)
        {
            PersistentData.Arguments = ["-persistentData", $"{i}.data"];
            PersistentData.Initialize();
            // A save gives all keys the same number, so a mixture of two saves would leave more
            // than one value here, and a lost key would show as -1.
            int[] values = [.. Enumerable.Range(0, SavingProgram.KEYS).Select(key => PersistentData.GetInt($"key{key}", -1)).Distinct()];
            // The kill can fall between a finished save and the printing of its number. If 12 was
            // printed last, the store may hold 12 or 13.
            Assert.InRange(Assert.Single(values), saved[i], saved[i] + 1);
        }
    }

    [Fact]
    public void A_second_copy_of_the_game_saves_nothing_while_the_first_is_open()
    {
        using Process first = StartSaving(PersistentData.PERSISTENT_DATA, Folders.Persistent);
        // The first line proves that the other copy has saved and so has the store open; without
        // waiting, this copy might come first.
        first.StandardOutput.ReadLine();
        PersistentData.SetInt("second", 1);
        PersistentData.Save();
        Assert.True(PersistentData.IsUsedByAnotherCopy);
        first.Kill();
        first.WaitForExit();

        // Once the first copy has ended the store opens normally. It holds the first copy's keys
        // and not the value that was set here meanwhile.
        PersistentData.Initialize();
        Assert.Equal((false, false, true),
            (PersistentData.IsUsedByAnotherCopy, PersistentData.HasKey("second"), PersistentData.HasKey("key0")));
    }

    private static Process StartSaving(string file, string folder)
    {
        string[] arguments = [typeof(StoreCrashTests).Assembly.Location, SavingProgram.SAVE_FOR_EVER, folder, "-persistentData", file];
        return Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
    }

    /// <summary>The last number that the killed program had finished to save.</summary>
    private static int KillAfter(int milliseconds, string file, string folder)
    {
        using Process process = StartSaving(file, folder);
        // Waiting for the first number makes sure that there is a saved state, and keeps the
        // program's start out of the delay.
        string last = process.StandardOutput.ReadLine()!;
        Thread.Sleep(milliseconds);
        process.Kill();
        // Lines printed before the kill may still wait in the pipe. They are read to the end, or
        // the last number would be too old.
        while (process.StandardOutput.ReadLine() is { } line)
            last = line;
        process.WaitForExit();
        return int.Parse(last);
    }
}
