/*
 * Builds the page of the training matches: rays and troops as the backdrop, then the row of
 * matches, the play button and the header. Build also stores these last three in the view's
 * members, so it must run before the view uses them.
 */
using System.Numerics;

namespace EmberAndOath.Client;

public static class OnboardingLayout
{
    public static Page Build(OnboardingView view) => new(view)
    {
        Children =
        [
            new LightRays { Place = Place.Fill() },
            Army(Spot.BOTTOM_LEFT, 310, 500, strength: 4), Army(Spot.BOTTOM_LEFT, 60, 270, strength: 1),
            Army(Spot.BOTTOM_LEFT, 810, 290, strength: 2),
            Army(Spot.BOTTOM_RIGHT, 310, 480, strength: 3), Army(Spot.BOTTOM_RIGHT, 60, 260, strength: 1),
            view.horizontalScrollSnap = new LessonRow { Place = Place.At(Spot.CENTRE, 0, -155, 0, 0) },
            view.playButton = new EmberButton
            {
                Text = Localization.Say(LocKey.PLAY), Glow = 110, Place = Place.At(Spot.CENTRE, 0, 760, 960, 250),
            },
            view.onboardingHeaderView = new OnboardingHeaderView(),
        ],
    };

    // The player's troops are on the left. The enemy's are on the right and mirrored at their right edge, so they are moved by their width.
    private static TroopFigure Army(Spot corner, float inset, float size, int strength)
    {
        // Any corner other than BOTTOM_LEFT counts as the enemy's side.
        bool isOwn = corner == Spot.BOTTOM_LEFT;
        var figure = new TroopFigure(strength)
        {
            Size = size, PlayerColor = isOwn ? ColorType.BLUE : ColorType.RED,
            Place = Place.At(corner, isOwn ? inset : inset + size, size / 5),
        };
        // For inset 310 and size 480 the right edge is placed 790 from the corner, and mirroring
        // there makes the figure cover 310 to 790.
        figure.Transform.LocalScale = new Vector3(isOwn ? 1 : -1, 1, 1);
        return figure;
    }
}
