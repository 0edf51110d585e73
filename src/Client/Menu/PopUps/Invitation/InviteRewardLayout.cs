/*
 * Lays out the invitation pop-up from top to bottom: the prize, a step for linking Facebook, a
 * step for claiming, and a button to decline. While it creates the widgets, Build stores those
 * that change later or take clicks in the view's fields, which are null before that. Both steps
 * are created here; InviteRewardView.ShowLinked then leaves one of them active.
 */
namespace EmberAndOath.Client;

internal static class InviteRewardLayout
{
    private const float WIDTH = 1900, BUTTON_WIDTH = 1000;

    public static Modal Build(InviteRewardView view) => new(view)
    {
        Title = Localization.Say(LocKey.INVITE_REWARD_TITLE),
        Content =
        [
            BuildPrize(view),
            view.linkContainer = BuildStep(LocKey.INVITE_REWARD_LINK, view.linkButton = NewButton(LocKey.CONTINUE_WITH_FACEBOOK)),
            view.claimContainer = BuildStep(LocKey.CLAIM_YOUR_REWARD, view.claimButton = NewButton(LocKey.CLAIM)),
            view.notInterestedButton = NewButton(LocKey.INVITE_REWARD_DECLINE, ButtonKind.IRON),
        ],
    };

    private static Stage BuildPrize(InviteRewardView view) => new()
    {
        Width = WIDTH,
        Height = 600,
        Children =
        [
            new Row
            {
                Place = Place.Fill(), Along = Align.CENTRE, Spacing = 60,
                Children = [new PrizePicture { Kind = PrizeKind.DIAMONDS, Size = 480 }, view.rewardAmountLabel = new AmountLabel()],
            },
        ],
    };

    /// <summary>
    /// Returns the column around caption and button, so that switching the container off hides both
    /// of them.
    /// </summary>
    private static Column BuildStep(LocKey text, EmberButton button) => new()
    {
        Width = WIDTH,
        Spacing = 40,
        Children =
        [
            new Caption { Text = Localization.Say(text), Format = TextStyle.MESSAGE.Centred },
            new Row { Along = Align.CENTRE, Children = [button] },
        ],
    };

    private static EmberButton NewButton(LocKey text, ButtonKind kind = ButtonKind.EMBER) =>
        new() { Text = Localization.Say(text), Kind = kind, Width = BUTTON_WIDTH, Height = 168 };
}
