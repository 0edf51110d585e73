namespace EmberAndOath.Engine;

/// <summary>
/// A line that carries texts both ways. Everything it tells arrives on the main thread, in order, and nothing arrives after
/// <see cref="Close"/>.
/// </summary>
public interface ITextLink
{
    Action? Opened { get; set; }
    Action<string>? TextReceived { get; set; }

    /// <summary>The other side ended the link; gives its code and reason.</summary>
    Action<int, string>? Closed { get; set; }

    /// <summary>The link couldn't be made or broke; gives the cause for the log, and the HTTP status if it was refused, else 0.</summary>
    Action<string, int>? Failed { get; set; }

    bool IsOpen { get; }

    void Open();

    /// <summary>Sends in the order of the calls. Does nothing while the link isn't open.</summary>
    void Send(string text);

    void Close();
}
