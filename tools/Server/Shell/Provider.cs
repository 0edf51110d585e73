namespace EmberAndOath.Server;

/// <summary>A service or method for signing in.</summary>
/// <param name="Name">The end of its requests' paths.</param>
/// <param name="Field">The member of its requests that holds the identity.</param>
/// <param name="Show">Writes the identity, or null when it is unlinked, into the account's record.</param>
public sealed record Provider(string Name, string Field, Action<AccountInfo, string?, Call> Show)
{
    public static readonly Provider EMAIL = new("Email", "email", (account, address, _) => account.email = address);

    private static readonly Provider[] ALL =
    [
        EMAIL,
        new("Guest", "deviceId", (_, _, _) => { }),
        new("Steam", "steamId", (_, _, _) => { }),
        new("Facebook", "facebookToken", (account, token, _) => account.facebookId = token == null ? null : Sessions.Digest(token)[..16]),
        new("GooglePlay", "googlePlayId", (account, id, _) => account.googlePlayId = id),
        new("GameCenter", "gameCenterId", (account, id, _) => account.gameCenterId = id),
        new("AppleSignIn", "appleUserId",
            (account, id, call) =>
            {
                account.appleUserId = id;
                account.appleEmail = (string?)call.Members!["appleEmail"];
            }),

        // The pretend service's token ends with the address, after a colon.
        new("Xsolla", "accessToken", (account, token, _) => account.xsollaEmail = token?.Split(':')[^1]),
    ];

    public bool HasPassword => this == EMAIL;

    public static Provider Of(Call call) => ALL.FirstOrDefault(provider => call.Name.EndsWith(provider.Name, StringComparison.Ordinal))
        ?? throw new ProtocolException("the server doesn't know this provider");

    public string IdentityIn(Call call) => (string?)call.Members![Field] switch
    {
        null => throw new ProtocolException($"\"{Field}\" is missing"),
        "" => throw new Refusal(),
        var identity => identity,
    };
}
