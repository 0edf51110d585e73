namespace EmberAndOath.Client;

public enum CollectionEvent
{
    Add = 0,
    Remove = 1,

    /// <summary>The server has sent the whole collection again.</summary>
    Updated = 2,
    Clear = 3,
}
