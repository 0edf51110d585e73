/*
 * Handles the requests that create, open, link, unlink and delete accounts. Most handlers let
 * Provider work out from the request's path which provider is meant and read the identity from its
 * members, then use the shared Identities to find or change its owner. Registering and
 * authenticating end by opening a session, which is handed back through the call. Provider.Show
 * keeps the account's visible record in step with the stored identities, so the two must be
 * changed together. Discord is separate: its id lives in the user's info.
 */
namespace EmberAndOath.Server;

/// <summary>
/// Creates accounts, signs users in, and links more providers to an account. The providers are pretend, so every identity that a
/// client sends is accepted; only an e-mail address needs a password.
/// </summary>
public sealed class SignIn : Area
{
    public const string PROTOCOL_VERSION = "72";

    private Identities Identities => World.Part<Identities>();

    public override void Forget(User user) => Identities.Remove(user.Id);

    [Handles("/api/balancer/checkVersion")]
    private static void CheckVersion(string protocolVersion) => Require(protocolVersion == PROTOCOL_VERSION, Result.NEED_UPDATE);

    [Handles("/api/auth/registerGuest"), Handles("/api/auth/registerWith*")]
    private void Register(Call call, string protocolVersion, string? alias = null, string? password = null)
    {
        Provider provider = Provider.Of(call);
        string identity = provider.IdentityIn(call);
        // Identities.Add relies on this check, since it hashes an e-mail's password without
        // testing for null. The checks precede NextId and Create, so a refused request leaves no
        // account behind.
        Require(!provider.HasPassword || !string.IsNullOrEmpty(password));
        Require(Identities.Find(provider, identity) == null, Result.SOCIAL_ID_ALREADY_IN_USE);

        long userId = World.NextId();
        // A missing or too short alias becomes \"Player\" and the id, so user 57 is called
        // Player57. One that is too long is cut to LONGEST characters.
        alias = alias is { Length: >= Aliases.SHORTEST } ? alias[..Math.Min(alias.Length, Aliases.LONGEST)] : $"Player{userId}";
        User user = Get<Newcomers>().Create(userId, alias);
        user.Account.protocolVersion = protocolVersion;
        Identities.Add(provider, identity, user.Id, password);
        provider.Show(user.Account, identity, call);
        call.NewSession = Realm.Sessions.Open(user);
    }

    [Handles("/api/auth/authenticateAsGuest"), Handles("/api/auth/authenticateWith*")]
    private void Authenticate(Call call, string? password = null)
    {
        Provider provider = Provider.Of(call);
        call.NewSession = Realm.Sessions.Open(OwnerOf(provider, provider.IdentityIn(call), password));
    }

    /// <summary>With <paramref name="requireExistingAccount"/> the player changes to the account that has this identity already.</summary>
    [Handles("/api/auth/linkWith*")]
    private void Link(User user, Call call, bool requireExistingAccount = false, string? password = null)
    {
        Provider provider = Provider.Of(call);
        string identity = provider.IdentityIn(call);
        // In this mode nothing is linked: the session is opened for the identity's owner, who may
        // be someone other than the user making the call.
        if (requireExistingAccount)
        {
            call.NewSession = Realm.Sessions.Open(OwnerOf(provider, identity, password));
            return;
        }

        Require(!provider.HasPassword || !string.IsNullOrEmpty(password));
        // An identity without an owner falls back to the caller's own id and passes, as does one
        // the caller already has. Only another user's id fails.
        Require((Identities.Find(provider, identity)?.userId ?? user.Id) == user.Id, Result.SOCIAL_ID_ALREADY_IN_USE);
        // Removing first leaves the user one identity per provider, so linking a second address
        // replaces the first.
        Identities.Remove(user.Id, provider);
        Identities.Add(provider, identity, user.Id, password);
        provider.Show(user.Account, identity, call);
        user.Account.linkRewardGiven = true;
    }

    [Handles("/api/auth/unlink*")]
    private void Unlink(User user, Call call)
    {
        Provider provider = Provider.Of(call);
        Identities.Remove(user.Id, provider);
        provider.Show(user.Account, null, call);
    }

    [Handles("/api/auth/getXsollaLinkData")]
    private static Reply GetLinkData(User user) => Reply.Body(new { userId = user.Id });

    /// <summary>The link in the confirmation e-mail leads here. The payload is the answer of <see cref="GetLinkData"/>.</summary>
    [Handles("/api/users/confirmEmailXsolla")]
    private void ConfirmEmail(string payload, string? confirm = null) =>
        Push.To(World.GetUser((long)JObject.Parse(payload)["userId"]!), "EMAIL_CONFIRMED");

    [Handles("/api/auth/changePassword")]
    private void ChangePassword(User user, string password)
    {
        // The stored digest can't be turned back into an address, so the identity is rebuilt from
        // the account's e-mail, which therefore must be set.
        Require(user.Account.email != null && password.Length > 0);
        Identities.Remove(user.Id, Provider.EMAIL);
        Identities.Add(Provider.EMAIL, user.Account.email, user.Id, password);
    }

    [Handles("/api/auth/removeAccount")]
    private void RemoveAccount(User user)
    {
        // The areas are told while the user is still in the world, so their Forget methods can
        // look the user up. Friends lose their side of the friendship afterwards and are each
        // notified.
        Realm.Tell(area => area.Forget(user));
        Realm.Sessions.CloseAll(user);
        World.users.Remove(user.Id);
        foreach (User friend in World.FindUsers(user.info.userFriendships.Keys))
        {
            friend.info.userFriendships.Remove(user.Id);
            Push.Friendship(friend, user.Id);
        }

        if (World.ClanOf(user) is { } clan)
            World.Recount(clan);
    }

    [Handles("/api/discord/linkWithDiscord")]
    private Reply LinkWithDiscord(User user, string code)
    {
        Require(code.Length > 0, Result.NO_CODE_FOUND);
        // The id is derived from the code, so the same code yields the same id again, and the
        // check below can detect that another user has it.
        string discordUserId = Sessions.Digest(code)[..18];
        Require(World.Users.All(other => other == user || other.info.discordUserId != discordUserId), Result.SOCIAL_ID_ALREADY_IN_USE);
        user.info.discordUserId = discordUserId;
        return Reply.Plain(new { discordUserId, userId = user.Id });
    }

    [Handles("/api/discord/unlinkDiscord")]
    private static void UnlinkDiscord(User user)
    {
        Require(user.info.discordUserId != null, Result.NO_LINK_FOUND);
        user.info.discordUserId = null;
    }

    /// <summary>
    /// Finds the user behind an identity for signing in and for switching accounts. An unknown
    /// identity gives ACCOUNT_NOT_FOUND, a rejected password AUTHENTICATION_FAILED.
    /// </summary>
    private User OwnerOf(Provider provider, string identity, string? password)
    {
        Identity? known = Identities.Find(provider, identity);
        Require(known != null, Result.ACCOUNT_NOT_FOUND);
        Require(known.Accepts(password), Result.AUTHENTICATION_FAILED);
        return World.GetUser(known.userId, Result.ACCOUNT_NOT_FOUND);
    }
}
