/*
 * Starts the server, or records into a folder if the options name one. Exit code 2 means
 * unreadable options, 1 a failed recording and 0 success.
 */
namespace EmberAndOath.Server;

public static class Program
{
    public static async Task<int> Main(string[] args)
    {
        if (ServerOptions.Read(args) is not { } options)
        {
            Console.Error.WriteLine(ServerOptions.USAGE);
            return 2;
        }

        if (options.RecordingFolder is { } folder)
            return Recorder.RecordAll(folder) ? 0 : 1;
        await new Host(options).Run();
        return 0;
    }
}
