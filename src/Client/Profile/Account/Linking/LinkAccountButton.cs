/*
 * Represents one platform, and reads whether it is linked from the signed-in user's record instead
 * of keeping a state of its own. LinkAccount opens a separate modal for Xsolla; for the platforms
 * that LinkWay knows, it first identifies the player and then sends the link request. Link and
 * unlink requests both end in Apply, which changes the record if the server agreed and then
 * redraws the ribbon and the cross.
 */
namespace EmberAndOath.Client;

/// <summary>Signs in with a provider, and links that identity to the account. A ribbon shows that it is linked.</summary>
public sealed class LinkAccountButton : EmberButton
{
    public readonly RoundButton unlinkButton = new() { Symbol = "Cross", Radius = 46, Place = Place.At(Spot.RIGHT, -116) };

    private readonly Ribbon linkedObject = new()
    {
        IsGain = true, Text = Localization.Say(LocKey.ACCOUNT_LINKED_STAMP), Place = Place.At(Spot.TOP_RIGHT, -20, -32, 280, 68),
    };

    public LinkAccountButton()
    {
        Kind = ButtonKind.IRON;
        HasSymbolAtEdge = true;
        Width = 900;
        Height = 150;
        Children = [linkedObject, unlinkButton];
        onClick += OnClick;
        // UnlinkAccount is only handed over here; it runs if the player agrees to the question.
        unlinkButton.onClick += () => LinkWay.AskToUnlink(InformationController.Instance.UserInfo.accountInfo, Provider, UnlinkAccount);
    }

    public required SocialPlatform platform { get; init; }

    /// <summary>Its name, which the button shows.</summary>
    public required LocKey Provider
    {
        get;
        init
        {
            field = value;
            Text = Localization.Say(value);
        }
    }

    public required UIViewController containerViewController { get; init; }
    public LinkMode LinkMode { get; set; }

    /// <summary>
    /// False when nobody is signed in.
    /// </summary>
    public bool IsLinked => InformationController.SignedInUser is { } user && LinkWay.IsLinked(user.accountInfo, platform);

    /// <summary>
    /// A linked button ignores the click, since unlinking goes through the cross.
    /// </summary>
    public void OnClick()
    {
        if (!IsLinked)
            LinkAccount();
    }

    public void UpdateLinked()
    {
        linkedObject.Active = IsLinked;
        // Xsolla gets no cross because UnlinkAccount has no branch for it: LinkWay.Of returns
        // null, and nothing would happen.
        unlinkButton.Active = IsLinked && platform != SocialPlatform.XSOLLA;
    }

    public void LinkAccount()
    {
        if (platform == SocialPlatform.XSOLLA)
        {
            // Set before the modal is presented, so that it can refresh this button once the link
            // succeeds.
            Screens.Get<LinkXsollaViewController>().xsollaLinkAccountButton = this;
            containerViewController.Present<LinkXsollaViewController>();
        }
        else if (LinkWay.Of(platform) is { } way)
        {
            way.Identify(socialPlatformData => Link(way, socialPlatformData));
        }
    }

    public void UnlinkAccount()
    {
        // E-mail has its own branch because LinkWay.Of returns null for it.
        if (platform == SocialPlatform.EMAIL)
            ServerCall.Start(this, call => AuthService.UnlinkEmail(result => Apply(call, result, user => Unlinked(user.accountInfo).email = null)));
        else if (LinkWay.Of(platform) is { } way)
            ServerCall.Start(this, call => way.Unlink(result => Apply(call, result, user => way.Note(Unlinked(user.accountInfo), null))));
    }

    protected override void OnEnable()
    {
        // The record may have changed while the button was disabled, so its look is brought up to
        // date here.
        base.OnEnable();
        UpdateLinked();
    }

    // Only the first link is rewarded. After unlinking, the next one is not.
    private static AccountInfo Unlinked(AccountInfo account)
    {
        account.linkRewardGiven = true;
        return account;
    }

    private void Link(LinkWay way, Identity? socialPlatformData)
    {
        // Without an identity the attempt ends quietly, and no request is sent.
        if (socialPlatformData is not null)
        {
            // In CHANGE_ACCOUNT mode the request demands an account that exists already; in
            // LINK_ACCOUNT mode it doesn't.
            ServerCall.Start(this, call => way.Link(socialPlatformData, LinkMode == LinkMode.CHANGE_ACCOUNT,
                (result, _, reward) => Apply(call, result, user => way.LinkSuccess(user, socialPlatformData, reward))));
        }
    }

    /// <summary>
    /// Takes the user who is signed in when the answer arrives, not when the request was sent. The
    /// record is changed even if the button is destroyed by then; only the redraw is left out.
    /// </summary>
    private void Apply(ServerCall call, AuthServiceResult result, Action<UserInfo> change)
    {
        if (call.Succeeded(result) && InformationController.SignedInUser is { } user)
            change(user);
        if (!IsDestroyed)
            UpdateLinked();
    }
}
