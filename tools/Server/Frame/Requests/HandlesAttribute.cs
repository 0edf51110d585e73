namespace EmberAndOath.Server;

/// <summary>
/// Makes a method of an <see cref="Area"/> the handler of a kind of message ("CLAIM_REWARD"), of a path ("/api/deck/upgradeCard")
/// or of all paths that begin alike ("/maps/*"). Its parameters are the request's members by name; a <see cref="User"/> is
/// the caller, who must then be signed in. It returns a <see cref="Reply"/> or nothing, and refuses by throwing a <see cref="Refusal"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class HandlesAttribute(string name) : Attribute
{
    public string Name => name;
}
