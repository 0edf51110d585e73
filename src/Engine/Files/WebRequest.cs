using System.Net;
using System.Text;

namespace EmberAndOath.Engine;

/// <summary>
/// One request over HTTP. It follows no redirects and keeps no cookies: whoever asks sees every header and decides.
/// The answer arrives on the main thread; a routine can also wait until <see cref="IsDone"/>.
/// </summary>
public sealed class WebRequest
{
    private const int USUAL_ANSWER = 4 << 20;

    private static readonly HttpClient client = new(new SocketsHttpHandler
    {
        AllowAutoRedirect = false,
        UseCookies = false,
        AutomaticDecompression = DecompressionMethods.All,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),   // a server that moves is found again
        ConnectCallback = Connection.Open,
    })
    { Timeout = Timeout.InfiniteTimeSpan };

    private readonly HttpMethod method;
    private readonly HttpContent? body;
    private readonly List<(string Name, string Value)> headers = [];
    private readonly CancellationTokenSource stop = new();
    private Action<WebReply>? done;
    private bool isSent, isAborted;
    private long received, expected;
    private string? saveTo;

    private WebRequest(HttpMethod method, string url, HttpContent? body) => (this.method, Url, this.body) = (method, url, body);

    public string Url { get; }
    public string Method => method.Method;

    /// <summary>How long to wait for the whole answer. A download may take longer as long as something arrives.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(30);

    /// <summary>Bytes, after unpacking. A larger answer counts as none. A download has no limit unless it is given one.</summary>
    public long LargestAnswer { get; set; } = USUAL_ANSWER;

    /// <summary>Null until the answer has arrived.</summary>
    public WebReply? Reply { get; private set; }

    public bool IsDone => Reply != null;

    /// <summary>From 0 to 1; stays 0 while the server hasn't said how much there is.</summary>
    public float Progress
    {
        get
        {
            if (IsDone)
                return 1;

            long all = Volatile.Read(ref expected);
            return all > 0 ? Math.Min(1, (float)Volatile.Read(ref received) / all) : 0;
        }
    }

    public static WebRequest Get(string url) => new(HttpMethod.Get, url, null);

    /// <summary>
    /// Writes the body straight to a file, which appears once it is complete, and only if the server's status says success.
    /// </summary>
    public static WebRequest Download(string url, string path, long largest = long.MaxValue) =>
        new(HttpMethod.Get, url, null) { saveTo = path, LargestAnswer = largest };

    public static WebRequest PostForm(string url, IEnumerable<KeyValuePair<string, string>> fields) =>
        new(HttpMethod.Post, url, new FormUrlEncodedContent(fields));

    public static WebRequest Post(string url, byte[] body, string contentType)
    {
        var content = new ByteArrayContent(body);
        content.Headers.TryAddWithoutValidation("Content-Type", contentType);
        return new WebRequest(HttpMethod.Post, url, content);
    }

    public static WebRequest PostJson(string url, string json) => Post(url, Encoding.UTF8.GetBytes(json), "application/json");

    public void SetHeader(string name, string value)
    {
        headers.RemoveAll(header => header.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        headers.Add((name, value));
    }

    public void Send(Action<WebReply>? done = null)
    {
        if (isSent)
            throw new InvalidOperationException("A request can be sent once.");
        isSent = true;
        this.done = done;
        Task.Run(Run);
    }

    /// <summary>Stops the request. Nobody is called, and a file that was on its way is removed.</summary>
    public void Abort()
    {
        isAborted = true;
        stop.Cancel();
    }

    private async Task Run()
    {
        WebReply reply;
        try
        {
            stop.CancelAfter(Patience);
            reply = await Ask();
        }
        catch (OperationCanceledException)
        {
            reply = isAborted ? WebReply.None("Stopped.") : WebReply.None("The server took too long.", timedOut: true);
        }
        catch (Exception error)
        {
            reply = WebReply.None(error.Message);
        }
        MainThread.Post(() => Finish(reply));
    }

    private void Finish(WebReply reply)
    {
        Reply = reply;
        if (!isAborted)
            done?.Invoke(reply);
    }

    private async Task<WebReply> Ask()
    {
        using var message = new HttpRequestMessage(method, Url) { Content = body };
        foreach ((string name, string value) in headers)
            message.Headers.TryAddWithoutValidation(name, value);
        using HttpResponseMessage response = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, stop.Token);
        Volatile.Write(ref expected, response.Content.Headers.ContentLength ?? 0);

        if (saveTo != null && response.IsSuccessStatusCode)
        {
            await Save(response, saveTo);
            return WebReply.Answer(response, []);
        }
        using var data = new MemoryStream();
        await Receive(response, data, saveTo == null ? LargestAnswer : USUAL_ANSWER);
        return WebReply.Answer(response, data.ToArray());
    }

    private async Task Save(HttpResponseMessage response, string path)
    {
        string unfinished = $"{path}.{Guid.NewGuid():N}";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            await using (FileStream file = File.Create(unfinished))
                await Receive(response, file, LargestAnswer);
            WholeFile.Replace(unfinished, path);
        }
        finally
        {
            File.Delete(unfinished);
        }
    }

    private async Task Receive(HttpResponseMessage response, Stream into, long most)
    {
        await using Stream from = await response.Content.ReadAsStreamAsync(stop.Token);
        byte[] buffer = new byte[81920];
        while (true)
        {
            int read = await from.ReadAsync(buffer, stop.Token);
            if (read == 0)
                return;

            await into.WriteAsync(buffer.AsMemory(0, read), stop.Token);
            if (Interlocked.Add(ref received, read) > most)
                throw new InvalidDataException("The answer is too large.");
            if (saveTo != null)
                stop.CancelAfter(Patience);
        }
    }
}
