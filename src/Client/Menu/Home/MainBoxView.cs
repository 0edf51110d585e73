/*
 * Keeps the banner in step with the signed-in player's records by watching each value that it
 * depicts while the widget is enabled. Each change goes to the matching update method of the base
 * class.
 */
namespace EmberAndOath.Client;

/// <summary>The signed-in player's banner, which always shows the current looks. A click opens the profile.</summary>
public sealed class MainBoxView() : PlayerBanner(990, (-720, 60, 450, 4), (720, 60, 430, 3), (-1010, 170, 280, 1), (1010, 170, 290, 2))
{
    protected override void OnEnable()
    {
        UserInfo user = InformationController.Instance.UserInfo;
        WhileEnabled.Watch(user.accountInfo.avatarType, UpdateAvatar);
        WhileEnabled.Watch(user.accountInfo.displayCountry, UpdateCountry);
        WhileEnabled.Watch(user.accountInfo.colorType, UpdateColor);
        WhileEnabled.Watch(user.accountInfo.skinType, _ => OnFactionChanged());
        WhileEnabled.Watch(user.accountInfo.skinTypeVariant, _ => OnFactionChanged());
        WhileEnabled.Watch(user.accountInfo.frameType, UpdateFrame);
        WhileEnabled.Watch(user.accountInfo.alias, UpdateAlias);
        WhileEnabled.Watch(user.economyInfo.vipSubscriptionActive, UpdateVip);

        // The troops' look depends on skin and variant together, so a change of either passes on
        // both current values.
        void OnFactionChanged() => UpdateFaction(user.accountInfo.skinType.Value, user.accountInfo.skinTypeVariant.Value);
    }
}
