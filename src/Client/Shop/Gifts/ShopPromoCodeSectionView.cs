/*
 * Lets the player type a promotion code and reports it through OnClaim. Build creates the field
 * and the button and stores them in the view, so it must run before Awake, Show or
 * ClearInputField, which use them. The view checks nothing itself: the controller listens to
 * OnClaim, asks the server and empties the field after a successful claim.
 */
namespace EmberAndOath.Client;

public sealed class ShopPromoCodeSectionView : ShopSectionView
{
    public TextField promoCodeInputField = null!;
    public EmberButton claimButton = null!;
    public Signal<string> OnClaim = new();

    public static Page Build(ShopPromoCodeSectionView view) => ShopLayout.Section(view,
        new Stage
        {
            Tone = StageTone.TEAL, Height = 0, Grow = 1, LightAt = new(0.5f, 0.3f),
            Children =
            [
                new Column
                {
                    Place = Place.Fill(), Along = Align.CENTRE, Spacing = 48,
                    Children =
                    [
                        new PrizePicture { Chest = ChestType.GIFT, Size = 760 },
                        new Caption
                        {
                            Text = Localization.Say(LocKey.PROMO_CODE_DESCRIPTION), Format = TextStyle.MESSAGE.Centred.Outlined(6),
                            Width = 2400,
                        },
                        view.promoCodeInputField = new TextField
                        {
                            Placeholder = Localization.Say(LocKey.PROMO_CODE), Symbol = "Ticket", Width = 1400, Height = 150,
                        },
                        view.claimButton = new EmberButton { Text = Localization.Say(LocKey.CLAIM), Width = 720, Height = 168, Glow = 60 },
                    ],
                },
            ],
        },
        new Box { Height = ScrollList.BAR_WIDTH });

    public override void Show()
    {
        base.Show();
        ClearInputField();
    }

    public void ClearInputField() => promoCodeInputField.Text = "";

    /// <summary>
    /// Reads the field at the moment of the call and passes the text on as it is, so an empty field
    /// sends an empty string.
    /// </summary>
    public void ButtonClick_Claim() => OnClaim.Invoke(promoCodeInputField.Text);

    protected override void Awake()
    {
        claimButton.onClick += ButtonClick_Claim;
        // The submitted text is ignored, because ButtonClick_Claim reads the field itself. Both
        // ways of claiming therefore send the same thing.
        promoCodeInputField.onSubmit += _ => ButtonClick_Claim();
    }
}
