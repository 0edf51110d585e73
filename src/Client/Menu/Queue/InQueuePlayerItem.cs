/*
 * Draws one seat as free or taken. Initialize lights the brazier and swaps the flames for the
 * helmet, and Dress adds colour and direction. The brazier's IsLit is the only record of the
 * state, so Dress has to come after Initialize.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A place in the queue, drawn as a cloth and a fire bowl. The fire burns if a player has taken it.</summary>
public sealed class InQueuePlayerItem : Widget, IPoolObject<bool>
{
    public const float HEIGHT = 1620;

    private const float CLOTH = 1050, SIGN_TOP = 220, SIGN = 400;

    private readonly SeatCloth cloth = new() { Place = Place.Top(CLOTH) };
    private readonly BusyFlames waiting = new() { Radius = 92, Place = Place.At(Spot.TOP, 0, SIGN_TOP + 110) };
    private readonly Image helmet = InQueueLayout.Picture("Queue_Helmet", Place.At(Spot.TOP, 0, SIGN_TOP - 20, SIGN + 40, SIGN + 40));
    private readonly Brazier brazier = new(isLit: false) { Place = Place.At(Spot.BOTTOM) };

    public InQueuePlayerItem()
    {
        Touchable = false;
        Children = [cloth, waiting, helmet, brazier];
    }

    public bool IsPresent => brazier.IsLit;

    public void Initialize(bool present)
    {
        // Compared before IsLit changes, so the sound marks a free seat being taken, and repeated
        // updates of a taken one stay silent.
        if (present && !IsPresent)
            SoundController.Instance?.PlayClipSpaced(SFX.PLACE_TROOP);

        brazier.IsLit = present;
        helmet.Active = present;
        waiting.Active = !present;
    }

    public void Dress(ColorType color, bool facesLeft)
    {
        cloth.PlayerColor = IsPresent ? color : null;
        // A negative x scale mirrors the helmet.
        helmet.Transform.LocalScale = new Vector3(facesLeft ? -1 : 1, 1, 1);
    }
}
