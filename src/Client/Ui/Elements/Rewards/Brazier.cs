/*
 * A fire that is made of two pictures and sparks, and that grows and flickers through its scale
 * alone. Show switches the sparks, the fire and the bowl's picture together, and the fire's Active
 * flag doubles as the stored state of IsLit. Update reads litAt in order to work out how far the
 * fire has grown.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A bowl on a plinth, with a fire that can be lit.</summary>
public sealed class Brazier : Widget
{
    private const float BOWL = 490, FLICKER = 0.03f;

    private readonly Image fire = Part(lift: 262), bowl = Part(lift: 70);
    private readonly Sparks sparks = new() { Place = Place.At(Spot.BOTTOM, 0, 400, 400, 600) };
    /// <summary>
    /// A random head start, so that braziers side by side don't flicker in step.
    /// </summary>
    private readonly float flickerAhead = Chance.ForLooks.NextSingle() * 10;
    private float litAt = float.NegativeInfinity;

    public Brazier(bool isLit)
    {
        Width = BOWL;
        Height = 750;
        Touchable = false;
        fire.Sprite = Artwork.Picture("Queue_Fire");
        Children = [new Plinth { Size = 470, Place = Place.At(Spot.BOTTOM) }, sparks, fire, bowl];
        Show(isLit);
    }

    public bool IsLit
    {
        get => fire.Active;
        set
        {
            // IsLit must be read before Show changes it. Setting true again doesn't restart the
            // growth.
            if (value && !IsLit)
                litAt = GameTime.Now;
            Show(value);
        }
    }

    // The fire grows when it is lit, and flickers.
    protected override void Update()
    {
        // With litAt at negative infinity the quotient is infinite and is clamped to 1, so a
        // brazier that is built lit starts at full size.
        float grown = Motion.Landing.Evaluate(Math.Clamp((GameTime.Now - litAt) / Motion.SLOW, 0, 1)), time = GameTime.Now + flickerAhead;
        fire.Transform.LocalScale = grown * new Vector3(1 + FLICKER * MathF.Sin(time * 7), 1 + 2 * FLICKER * MathF.Sin(time * 4.3f), 1);
    }

    private static Image Part(float lift) => new() { KeepsAspect = true, Touchable = false, Place = Place.At(Spot.BOTTOM, 0, lift, BOWL, BOWL) };

    private void Show(bool isLit)
    {
        sparks.Active = isLit;
        fire.Active = isLit;
        bowl.Sprite = Artwork.Picture(isLit ? "Queue_Bowl" : "Queue_Bowl_Cold");
    }
}
