using static EmberAndOath.Client.AuthService;

namespace EmberAndOath.Client;

/// <summary>What differs between the providers that an account can be tied to by signing in with them.</summary>
/// <param name="Service">Its name in the statistics.</param>
/// <param name="Note">Writes an identity into the account; none takes it out.</param>
internal sealed record LinkWay(
    string Service, Action<Action<Identity?>> Identify, LinkWay.Request Link, Action<Action<AuthServiceResult>> Unlink,
    Action<AccountInfo, Identity?> Note)
{
    /// <summary>Stands for the account that is signed in.</summary>
    private const long OWN_ACCOUNT = 0;

    public delegate void Request(Identity who, bool requireExistingAccount, Action<AuthServiceResult, string?, int> done);

    /// <summary>None for a platform that is linked in another way, or not at all.</summary>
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

    /// <summary>Writes a link that the server has made into the player's record, with any diamonds that it paid.</summary>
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
