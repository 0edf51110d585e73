/*
 * Displays the won reward in two stages, before and after it is claimed. Build creates the widgets
 * and stores them in the view's fields, so it must run before the other methods. Show then fills
 * in the reward and offers the claim button alone. After the server's answer, the controller calls
 * ShowAmount and ShowClaimed, which swap that button for closing and, where possible, doubling.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Shows the reward that was won on the wheel.</summary>
public sealed class MinigameRewardView : View
{
    public Limelight light = null!;
    public Ribbon titleLabel = null!, rewardLabel = null!;
    public PrizePicture rewardIcon = null!;
    public CardView cardView = null!;
    public Widget glowParticle = null!;
    public Glitter lensFlashParticles = null!;
    public EmberButton claimButton = null!, duplicateButton = null!, duplicateVipButton = null!, closeButton = null!;

    public static Showroom Build(MinigameRewardView view)
    {
        // Created ahead of the rest because the Showroom takes it as a constructor argument.
        view.light = new Limelight { Turns = true, Place = Place.At(Spot.CENTRE, 0, -200, 4600, 4600) };
        return new Showroom(view, view.light)
        {
            Content =
            [
                view.glowParticle = new ReadyGlow { Place = Place.At(Spot.CENTRE, 0, -220, 1900, 1900) },
                new Plinth { Size = 1240, Place = Place.At(Spot.CENTRE, 0, 250) },
                view.lensFlashParticles = new Glitter { Place = Place.At(Spot.CENTRE, 0, -200, 3800, 3800) },
                view.rewardIcon = new PrizePicture { Size = 980, Place = Place.At(Spot.CENTRE, 0, -190) },
                view.cardView = new CardView { Size = 840, Touchable = false, Place = Place.At(Spot.CENTRE, 0, -260) },
                view.titleLabel = new Ribbon { Place = Place.At(Spot.TOP, 0, 100, 1520, 220) },
                view.rewardLabel = new Ribbon { IsOwn = true, TextSize = 200, Place = Place.At(Spot.CENTRE, 0, 480, 860, 270) },
                new Row
                {
                    Place = Place.Bottom(210, 0, 140, 0),
                    Spacing = 80,
                    Along = Align.CENTRE,
                    Children =
                    [
                        view.claimButton = Answer(LocKey.CLAIM, ButtonKind.EMBER, 800),
                        view.duplicateButton = Answer(LocKey.DUPLICATE_VIDEO, ButtonKind.IRON, 1080, "Film"),
                        view.duplicateVipButton = Answer(LocKey.DUPLICATE, ButtonKind.VERDIGRIS, 800, "Crown"),
                        view.closeButton = Answer(LocKey.CLOSE, ButtonKind.EMBER, 640),
                    ],
                },
            ],
        };
    }

    /// <param name="card">The player's level and copies of the card, if the reward is one.</param>
    public void Show(WheelReward reward, CardInfo card)
    {
        // This call must come first: it returns the key of the title and also sets the icon's
        // Kind, which the choice of colour below reads.
        titleLabel.Text = Localization.Say(rewardIcon.Show(reward));
        cardView.Active = reward.cardType != CardType.NONE;
        // The card and the icon share the middle of the screen, so exactly one of them is active.
        rewardIcon.Active = !cardView.Active;
        if (cardView.Active)
            cardView.ShowWithLevelAndProgress(reward.cardType, card.level, card.quantity);

        (Accent color, string? piece) = rewardIcon.Kind switch
        {
            PrizeKind.DIAMONDS => (Palette.SKY, "hardcurrency"),
            PrizeKind.TOKEN_DOUBLER => (Palette.WAX, "token"),
            PrizeKind.CARD => (Palette.VERDIGRIS, null),
            _ => (Palette.EMBER, "softcurrency"),
        };
        light.Light = color;
        lensFlashParticles.Light = color;
        // A card has no picture for its particles, so the piece is reset to null and the one from
        // an earlier reward can't remain.
        lensFlashParticles.Piece = piece is null ? null : Artwork.Picture(piece);

        ShowAmount(reward.GetAmount());
        // Resets what ShowClaimed changed, since the view can be shown again for a second spin.
        // The hidden close button also tells the controller to ignore navigating back until the
        // reward is claimed.
        glowParticle.Active = false;
        claimButton.Active = true;
        duplicateButton.Active = false;
        duplicateVipButton.Active = false;
        closeButton.Active = false;
    }

    /// <summary>
    /// Separate from Show because the number changes after doubling: a reward of 50 is first shown
    /// as 50 and then as 100.
    /// </summary>
    public void ShowAmount(int amount) => rewardLabel.Text = Localization.Prepare(Formats.Number(amount));

    /// <summary>
    /// Runs after the claim and again after doubling, when canDouble is false and just the close
    /// button is left.
    /// </summary>
    public void ShowClaimed(bool canDouble, bool isVip)
    {
        glowParticle.Active = true;
        claimButton.Active = false;
        closeButton.Active = true;
        duplicateVipButton.Active = canDouble && isVip;
        // At most one of the two doubling buttons appears. With canDouble, a VIP gets the direct
        // one, and others get the one for a video, provided that an ad can be offered.
        duplicateButton.Active = canDouble && !isVip && RewardedAdController.CanOffer(AnalyticsController.SPIN_WHEEL_DUPLICATE);
        lensFlashParticles.Play();
    }

    /// <summary>
    /// All answers share the height of 210, which is also that of their row, and the ember ones
    /// alone glow.
    /// </summary>
    private static EmberButton Answer(LocKey text, ButtonKind kind, float width, string? symbol = null) => new()
    {
        Text = Localization.Say(text), Kind = kind, Symbol = symbol, Width = width, Height = 210, Glow = kind == ButtonKind.EMBER ? 90 : 0,
    };
}
