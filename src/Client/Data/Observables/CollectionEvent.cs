namespace EmberAndOath.Client;

public enum CollectionEvent
{
    Add = 0,
    Remove = 1,

    /// <summary>Filled anew by the server.</summary>
    Updated = 2,
    Clear = 3,
}
