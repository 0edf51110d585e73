/*
 * Gives the link panel a function that makes buttons, so each call yields new ones for the mode it
 * is given. That function and HasAnyWay filter the same table by what SocialNetworkManager offers
 * at the time of the call.
 */
namespace EmberAndOath.Client;

/// <summary>Adds a button for each available sign-in provider to the menu's link panel.</summary>
public sealed class LinkMenuArea : MenuArea
{
    /// <summary>
    /// The order here is the order of the buttons. A platform added here needs a case in
    /// LinkWay.Of, unless it is Xsolla, or a click on its button does nothing.
    /// </summary>
    private static readonly (SocialPlatform Platform, LocKey Name, string Symbol)[] WAYS =
        [(SocialPlatform.FACEBOOK, LocKey.SIGN_IN_FACEBOOK, "Friends"), (SocialPlatform.GOOGLE_PLAY, LocKey.SIGN_IN_GOOGLE_PLAY, "Gamepad")];

    public static bool HasAnyWay => WAYS.Any(way => SocialNetworkManager.Offers(way.Platform));

    public override void Join(MenuViewController menu)
    {
        LinkAccountViewController panel = Screens.Get<LinkAccountViewController>();
        panel.Buttons = mode =>
        [
            .. WAYS.Where(way => SocialNetworkManager.Offers(way.Platform)).Select(way => new LinkAccountButton
            {
                platform = way.Platform, containerViewController = panel, LinkMode = mode, Provider = way.Name, Symbol = way.Symbol,
            }),
        ];
    }
}
