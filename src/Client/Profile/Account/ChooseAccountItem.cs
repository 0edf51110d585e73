/*
 * Builds a fixed-size panel that shows one account and acts as a single large button. The
 * constructor lays out the parts with only the title and the button's text filled in, so the panel
 * shows no account until Initialize has copied the figures out of a UserInfo. A click on the keep
 * button is passed on to the panel's own onClick, so a listener needs to subscribe only there.
 */
namespace EmberAndOath.Client;

/// <summary>Shows an account to choose, with the things by which the player recognises it: avatar, name, league and currencies.</summary>
public sealed class ChooseAccountItem : PanelButton
{
    public readonly EmberButton keepButton;

    private readonly AvatarHexagon avatarView;
    private readonly Medal medalImage;
    private readonly Caption usernameLabel;
    private readonly Label pointsLabel, softCurrencyLabel, hardCurrencyLabel;

    public ChooseAccountItem(LocKey title)
    {
        Width = 980;
        Height = 1170;
        Children =
        [
            new Caption
            {
                Text = Localization.Say(title), Format = TextStyle.LEAD.In(Palette.TEXT_QUIET).Centred, Place = Place.Top(80, 40, 40, 40),
            },
            avatarView = new AvatarHexagon { Size = 360, Place = Place.At(Spot.TOP, -200, 160) },
            medalImage = new Medal { Place = Place.At(Spot.TOP, 230, 170, 340, 340) },
            usernameLabel = new Caption { Format = TextStyle.MODAL_TITLE.Centred, Place = Place.Top(110, 64, 560, 64) },
            pointsLabel = new Label { Format = TextStyle.NUMBER.Centred, Place = Place.Top(100, 40, 680, 40) },
            new Divider { Place = Place.Top(3, 64, 810, 64) },
            softCurrencyLabel = new Label { Format = TextStyle.PANEL_TITLE.Centred, Place = Place.At(Spot.BOTTOM_LEFT, 50, 220, 440, 100) },
            hardCurrencyLabel = new Label { Format = TextStyle.PANEL_TITLE.Centred, Place = Place.At(Spot.BOTTOM_RIGHT, 50, 220, 440, 100) },
            keepButton = new EmberButton
            {
                Text = Localization.Say(LocKey.ACCOUNT_LINK_KEEP), Kind = ButtonKind.VERDIGRIS, Place = Place.Bottom(130, 64, 50, 64),
            },
        ];
        // The delegate is bound here to the signal that onClick holds now. Listeners may join that
        // signal later, but a different signal put in its place wouldn't hear the button.
        keepButton.onClick += onClick.Invoke;
    }

    /// <summary>
    /// Reads each value once and subscribes to nothing, so a later change to the record shows only
    /// after another call. The account, statistics and economy parts of the record must all be
    /// present.
    /// </summary>
    public void Initialize(UserInfo userInfo)
    {
        avatarView.Avatar = userInfo.accountInfo.avatarType.Value;
        avatarView.Country = userInfo.accountInfo.displayCountry.Value;
        avatarView.PlayerColor = userInfo.accountInfo.colorType.Value;
        usernameLabel.Written = userInfo.accountInfo.alias.Value;
        medalImage.League = userInfo.statsInfo.league;
        pointsLabel.Text = StatFigures.Trophies(userInfo.statsInfo.points);
        softCurrencyLabel.Text = $"{Price.COIN} {Formats.Number(userInfo.economyInfo.softCurrency.Value)}";
        hardCurrencyLabel.Text = $"{Price.DIAMOND} {Formats.Number(userInfo.economyInfo.hardCurrency.Value)}";
    }
}
