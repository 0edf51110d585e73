/*
 * Builds a pop-up that holds both currency counts and a gift in one row, of which Show leaves
 * visible what suits the reward. Build must run first, because it creates the widgets that Show
 * fills and the claim button that the controllers listen to.
 */
namespace EmberAndOath.Client;

/// <summary>A reward, with the reason for it. Coins and diamonds are shown with their numbers, anything else as a gift.</summary>
public sealed class RewardView : NoticeView
{
    public PrizeCount softCurrencyObject = null!, hardCurrencyObject = null!;
    public Widget otherReward = null!;
    public EmberButton claimButton = null!;

    public static Modal Build(RewardView view)
    {
        var rewards = new Row
        {
            Width = INNER,
            Height = 400,
            Spacing = 60,
            Along = Align.CENTRE,
            Children =
            [
                view.softCurrencyObject = new PrizeCount { prize = { Kind = PrizeKind.COINS } },
                view.hardCurrencyObject = new PrizeCount { prize = { Kind = PrizeKind.DIAMONDS } },
                view.otherReward = Emblem("Gift"),
            ],
        };
        view.claimButton = OnlyAnswer(LocKey.CLAIM);
        Modal frame = view.Build(LocKey.REWARD, StageTone.EMBER, rewards, Answers(view.claimButton));
        // Together with the controllers' empty HandleNavigationBack, this leaves the claim button
        // as the way out.
        frame.CanClose = false;
        return frame;
    }

    public void Show(string title, string details, int coins, int diamonds)
    {
        frame.Title = title;
        contentLabel.Text = details;
        contentLabel.Active = details.Length > 0;

        softCurrencyObject.Amount = coins;
        softCurrencyObject.Active = coins != 0;
        hardCurrencyObject.Amount = diamonds;
        hardCurrencyObject.Active = diamonds != 0;
        // The gift stands in only if both amounts are zero: 50 coins and 0 diamonds show just the
        // coins, 0 and 0 show the gift.
        otherReward.Active = coins == 0 && diamonds == 0;
    }
}
