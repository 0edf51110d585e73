namespace EmberAndOath.Playthrough;

/// <summary>The game's log during a story. It is only printed when the story fails.</summary>
internal sealed class StoryLog
{
    private readonly List<string> lines = [];
    private readonly List<string> expected = [];
    private string? error;

    /// <summary>Called with each error, if set. Then errors don't end the story.</summary>
    public Action<string>? OnError { get; set; }

    public IReadOnlyList<string> Lines
    {
        get
        {
            lock (lines)
                return [.. lines];
        }
    }

    /// <summary>From now on, ignores errors that contain this text.</summary>
    public void ExpectError(string part)
    {
        lock (lines)
            expected.Add(part);
    }

    /// <summary>Any thread may log.</summary>
    public void Write(LogLevel level, string line)
    {
        lock (lines)
        {
            lines.Add(level == LogLevel.INFO ? line : $"{level}: {line}");
            if ((level != LogLevel.ERROR && !IsAboutAMissingPicture(level, line)) || expected.Exists(line.Contains))
                return;

            string whole = level == LogLevel.ERROR ? line : $"{line}\n{Environment.StackTrace}";
            if (OnError != null)
                OnError(whole);
            else
                error ??= whole;
        }
    }

    public void ThrowOnError()
    {
        if (error != null)
            throw new InvalidOperationException($"The game logged an error: {error}");
    }

    // Only stories find an atlas that is missing from a scene's list, because samples load atlases on demand.
    private static bool IsAboutAMissingPicture(LogLevel level, string line) => level == LogLevel.WARNING && line.StartsWith("Atlas ");
}
