using System.Reflection;

namespace EmberAndOath.Client.Tests;

public class AccountKeepingTests : OnlineTest
{
    private const string PROTOCOL = Constants.PROTOCOL_VERSION, ADDRESS = "anna@example.org";

    [Fact]
    public void A_guest_registers_once_and_is_found_again_after_the_server_was_restarted()
    {
        // Both server processes get this file, which is the only thing that carries the account
        // from the first to the second.
        string world = Path.Combine(Folders.Persistent, "world.json");
        long userId;
        // The block ends the first process before the second one opens the same world.
        using (var first = new ServerProcess("--world", world))
        {
            Pretend.InstallAll(first.Address);
            Assert.Equal(ConnectionResult.NEED_AUTHENTICATION, Connect());
            Assert.Equal(AuthServiceResult.ACCOUNT_NOT_FOUND, Auth(done => AuthService.AuthenticateAsGuest("my-device", PROTOCOL, done)));
            Assert.Equal(AuthServiceResult.SUCCESS, RegisterGuest("my-device"));
            Assert.Equal(AuthServiceResult.SOCIAL_ID_ALREADY_IN_USE, RegisterGuest("my-device"));
            Assert.Equal(ConnectionResult.SUCCESS, Connect());
            Assert.True(Me.IsTraining() && Me.accountInfo.GetTutorialVariant >= 12);
            userId = Me.accountInfo.userId;
            using var control = new ServerControl(first.Address);
            // A conspicuous amount is set on the server, so that finding it again proves that the
            // economy was saved and not created anew.
            control.Change($"{userId}", new { economyInfo = new { softCurrency = 4711 } });
        }

        using var second = new ServerProcess("--world", world);
        Pretend.InstallAll(second.Address);
        // Connecting works without signing in again, so the session has to outlive the restart as
        // well.
        Assert.Equal(ConnectionResult.SUCCESS, Connect());
        Assert.Equal((userId, 4711), (Me.accountInfo.userId, Me.economyInfo.softCurrency.Value));
        Assert.Equal(AuthServiceResult.SUCCESS, Auth(done => AuthService.AuthenticateAsGuest("my-device", PROTOCOL, done)));
        // The device id is enough to sign in as a guest, so the saved world must not contain it in
        // readable form.
        Assert.DoesNotContain("my-device", File.ReadAllText(world));
    }

    [Fact]
    public void A_linked_identity_opens_one_account_until_it_is_unlinked()
    {
        ConnectAs(Accounts.VETERAN);
        Assert.Equal(AuthServiceResult.SUCCESS, LinkGooglePlay(changesAccount: false));

        ConnectAs(Accounts.RECRUIT);
        Assert.Equal(AuthServiceResult.SOCIAL_ID_ALREADY_IN_USE, LinkGooglePlay(changesAccount: false));
        // With changesAccount the client moves to the account that already holds the identity. The
        // recruit's session thus becomes the veteran's, and the next Connect finds Aurelia with
        // play-1.
        Assert.Equal(AuthServiceResult.SUCCESS, LinkGooglePlay(changesAccount: true));
        Connect();
        Assert.Equal(("Aurelia", "play-1"), (Me.accountInfo.alias.Value, Me.accountInfo.googlePlayId));

        Assert.Equal(AuthServiceResult.SUCCESS, Auth(done => AuthService.UnlinkGooglePlay(done)));
        // After unlinking, the same identity must lead to no account at all, not back to the
        // recruit.
        Assert.Equal(AuthServiceResult.ACCOUNT_NOT_FOUND, Auth(done => AuthService.AuthenticateWithGooglePlay("play-1", done)));
    }

    [Theory]
    [InlineData("Facebook")]
    [InlineData("GameCenter")]
    [InlineData("AppleSignIn")]
    [InlineData("Steam")]
    [InlineData("Email")]
    public void Each_provider_registers_links_and_unlinks_by_the_fields_that_the_server_expects(string provider)
    {
        Assert.Equal(AuthServiceResult.ACCOUNT_NOT_FOUND, AuthByName($"AuthenticateWith{provider}"));
        // The steps build on each other: registering creates the account, unlinking frees the
        // identity while the session stays, and linking attaches it again. The step is part of the
        // compared pair, so a failure names it.
        foreach (string step in new[] { "RegisterWith", "AuthenticateWith", "Unlink", "LinkWith", "AuthenticateWith", "Unlink" })
            Assert.Equal((step, AuthServiceResult.SUCCESS), (step, AuthByName(step + provider)));
        Assert.Equal(AuthServiceResult.ACCOUNT_NOT_FOUND, AuthByName($"AuthenticateWith{provider}"));
    }

