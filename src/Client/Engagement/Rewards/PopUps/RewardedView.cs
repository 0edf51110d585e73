/*
 * Shows a rewarded offer as a picture with a text, and one of two buttons below it. Build creates
 * the widgets and must run before Show, which turns the type of the offer into a picture and text
 * and the VIP state into the right button.
 */
namespace EmberAndOath.Client;

public sealed class RewardedView : NoticeView
{
    public PrizePicture prize = null!;
    public Caption rewardLabel = null!;
    public EmberButton watchAdButton = null!, claimButton = null!;

    public static Modal Build(RewardedView view)
    {
        var offer = new Row
        {
            Width = INNER - 120,
            Height = 400,
            Spacing = 50,
            Along = Align.CENTRE,
            Children =
            [
                view.prize = new PrizePicture { Size = 380, Sizing = { MinWidth = 380 } },
                view.rewardLabel = new Caption { Format = TextStyle.Display(130).Outlined(8), Height = 200 },
            ],
        };
        // Both buttons are built here, since the VIP state is known only in Show, which activates
        // exactly one of them.
        view.watchAdButton = Answer(LocKey.WATCH_AD);
        view.claimButton = Answer(LocKey.CLAIM);
        view.watchAdButton.Symbol = "Film";
        return view.Build(LocKey.REWARDED_ADS_TITLE, StageTone.TEAL, offer, Answers(view.watchAdButton, view.claimButton));
    }

    public void Show(RewardedOffer offer, bool isVip)
    {
        (PrizeKind kind, LocKey text) = offer.type switch
        {
            RewardedAdType.TOKENS => (PrizeKind.TOKEN_DOUBLER, LocKey.REWARDED_TOKEN_DESCRIPTION),
            RewardedAdType.COINS => (PrizeKind.COINS, LocKey.REWARDED_COIN_DESCRIPTION),
            _ => (PrizeKind.NONE, LocKey.REWARDED_CARD_DESCRIPTION),
        };
        // NONE means that the type has no fixed picture. A card offer shows its card if that is
        // above UNSUPPORTED; a card offer without such a card, or an unlisted type, shows the card
        // chest.
        if (kind != PrizeKind.NONE)
            prize.Kind = kind;
        else if (offer is { type: RewardedAdType.CARDS, cardType: > CardType.UNSUPPORTED })
            prize.Card = offer.cardType;
        else
            prize.Chest = ChestType.CARDS;

        rewardLabel.Text = Localization.Say(text, offer.amount);
        contentLabel.Text = Localization.Say(isVip ? LocKey.CLAIM_YOUR_REWARD : LocKey.WATCH_A_VIDEO_DESCRIPTION);
        watchAdButton.Active = !isVip;
        claimButton.Active = isVip;
    }
}
