/*
 * Answers a starting client with its user's data and the shared game data, after storing what the
 * client reports about its version, language and looks. Send updates the account first, then lets
 * each area refresh the user, and packs the reply last. The other handlers return the user's info
 * again or take device identifiers.
 */
namespace EmberAndOath.Server;

/// <summary>What a client gets when it starts, and what it reports about its device.</summary>
public sealed class InitialData : Area
{
    public override int Order => EARLY;

    /// <summary>Each account's initial data, under the account's name.</summary>
    public override void Record(Recorder recorder)
    {
        foreach (Account account in Enum.GetValues<Account>())
            recorder.Keep($"{account}".ToLowerInvariant(), account, "GET_INITIAL_DATA",
                new { appVersion = GameData.currentAppVersionAndroid, language = "EN" });
    }

    [Handles("GET_INITIAL_DATA")]
    private Reply Send(
        User user, string appVersion, string language, string? countryCode = null, ColorType? colorType = null, SkinType? skinType = null)
    {
        AccountInfo account = user.Account;
        // This must run before startAppVersion is filled in, because the null marks the first
        // start. Later starts leave displayCountry alone but still update countryCode.
        if (account.startAppVersion == null && Enum.TryParse(countryCode, out Country country) && country > Country.INTERNATIONAL)
            account.displayCountry = country;
        account.startAppVersion ??= appVersion;
        account.appVersion = appVersion;
        account.countryCode = countryCode ?? account.countryCode;
        // A colour that is missing or not owned leaves the current one in place, and the same goes
        // for skins below.
        if (colorType is { } color && user.Economy.ownedColors.Contains(color))
            account.colorType = color;
        if (skinType is { } skin && user.Economy.ownedSkins.Contains(skin))
            account.skinType = skin;
        user.language = language;
        user.info.activityInfo.lastActiveDate = Now;
        GameData.serverTime = Now;

        // The refresh has to come before packing, so that renewals such as DailyStock's new offers
        // are in this reply.
        Realm.Tell(area => area.Refresh(user));
        return Reply.Packed(new
        {
            userInfo = user.info,
            gameData = GameData,
            hostname = "stand-in",
            rejoinMatchId = user.RunningMatchId,
            userPresences = Presences.Of(Get<Presences>().AcquaintancesOf(user)),
        });
    }

    [Handles("GET_USER_INFO")]
    private static Reply SendUserInfo(User user) => Reply.Packed(user.info);

    [Handles("SET_ADVERTISING_ID")]
    private static void SetAdvertisingId(User user, string advertisingId) => user.Account.adid = advertisingId;

    /// <summary>Nothing is ever sent to a device, so its token isn't kept.</summary>
    [Handles("SET_PUSH_TOKEN")]
    private static void SetPushToken(string token) => Require(token.Length > 0);
}
