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
        unlinkButton.onClick += () => LinkWay.AskToUnlink(InformationController.Instance.UserInfo.accountInfo, Text, UnlinkAccount);
    }

    public required SocialPlatform platform { get; init; }
    public required UIViewController containerViewController { get; init; }
    public LinkMode LinkMode { get; set; }

    public bool IsLinked => InformationController.SignedInUser is { } user && LinkWay.IsLinked(user.accountInfo, platform);

    public void OnClick()
    {
        if (!IsLinked)
            LinkAccount();
    }

    public void UpdateLinked()
    {
        linkedObject.Active = IsLinked;
        unlinkButton.Active = IsLinked && platform != SocialPlatform.XSOLLA;
    }

    public void LinkAccount()
    {
        if (platform == SocialPlatform.XSOLLA)
        {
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
        if (platform == SocialPlatform.EMAIL)
            AuthService.UnlinkEmail(result => Apply(result, links: false, user => Unlinked(user.accountInfo).email = null));
        else if (LinkWay.Of(platform) is { } way)
            way.Unlink(result => Apply(result, links: false, user => way.Note(Unlinked(user.accountInfo), null)));
    }

    protected override void OnEnable()
    {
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
        if (socialPlatformData is not null)
        {
            way.Link(socialPlatformData, LinkMode == LinkMode.CHANGE_ACCOUNT,
                (result, _, reward) => Apply(result, links: true, user => way.LinkSuccess(user, socialPlatformData, reward)));
        }
    }

    private void Apply(AuthServiceResult result, bool links, Action<UserInfo> change)
    {
        if (result == AuthServiceResult.CONNECTION_FAILED && InformationController.SignedInUser is not null)
        {
            FetchLinked(links);
            return;
        }

        if (result != AuthServiceResult.SUCCESS)
            AlertViewController.Instance.Tell(result.GetLocKey());
        else if (InformationController.SignedInUser is { } user)
            change(user);

        if (!IsDestroyed)
            UpdateLinked();
    }

    // After a lost answer, the record says whether the server has linked the account and paid the diamonds.
    private void FetchLinked(bool shouldBeLinked) => RecordFetcher.Instance.Fetch(() =>
    {
        if (IsLinked != shouldBeLinked)
            AlertViewController.Instance.Tell(LocKey.ERROR_CONNECTION_FAILED);
        if (!IsDestroyed)
            UpdateLinked();
    });
}
