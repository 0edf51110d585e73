/*
 * Builds the widgets of the page where clan members trade cards: a stage on the left and a panel
 * with the scrolling list of requests on the right. While it builds, it stores in the view the
 * widgets that ClanTradesView.UpdateUI fills and that the controller's Connect gives handlers to.
 * The stage holds two sections that cover the same space, one to ask for a card and one for the
 * player's own request. UpdateUI activates one of them and hides the other.
 */
using System.Numerics;

namespace EmberAndOath.Client;

public static class ClanTradesLayout
{
    /// <summary>
    /// Width of the stage. The panel starts at 1060 + 40 = 1100, so a change here moves both.
    /// </summary>
    private const float POSTER = 1060;

    public static Page Build(ClanTradesView view) => new(view)
    {
        Children =
        [
            new Stage
            {
                Tone = StageTone.TEAL, LightAt = new(0.5f, 0.42f), Place = Place.Left(POSTER),
                Children = [view.newCardRequestSection = BuildNewRequest(view), view.userCardRequestGo = BuildOwnRequest(view)],
            },
            new Panel
            {
                Bite = 54, Place = Place.Fill(POSTER + 40, 0, 0, 0),
                Children =
                [
                    view.cardRequestsPool = new(ScrollList.Rows(14))
                    {
                        Empty = Localization.Say(LocKey.CARD_REQUEST_NONE), EmptySymbol = "Cards",
                        Place = Place.Fill(56, 48, 56 - ScrollList.BAR_WIDTH, 24),
                    },
                ],
            },
        ],
    };

    /// <summary>
    /// The middle card comes after the two at the sides, since it is the one in front.
    /// </summary>
    private static Box BuildNewRequest(ClanTradesView view) => new()
    {
        Place = Place.Fill(),
        Children =
        [
            Headline(LocKey.CARD_REQUEST_HEADLINE),
            FannedCard(CardType.MEDIC, -1), FannedCard(CardType.NUCLEAR_BOMB, 1), FannedCard(CardType.PARATROOPERS, 0),
            new Caption
            {
                Text = Localization.Say(LocKey.CARD_REQUEST_INFO), Format = TextStyle.PARAGRAPH.Centred.Raised(3),
                Place = Place.Bottom(230, 80, 300, 80),
            },
            view.requestButton = new EmberButton
            {
                Text = Localization.Say(LocKey.CARD_REQUEST_CREATE), Glow = 80, Place = Place.Bottom(180, 80, 90, 240),
            },
            view.infoButton = new RoundButton { Symbol = "Info", Radius = 68, Place = Place.At(Spot.BOTTOM_RIGHT, 72, 112) },
        ],
    };

    /// <summary>
    /// The icon and the bar get no card or amounts here; UpdateUI sets them when the player has a
    /// request.
    /// </summary>
    private static Box BuildOwnRequest(ClanTradesView view) => new()
    {
        Place = Place.Fill(),
        Children =
        [
            Headline(LocKey.YOUR_CARD_REQUEST),
            view.userCardRequestCardIcon = new CardFace { Size = 800, Touchable = false, Place = Place.At(Spot.CENTRE, 0, -120) },
            new Caption
            {
                Text = Localization.Say(LocKey.CARD_REQUEST_CARDS_RECEIVED), Format = TextStyle.PANEL_TITLE.Centred.Raised(3),
                Place = Place.Bottom(100, 80, 320, 80),
            },
            view.userCardRequestProgressBar = new CardRequestProgress { Place = Place.Bottom(160, 130, 140, 130) },
        ],
    };

    /// <summary>
    /// Used by both sections, so the title keeps its place when one replaces the other.
    /// </summary>
    private static Caption Headline(LocKey text) =>
        new() { Text = Localization.Say(text), Format = TextStyle.Display(100).Centred.Outlined(7), Place = Place.Top(150, 70, 76, 70) };

    /// <param name="side">-1 for the left one, 0 for the one in front, 1 for the right one.</param>
    private static CardFace FannedCard(CardType card, int side)
    {
        // Side -1 gives size 532 at x = -235, side 1 the same size at 235, and side 0 gives 666 at
        // x = 0, a little higher.
        var face = new CardFace
        {
            Type = card, Touchable = false, Size = side == 0 ? 666 : 532, Place = Place.At(Spot.CENTRE, side * 235, side == 0 ? -155 : -125),
        };
        // Side -1 turns by 12.6 and side 1 by -12.6, so the outer cards mirror each other and the
        // middle one stays upright.
        face.Transform.Turn(new Vector3(0, 0, side * -12.6f));
        return face;
    }
}
