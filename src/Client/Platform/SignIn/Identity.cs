namespace EmberAndOath.Client;

/// <summary>Who an outside service says the player is. Name and e-mail may be empty.</summary>
/// <param name="id">What the game's server is given. It opens the account, so it never goes into the log.</param>
public sealed record Identity(string id, string name = "", string email = "")
{
    public override string ToString() => nameof(Identity);
}
