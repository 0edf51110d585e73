using static EmberAndOath.Client.AuthService;

namespace EmberAndOath.Client;

/// <summary>How an account is linked to the identity that it has with a sign-in provider.</summary>
/// <param name="Service">The provider's name in the analytics.</param>
/// <param name="Note">Writes the identity into the player's record, or removes it if it is null.</param>
internal sealed record LinkWay(
    string Service, Action<Action<Identity?>> Identify, LinkWay.Request Link, Action<Action<AuthServiceResult>> Unlink,
    Action<AccountInfo, Identity?> Note)
{
    /// <summary>The user id that tells the server to link the account that is signed in.</summary>
    private const long OWN_ACCOUNT = 0;

    public delegate void Request(Identity who, bool requireExistingAccount, Action<AuthServiceResult, string?, int> done);

    /// <summary>Null for a platform that isn't linked by signing in with it.</summary>
    public static LinkWay? Of(SocialPlatform platform) => platform switch
    {
        SocialPlatform.GOOGLE_PLAY => new(AnalyticsController.GOOGLE_PLAY,
            done => SocialNetworkManager.Instance.LoginWithGooglePlay(done),
            (who, existing, done) => LinkWithGooglePlay(who.id, OWN_ACCOUNT, existing, done),
            done => UnlinkGooglePlay(done),
            (account, who) => account.googlePlayId = who?.id),
        SocialPlatform.GAME_CENTER => new(AnalyticsController.GAME_CENTER,
            done => SocialNetworkManager.Instance.LoginWithGameCenter(done),
            (who, existing, done) => LinkWithGameCenter(who.id, OWN_ACCOUNT, existing, done),
            done => UnlinkGameCenter(done),
            (account, who) => account.gameCenterId = who?.id),
        SocialPlatform.FACEBOOK => new(AnalyticsController.FACEBOOK,
            done => SocialNetworkManager.Instance.LoginWithFacebook(done),
            (who, existing, done) => LinkWithFacebook(who.id, OWN_ACCOUNT, existing, done),
            done => UnlinkFacebook(done),
            (account, who) => account.facebookId = who?.id),
        SocialPlatform.APPLE => new(AnalyticsController.APPLE,
            done => SocialNetworkManager.Instance.LoginWithAppleSignIn(done),
            (who, existing, done) => LinkWithAppleSignIn(who.id, who.email, OWN_ACCOUNT, existing, done),
            done => UnlinkAppleSignIn(done),
            (account, who) =>
            {
                account.appleUserId = who?.id;
                account.appleEmail = who?.email;
            }),
        _ => null,
    };

    public static bool IsLinked(AccountInfo account, SocialPlatform platform) => !string.IsNullOrEmpty(platform switch
    {
        SocialPlatform.GOOGLE_PLAY => account.googlePlayId,
        SocialPlatform.GAME_CENTER => account.gameCenterId,
        SocialPlatform.FACEBOOK => account.facebookId,
        SocialPlatform.APPLE => account.appleUserId,
        SocialPlatform.XSOLLA => account.xsollaEmail,
        SocialPlatform.EMAIL => account.email,
        _ => null,
    });

    /// <summary>Asks before the player loses a way into his account.</summary>
    public static void AskToUnlink(AccountInfo account, LocKey provider, Action unlink)
    {
        bool isLast = Enum.GetValues<SocialPlatform>().Count(platform => IsLinked(account, platform)) == 1;
        string name = Localization.WrapInLtr(Localization.LocalizeKey(provider));
        AlertViewController.Instance.Ask(Localization.Say(isLast ? LocKey.UNLINK_LAST_CONFIRM : LocKey.UNLINK_CONFIRM, name), unlink);
    }

    /// <summary>Writes a successful link into the player's record, with the diamonds that the server has paid for it.</summary>
    public void LinkSuccess(UserInfo user, Identity who, int hardReward)
    {
        Note(user.accountInfo, who);
        AnalyticsController.Instance.LogEvent(AnalyticsController.LINK_ACCOUNT, new() { [AnalyticsController.SERVICE] = Service });
        if (hardReward <= 0)
            return;

        user.economyInfo.hardCurrency.Value += hardReward;
        user.accountInfo.linkRewardGiven = true;
    }
}
