namespace EmberAndOath.Playthrough;

/// <summary>A part of the game as a player goes through it, from where the chapter before ended.</summary>
internal abstract class Chapter
{
    /// <summary>A sentence that is true when everything worked.</summary>
    public abstract string Title { get; }

    /// <summary>Throws where something isn't as it should be.</summary>
    public abstract void Play(LiveGame game);

    protected static void Check(bool isTrue, string complaint)
    {
        if (!isTrue)
            throw new InvalidOperationException(complaint);
    }
}
