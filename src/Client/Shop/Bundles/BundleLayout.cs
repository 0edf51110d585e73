/*
 * Builds the pop-up frames of the starter, basic and unlock-card bundles out of the pieces that a
 * BundleView already holds. Each public method creates only the parts its bundle has, and stores
 * them in the view's skin, color, avatar and card fields on the way. A field that a layout skips
 * stays null, so code that reads view.card or view.Parts later depends on which layout ran.
 */
namespace EmberAndOath.Client;

public static class BundleLayout
{
    private const float CLOTH = 600, PICTURE_Y = -210;

    public static StageModal Starter(BundleView view)
    {
        view.timeLabel.Place = Place.At(Spot.BOTTOM, 0, 170);
        return new StageModal(view, LocKey.BUNDLE_STARTER, LocKey.BUNDLE_STARTER_DESCRIPTION, StageTone.EMBER, 3340, view.buyButton)
        {
            Content = [Parts(Color(view), Skin(view, 1700), Avatar(view)), view.timeLabel],
        };
    }

    public static StageModal Basic(BundleView view) =>
        new(view, LocKey.BUNDLE_BASIC, LocKey.BUNDLE_BASIC_DESCRIPTION, StageTone.WAX, 3560, view.buyButton)
    {
        Content = [Parts(Color(view), Skin(view, 1300), Card(view, 720, lift: 490), Avatar(view))],
    };

    public static StageModal UnlockCard(BundleView view) =>
        new(view, LocKey.BUNDLE_UNLOCK_CARD, LocKey.BUNDLE_UNLOCK_CARD_DESCRIPTION, StageTone.PLUM, 2100, view.buyButton)
        {
            Content = [Parts(Card(view, 880, lift: 340))],
        };

    private static Row Parts(params BundlePart[] parts) =>
        new() { Place = Place.Fill(0, 200, 0, 170), Along = Align.CENTRE, Across = Align.STRETCH, Spacing = 80, Children = parts };

    private static BundlePart Color(BundleView view) => view.color = OnCloth(LocKey.COLOR, StageTone.SOOT, view.colorImage);

    private static BundlePart Avatar(BundleView view) => view.avatar = OnCloth(LocKey.AVATAR, StageTone.TEAL, view.avatarView);

    private static BundlePart OnCloth(LocKey name, StageTone tone, Piece look)
    {
        look.Size = 450;
        look.Place = Place.At(Spot.CENTRE, 0, PICTURE_Y);
        var cloth = new Pennant { Tone = tone, Place = Place.Fill(), Children = [new Rod { Place = Place.Top(54, -50, -27, -50) }] };
        return new BundlePart(name, CLOTH, cloth, look);
    }

    private static BundlePart Skin(BundleView view, float width)
    {
        // Troops and plinth follow from the part's width: at 1700 the troops get 850 and the
        // plinth 1564.
        view.skinImage.Size = width * 0.5f;
        view.skinImage.Place = Place.At(Spot.BOTTOM, 0, 480);
        view.skin = new BundlePart(LocKey.SHOP_SKINS, width, new Plinth { Size = width * 0.92f, Place = Place.At(Spot.BOTTOM, 0, 350) },
            view.skinImage);
        // The flag hangs on the ribbon, not on the part, so it moves and hides together with the
        // name.
        view.skin.nameRibbon.AddChild(view.flagImage).Place = Place.At(Spot.LEFT, -70, 0, 180, 180);
        return view.skin;
    }

    private static BundlePart Card(BundleView view, float size, float lift)
    {
        view.cardView.Size = size;
        view.cardView.Place = Place.At(Spot.BOTTOM, 0, lift);
        // The glow is 1.6 times the card's size and starts lower by 0.3 of it, which is half of
        // the extra 0.6. For size 880 and lift 340 that makes 1408 at height 76.
        var glow = new ReadyGlow { Place = Place.At(Spot.BOTTOM, 0, lift - size * 0.3f, size * 1.6f, size * 1.6f) };
        return view.card = new BundlePart(LocKey.BUNDLE_UNLOCK_CARD, CLOTH, glow, view.cardView);
    }
}
