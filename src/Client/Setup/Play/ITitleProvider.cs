namespace EmberAndOath.Client;

/// <summary>A screen that tells <see cref="PlayViewController"/> what to write into the title bar.</summary>
public interface ITitleProvider
{
    /// <summary>The title in the player's language. It still has to be prepared for a label.</summary>
    string GetTitle();
}
