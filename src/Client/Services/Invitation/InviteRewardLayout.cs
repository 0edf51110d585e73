/*
 * Builds the modal that offers the invitation reward, and hands its changeable parts back by
 * assigning them to the view's fields while the tree is put together. The view can rely on those
 * fields only after Build has returned.
 */
namespace EmberAndOath.Client;

internal static class InviteRewardLayout
{
    private const float BUTTON_WIDTH = 1000;

    /// <summary>
    /// In each step the inner assignment runs first: linkButton is set, then passed to BuildStep,
    /// whose column becomes linkContainer.
    /// </summary>
    public static Modal Build(InviteRewardView view) => new(view)
    {
        Title = Localization.Say(LocKey.INVITE_REWARD_TITLE),
        Content =
        [
            BuildPrize(view),
            view.linkContainer = BuildStep(LocKey.INVITE_REWARD_LINK, view.linkButton = NewButton(LocKey.CONTINUE_WITH_FACEBOOK)),
            view.claimContainer = BuildStep(LocKey.CLAIM_YOUR_REWARD, view.claimButton = NewButton(LocKey.CLAIM)),
            view.notInterestedButton = new EmberButton
            {
                Text = Localization.Say(LocKey.INVITE_REWARD_DECLINE), Kind = ButtonKind.IRON, Width = BUTTON_WIDTH,
            },
        ],
    };

    /// <summary>
    /// Both children are placed from the centre, and the opposite offsets, -320 and 290, keep
    /// picture and amount side by side.
    /// </summary>
    private static Stage BuildPrize(InviteRewardView view) => new()
    {
        Width = 1900,
        Height = 600,
        Children =
        [
            new PrizePicture { Kind = PrizeKind.DIAMONDS, Size = 480, Place = Place.At(Spot.CENTRE, -320, 0) },
            view.rewardAmountLabel = new AmountLabel { Width = 720, Place = Place.At(Spot.CENTRE, 290, 0) },
        ],
    };

    /// <summary>
    /// Gives back the whole column, so the view holds caption and button as one.
    /// </summary>
    private static Column BuildStep(LocKey text, EmberButton button) => new()
    {
        Spacing = 40,
        Children =
        [
            new Caption { Text = Localization.Say(text), Format = TextStyle.MESSAGE.Centred },
            new Row { Along = Align.CENTRE, Children = [button] },
        ],
    };

    private static EmberButton NewButton(LocKey text) => new() { Text = Localization.Say(text), Width = BUTTON_WIDTH, Height = 168 };
}
