/*
 * Shows the single challenge, with a poster on the left and a column with description, objective
 * and buttons on the right. The widgets that change later are fields, created before the
 * constructor runs, which then places them through BuildPoster and BuildSide. Show only switches
 * their visibility, so it can be called again whenever the records change. The clicks are
 * connected by ChallengeListViewController.
 */
namespace EmberAndOath.Client;

/// <summary>A challenge with its description and buttons. VIPs can play it at once, other players after a video.</summary>
public sealed class ChallengeItem : Widget
{
    /// <summary>
    /// The width of the right column and the space beside it. The poster keeps SIDE + GAP = 1270
    /// free on its right, so both parts have to use the same numbers.
    /// </summary>
    private const float SIDE = 1180, GAP = 90;

    public readonly EmberButton playButtonGo = new() { Text = Localization.Say(LocKey.PLAY), Symbol = "Attack", Height = 220, Glow = 70 };
    public readonly EmberButton watchAdButtonGo = new() { Text = Localization.Say(LocKey.WATCH_AD), Symbol = "Film", Height = 168 };
    public readonly EmberButton becomeVipButtonGo = new()
    {
        Kind = ButtonKind.VERDIGRIS, Text = Localization.Say(LocKey.SHOP_BECOME_VIP), Symbol = "Crown", Height = 168,
    };

    private readonly Box challengeCompleteStamp = BuildStamp();
    private readonly Caption upsellLabel = Words(LocKey.CHALLENGE_UPSELL_DESCRIPTION, TextStyle.BODY.In(Palette.TEXT_FAINT), 120);

    public ChallengeItem()
    {
        Place = Place.Fill(30, 30, 30, 20);
        // The tag is a child of the play button, so it appears and disappears with it.
        playButtonGo.AddChild(new BrassTag { Text = Localization.Say(LocKey.SHOP_LINK_VIP), Place = Place.At(Spot.TOP_RIGHT, 40, -36) });
        Children = [BuildPoster(), BuildSide()];
    }

    /// <summary>
    /// VIPs see only the play button. Others see the offer to become VIP with its text, and the
    /// video button if there is a video to offer. The stamp does not depend on this, and a passed
    /// challenge can be played again.
    /// </summary>
    public void Show(bool isPassed, bool isVip)
    {
        challengeCompleteStamp.Active = isPassed;
        playButtonGo.Active = isVip;
        becomeVipButtonGo.Active = !isVip;
        upsellLabel.Active = !isVip;
        // Availability is asked only here, so the button keeps its state until the next call of
        // Show. CanOffer is not asked for VIPs. It gets the same placement name that WatchAd uses
        // to show the video.
        watchAdButtonGo.Active = !isVip && RewardedAdController.CanOffer(AnalyticsController.PLAY_CHALLENGE);
    }

    /// <summary>
    /// Centred text that wraps within a fixed height, which has to leave room for the longest
    /// translation.
    /// </summary>
    private static Caption Words(LocKey text, TextFormat format, float height) =>
        new() { Text = Localization.Say(text), Format = format.Centred with { Wrap = true }, Height = height };

    private static Box BuildStamp() => new()
    {
        Place = Place.At(Spot.BOTTOM_RIGHT, 70, 70, 480, 340),
        Children =
        [
            new TakenStamp { Radius = 140, Place = Place.At(Spot.TOP) },
            new Ribbon { IsGain = true, Text = Localization.Say(LocKey.CHALLENGE_COMPLETE_STAMP), Place = Place.Bottom(104) },
        ],
    };

    /// <summary>
    /// The order of the children is the order of drawing, so the title and the stamp come after the
    /// picture they lie on.
    /// </summary>
    private Stage BuildPoster() => new()
    {
        Tone = StageTone.WAX, Place = Place.Fill(0, 0, SIDE + GAP, 0),
        Children =
        [
            new Image
            {
                Sprite = Artwork.Picture("Challenge_Siege"), KeepsAspect = true, Touchable = false,
                Place = Place.At(Spot.CENTRE, 0, 90, 1300, 1300),
            },
            new Caption
            {
                Text = Localization.Say(LocKey.CHALLENGE_STALINGRAD_TITLE), Format = TextStyle.Display(132).Centred.Outlined(9),
                Place = Place.Top(190, 90, 60, 90),
            },
            challengeCompleteStamp,
        ],
    };

    /// <summary>
    /// Hidden buttons stay children of the column and are only deactivated, so one fixed list
    /// serves VIPs and others.
    /// </summary>
    private Column BuildSide() => new()
    {
        Place = Place.Right(SIDE), Along = Align.CENTRE, Across = Align.STRETCH, Spacing = 48,
        Children =
        [
            Words(LocKey.CHALLENGE_STALINGRAD_DESCRIPTION, TextStyle.MESSAGE, 320),
            new Paper
            {
                Height = 460,
                Children =
                [
                    new SymbolImage { Symbol = "Objective", Color = Palette.WAX.Base, Place = Place.At(Spot.TOP, 0, 44, 140, 140) },
                    new Caption
                    {
                        Text = Localization.Say(LocKey.CHALLENGE_STALINGRAD_OBJECTIVE), Format = TextStyle.MESSAGE.In(Palette.PAPER_INK).Centred,
                        Place = Place.Fill(60, 190, 60, 30),
                    },
                ],
            },
            new Box { Height = 20 }, playButtonGo, watchAdButtonGo, becomeVipButtonGo, upsellLabel,
        ],
    };
}