    [Fact]
    public void Discord_is_linked_by_a_code_and_refuses_with_its_own_numbers()
    {
        ConnectAs(Accounts.VETERAN);
        (DiscordServiceResult result, string? id) = Ask<DiscordServiceResult, string?>(done => DiscordService.LinkWithDiscord("code", done));
        // The id handed to the callback has to be the one that the server has stored for the
        // account.
        Assert.Equal((DiscordServiceResult.SUCESS, Server.Read(Accounts.VETERAN).discordUserId), (result, id));
        Assert.Equal(DiscordServiceResult.SUCESS, Ask<DiscordServiceResult>(done => DiscordService.UnlinkDiscord(done)));
        Assert.Equal(DiscordServiceResult.NO_LINK_FOUND, Ask<DiscordServiceResult>(done => DiscordService.UnlinkDiscord(done)));
    }

    [Fact]
    public void An_address_needs_its_latest_password_and_is_hidden_from_others()
    {
        Assert.Equal(AuthServiceResult.SUCCESS, Auth(done => AuthService.RegisterWithEmail(ADDRESS, "first", "Anna", PROTOCOL, done)));
        // Changing the password needs no old one here, as it acts on the session opened by the
        // registration.
        Assert.Equal(AuthServiceResult.SUCCESS, Auth(done => AuthService.ChangePassword("second", done)));
        Assert.Equal(AuthServiceResult.AUTHENTICATION_FAILED, Auth(done => AuthService.AuthenticateWithEmail(ADDRESS, "first", done)));
        Assert.Equal(AuthServiceResult.SUCCESS, Auth(done => AuthService.AuthenticateWithEmail(ADDRESS, "second", done)));

        ConnectAs(Accounts.RECRUIT);
        (_, List<UserInfo>? found) = Ask<UserModuleResult, List<UserInfo>?>(done => UserModule.GetBatchedUserInfo([], null, "anna", done));
        // The search still finds Anna by name, but the record that another player receives must
        // lack the address.
        Assert.Null(Assert.Single(found!).accountInfo.email);
    }

    [Fact]
    public void A_removed_account_is_gone_with_its_session()
    {
        RegisterGuest("my-device");
        Assert.Equal(AuthServiceResult.SUCCESS, Auth(done => AuthService.RemoveAccount(done)));

        Assert.Equal(ConnectionResult.NEED_AUTHENTICATION, Connect());
        // Registering the same device succeeds only if the removal has also released its identity.
        // Otherwise the answer would be SOCIAL_ID_ALREADY_IN_USE.
        Assert.Equal(AuthServiceResult.SUCCESS, RegisterGuest("my-device"));
    }

    private AuthServiceResult Auth(Action<Action<AuthServiceResult>> ask) => Ask(ask);

    /// <summary>Calls the operation of this name, with the same address for every text, 0 for every number and false for every flag.</summary>
    private AuthServiceResult AuthByName(string operation) => Auth(done =>
    {
        MethodInfo method = typeof(AuthService).GetMethod(operation)!;
        // Some operations call back with three arguments and others with the result alone. The
        // parameter's type decides below which delegate fits.
        Action<AuthServiceResult, string?, int> linked = (result, _, _) => done(result);
        // Reflection turns a null for a value type into its default, which is how numbers become 0
        // and flags false. Parameters are matched by name, so renaming callback or protocolVersion
        // in AuthService breaks this.
        method.Invoke(null, [.. method.GetParameters().Select(parameter => parameter.Name switch
        {
            "callback" => parameter.ParameterType.IsInstanceOfType(linked) ? linked : done,
            "protocolVersion" => PROTOCOL,
            _ => parameter.ParameterType == typeof(string) ? ADDRESS : (object?)null,
        })]);
    });

    private AuthServiceResult RegisterGuest(string deviceId) => Auth(done => AuthService.RegisterAsGuest(deviceId, PROTOCOL, done));

    private AuthServiceResult LinkGooglePlay(bool changesAccount) =>
        Auth(done => AuthService.LinkWithGooglePlay("play-1", 0, changesAccount, (result, _, _) => done(result)));
}
