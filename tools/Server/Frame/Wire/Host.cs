/*
 * Runs the server from start to stop: it reads or creates the world, opens the port on the
 * loopback address and then beats the desk until the application is stopping. Serve passes
 * websocket requests on the socket path to Link and all others to HttpExchange, both with the same
 * desk.
 */
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Hosting;

namespace EmberAndOath.Server;

/// <summary>Listens on the port, and calls <see cref="Desk.Beat"/> regularly for everything that happens without a request.</summary>
public sealed class Host(ServerOptions options)
{
    private const string SOCKET_PATH = "/api/server/ws";
    private static readonly TimeSpan BEAT = TimeSpan.FromMilliseconds(50);

    public async Task Run()
    {
        WorldFile? file = options.WorldFile is { } path ? new(path) : null;
        // Seed and Stopped matter only when no world comes from the file.
        var desk = new Desk(file?.Read() ?? World.Empty(options.Seed, Clock.RealNow, !options.Stopped), file);
        if (options.MischiefSeed is { } seed)
            desk.Faults.StartMischief(seed);

        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, options.Port));
        await using WebApplication app = builder.Build();
        CancellationToken ending = app.Lifetime.ApplicationStopping;
        app.UseWebSockets();
        app.Run(context => Serve(context, desk, ending));
        await app.StartAsync();
        Console.WriteLine($"listening on {app.Urls.Single()}");

        // Standard input ends when the process that holds its other end closes it or exits, and
        // the server then stops too.
        if (options.Attached)
            _ = Console.OpenStandardInput().CopyToAsync(Stream.Null).ContinueWith(_ => app.Lifetime.StopApplication());
        // WaitOne is false when the 50 ms pass, which makes a beat, and true once stopping begins.
        while (!ending.WaitHandle.WaitOne(BEAT))
            desk.Beat();
        // Saves what changed since the last regular save, whatever the interval.
        desk.Save();
        await app.StopAsync();
    }

    private static async Task Serve(HttpContext context, Desk desk, CancellationToken ending)
    {
        using CancellationTokenRegistration hangUp = ending.Register(context.Abort);
        if (context.Request.Path == SOCKET_PATH && context.WebSockets.IsWebSocketRequest)
            await Link.Serve(context, desk);
        else
            await HttpExchange.Serve(context, desk);
    }
}
