/*
 * Shows a new card large above the middle of the screen, then shrinks it into a slot. Reveal has
 * to run to its end before FlyTo, which starts from full scale; both animate the whole widget, so
 * card and glow move as one. FlyTo turns the glow off, and nothing here turns it on again.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A card that the player gets in the middle of a match: it appears large, with a glow, and then flies to his hand.</summary>
public sealed class UnlockedCardView : Widget
{
    private const float SIZE = 820, ABOVE_MIDDLE = -380, FLIGHT_SECONDS = 0.6f;

    private readonly CardView unlockedCardView = new() { Size = SIZE, Touchable = false, Place = Place.At(Spot.CENTRE) };
    private readonly ReadyGlow glow = new() { Touchable = false, Place = Place.Centre(1.9f * SIZE, 1.9f * SIZE) };

    public UnlockedCardView()
    {
        Touchable = false;
        Place = Place.At(Spot.CENTRE, 0, ABOVE_MIDDLE, 0, 0);
        Children = [glow, unlockedCardView];
    }

    public RectTransform CardRect => unlockedCardView.Rect;

    /// <summary>
    /// Not an iterator itself: the name and the sound come at the call, and only the growing waits
    /// for the routine to run.
    /// </summary>
    public IEnumerator Reveal(CardType cardType)
    {
        unlockedCardView.ShowNameOnly(cardType);
        SoundController.Instance.PlayClip(SFX.ROUND_START);
        return Routines.Over(Motion.SLOW, share => Transform.LocalScale = new Vector3(Motion.Landing.Evaluate(share)));
    }

    public IEnumerator FlyTo(RectTransform slot)
    {
        glow.Active = false;
        Vector3 start = Transform.Position;
        yield return Routines.Over(FLIGHT_SECONDS, share =>
        {
            // The slot's middle is read anew at each step, so the card follows if the slot moves.
            // A slot 205 high gives a final scale of 205 / 820 = 0.25.
            float way = Motion.SpeedingUp.Evaluate(share);
            Transform.Position = Vector3.Lerp(start, slot.MiddleInWorld(), way);
            Transform.LocalScale = new Vector3(float.Lerp(1, slot.Size.Y / SIZE, way));
        });
        SoundController.Instance.PlayClip(SFX.POINT);
    }
}
