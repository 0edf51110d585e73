/*
 * Holds a player's identity and look. The look starts with values that need no purchase record of
 * their own, and the handlers in Looks replace them. As a record it can be copied with a few
 * fields changed, which WithoutSignIns relies on.
 */
namespace EmberAndOath.Server;

public sealed record AccountInfo
{
    public long userId;
    public AvatarType avatarType = AvatarType.AVATAR_0;
    public ColorType colorType = ColorType.BLUE, secondaryColorType = ColorType.RED;
    public SkinType skinType = SkinType.DEFAULT;
    public string skinTypeVariant = "CB_AR";
    public FrameType frameType = FrameType.DEFAULT;
    public string alias = "";
    public string? facebookId, googlePlayId, gameCenterId, appleUserId;
    public string? appleEmail, email, xsollaEmail;

    /// <summary>The protocol with which the account began. It decides which guidance, calendar and layout it gets.</summary>
    public string protocolVersion = SignIn.PROTOCOL_VERSION;
    public string? countryCode;
    public Country displayCountry = Country.INTERNATIONAL;
    public string? appVersion, startAppVersion;
    public string? idfa, adid;
    public bool admin;
    public bool linkRewardGiven;
    public FeatureFlag legacySeasons = FeatureFlag.DISABLED, spinWheel = FeatureFlag.ENABLED;
    public long referrerId;

    /// <summary>
    /// Returns a copy and leaves the stored account as it is. A new field that identifies the
    /// person must be added to this list, or the copy will carry it along.
    /// </summary>
    public AccountInfo WithoutSignIns() => this with
    {
        facebookId = null, googlePlayId = null, gameCenterId = null, appleUserId = null,
        appleEmail = null, email = null, xsollaEmail = null, idfa = null, adid = null,
    };
}
