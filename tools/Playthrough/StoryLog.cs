namespace EmberAndOath.Playthrough;

/// <summary>The game's log during a story. What went well is nothing to read; what led to an error is.</summary>
internal sealed class StoryLog
{
    private readonly List<string> lines = [];
    private readonly List<string> expected = [];
    private string? error;

    /// <summary>Takes the errors, which then no longer end the story.</summary>
    public Action<string>? OnError { get; set; }

    public IReadOnlyList<string> Lines
    {
        get
        {
            lock (lines)
                return [.. lines];
        }
    }

    /// <summary>From now on errors with this in them belong to the story.</summary>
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

    // Samples load whatever they ask for, so only a story finds the atlas that is missing from a scene's list.
    private static bool IsAboutAMissingPicture(LogLevel level, string line) => level == LogLevel.WARNING && line.StartsWith("Atlas ");
}
