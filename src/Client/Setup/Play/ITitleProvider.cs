namespace EmberAndOath.Client;

/// <summary>A screen that has a name for the title bar it stands under.</summary>
public interface ITitleProvider
{
    /// <summary>In the player's language, before it is prepared for a label.</summary>
    string GetTitle();
}
