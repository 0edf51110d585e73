namespace EmberAndOath.Client;

/// <summary>The player, as a sign-in service identifies them. Name and e-mail address may be empty.</summary>
/// <param name="id">Is sent to the game's server. It gives access to the account, so it must never be logged.</param>
public sealed record Identity(string id, string name = "", string email = "")
{
    public override string ToString() => nameof(Identity);
}
