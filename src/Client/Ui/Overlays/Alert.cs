namespace EmberAndOath.Client;

/// <summary>One message or question of the <see cref="AlertViewController"/>. A routine can wait until it has gone.</summary>
public sealed class Alert(string text, AlertButton[] buttons, bool backButtonCloses) : IWait
{
    public string Text => text;

    public AlertButton[] Buttons => buttons;

    public bool BackButtonCloses => backButtonCloses;

    /// <summary>What the back key presses: a lone "OK", or a "No" or "Cancel" that only closes the question. Null if there is neither.</summary>
    public AlertButton? WayOut { get; } = buttons is [{ locKey: LocKey.OK } only] ? only
        : Array.Find(buttons, static button => button is { locKey: LocKey.NO or LocKey.CANCEL, closeAlert: true, callback: null });

    /// <summary>Whether something happens when the player answers it. A mere message has only buttons that close it.</summary>
    public bool IsAwaited { get; } = Array.Exists(buttons, static button => button.callback is not null);

    public bool IsDone { get; internal set; }
}
