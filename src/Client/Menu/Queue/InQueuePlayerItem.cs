using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A seat in the queue: a cloth and a fire bowl. The fire is lit when somebody has come.</summary>
public sealed class InQueuePlayerItem : Widget, IPoolObject<bool>
{
    public const float HEIGHT = 1620;

    private const float CLOTH = 1050, SIGN_TOP = 220, SIGN = 400, BOWL = 490, FLICKER = 0.03f;

    private readonly SeatCloth cloth = new() { Place = Place.Top(CLOTH) };
    private readonly BusyFlames waiting = new() { Radius = 92, Place = Place.At(Spot.TOP, 0, SIGN_TOP + 110) };
    private readonly Image helmet = InQueueLayout.Picture("Queue_Helmet", Place.At(Spot.TOP, 0, SIGN_TOP - 20, SIGN + 40, SIGN + 40));
    private readonly Image fire = InQueueLayout.Picture("Queue_Fire", Place.At(Spot.BOTTOM, 0, 262, BOWL, BOWL));
    private readonly Image bowl = InQueueLayout.Picture("Queue_Bowl", Place.At(Spot.BOTTOM, 0, 70, BOWL, BOWL));
    private readonly Sparks sparks = new() { Place = Place.At(Spot.BOTTOM, 0, 400, 400, 600) };
    private readonly float flickerAhead = Chance.ForLooks.NextSingle() * 10;
    private float litAt = float.NegativeInfinity;

    public InQueuePlayerItem()
    {
        Touchable = false;
        Children = [cloth, waiting, helmet, new Plinth { Size = 470, Place = Place.At(Spot.BOTTOM) }, sparks, fire, bowl];
    }

    public bool IsPresent { get; private set; }

    public void Initialize(bool present)
    {
        if (present && !IsPresent)
        {
            litAt = GameTime.Now;
            SoundController.Instance?.PlayClip(SFX.PLACE_TROOP);
        }

        IsPresent = helmet.Active = fire.Active = sparks.Active = present;
        waiting.Active = !present;
        bowl.Sprite = Artwork.Picture(present ? "Queue_Bowl" : "Queue_Bowl_Cold");
    }

    public void Dress(ColorType color, bool facesLeft)
    {
        cloth.PlayerColor = IsPresent ? color : null;
        helmet.Transform.LocalScale = new Vector3(facesLeft ? -1 : 1, 1, 1);
    }

    // It leaps up when it is lit, and never quite stands still.
    protected override void Update()
    {
        float grown = Motion.Landing.Evaluate(Math.Clamp((GameTime.Now - litAt) / Motion.SLOW, 0, 1)), time = GameTime.Now + flickerAhead;
        fire.Transform.LocalScale = grown * new Vector3(1 + FLICKER * MathF.Sin(time * 7), 1 + 2 * FLICKER * MathF.Sin(time * 4.3f), 1);
    }
}
