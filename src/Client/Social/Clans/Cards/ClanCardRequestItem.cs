/*
 * Shows a clan member's request for a card, with its progress and two buttons to give 1 or up to
 * 10 copies. Initialize takes a CardRequestEntry, which joins the request with its sender and the
 * signed-in player's own card, and sets everything that depends on them. A click only raises
 * OnDonateCard with the request and the limited amount; the listener has to do the giving and to
 * initialize the row again if it should show the result.
 */
namespace EmberAndOath.Client;

/// <param name="Requester">Null if the player has left the clan.</param>
/// <param name="Card">The signed-in player's card of the requested type; null if the player doesn't have it.</param>
public sealed record CardRequestEntry(UserClanCardRequest Request, UserInfo? Requester, CardInfo? Card);

/// <summary>Another member's request for a card, with the buttons to give copies.</summary>
public sealed class ClanCardRequestItem : ListRow, IPoolObject<CardRequestEntry>
{
    private const int HANDFUL = 10;

    public readonly EmberButton donate1Button = DonateButton(1), donate10Button = DonateButton(HANDFUL);
    public Signal<UserClanCardRequest, int> OnDonateCard = new();

    private readonly CardFace cardIcon = new() { Size = 290, Touchable = false };
    private readonly Caption usernameLabel = new() { Height = 100 };
    private readonly Caption ownedLabel = new() { Format = TextStyle.Body(48).In(Palette.TEXT_QUIET), Grow = 1, Width = 0 };
    private readonly CardRequestProgress progress;
    private readonly Row donateContainer;
    private readonly TakenStamp stamp = new() { Radius = 92, Place = Place.At(Spot.CENTRE) };

    public ClanCardRequestItem()
    {
        Height = 332;
        Touchable = false;
        // Created here and not at the field, because a field's initializer can't use another
        // instance field such as ownedLabel.
        progress = new CardRequestProgress(ownedLabel);
        // The two buttons take 2 * 292 + 24 = 608 of the 620 in their box. The stamp lies in the
        // same box, and Initialize shows at most one of the two.
        donateContainer = new Row { Place = Place.Fill(), Along = Align.END, Spacing = 24, Children = [donate1Button, donate10Button] };
        Cells =
        [
            cardIcon,
            new Column
            {
                Grow = 1, Width = 0, Spacing = 16, Padding = new Edges(16, 0), Across = Align.STRETCH, Children = [usernameLabel, progress],
            },
            new Box { Width = 620, Height = 200, Children = [donateContainer, stamp] },
        ];
        donate1Button.onClick += ButtonClick_Donate1;
        donate10Button.onClick += ButtonClick_Donate10;
    }

    public UserClanCardRequest cardRequest { get; private set; } = null!;

    public void Initialize(CardRequestEntry entry)
    {
        // Must be set first, because LimitToMissing reads it for the state of the buttons.
        cardRequest = entry.Request;
        cardIcon.Type = cardRequest.cardType;
        Wash = CardLook.Ground(cardRequest.cardType);
        usernameLabel.Format = TextStyle.NUMBER.In(entry.Requester is null ? Palette.TEXT_FAINT : Palette.TEXT).Raised(4);
        // A requester who has left the clan has no user info, so a general text in a fainter
        // colour takes the place of the name.
        usernameLabel.Written = entry.Requester?.accountInfo.alias.Value ?? Localization.LocalizeKey(LocKey.CLAN_FORMER_MEMBER);
        progress.Show(cardRequest);
        ownedLabel.Text = Localization.Say(LocKey.YOU_HAVE_X, entry.Card?.quantity ?? 0);
        // Without the card the call gives null, which isn't true, so the button is greyed. The
        // check uses the limited amount: with 7 copies missing, the second button asks whether 7
        // can be given, not 10.
        donate1Button.IsGreyed = entry.Card?.CanGive(LimitToMissing(1)) != true;
        donate10Button.IsGreyed = entry.Card?.CanGive(LimitToMissing(HANDFUL)) != true;
        // A request that has run out before it was complete shows neither the buttons nor the
        // stamp.
        donateContainer.Active = cardRequest.IsActive() && !cardRequest.IsComplete();
        stamp.Active = cardRequest.IsComplete();
    }

    public void ButtonClick_Donate1() => DonateCard(1);

    public void ButtonClick_Donate10() => DonateCard(HANDFUL);

    public void DonateCard(int amount) => OnDonateCard.Invoke(cardRequest, LimitToMissing(amount));

    /// <summary>
    /// Keeps a gift from exceeding the request: with 33 of 40 copies donated, 10 becomes 7 and 1
    /// stays 1.
    /// </summary>
    private int LimitToMissing(int amount) => Math.Min(amount, cardRequest.requestedAmount - cardRequest.donatedAmount);

    /// <summary>
    /// Static, because the fields of the buttons are initialized with it. The amount here is only
    /// the label's; the click handlers pass their own.
    /// </summary>
    private static EmberButton DonateButton(int amount) => new()
    {
        Kind = ButtonKind.VERDIGRIS, Width = 292, Height = 190,
        Children =
        [
            new Caption
            {
                Text = Localization.Say(LocKey.CARD_REQUEST_DONATE), Format = TextStyle.Display(50).Centred.Raised(3),
                Place = Place.Top(64, 24, 18, 24),
            },
            new Label
            {
                Text = Formats.Write($"<size=80%>x</size>{amount}"), Format = TextStyle.Display(80).Centred.Raised(3), Place = Place.Bottom(104, 0, 14),
            },
        ],
    };
}
