using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A large card that flies in from a side of the screen, stays there to be read, and leaves.</summary>
public sealed class ThrownCard : Widget
{
    private const float SIZE = 640, FLIGHT = 500, SPIN = 28, TILT = 4, STAMPED_FROM = 2.2f;

    public readonly CardView cardView = new() { Size = SIZE, Touchable = false, Place = Place.At(Spot.CENTRE) };

    private readonly Seal canceledMark = new()
    {
        Kind = SealKind.SWORN, Symbol = "Cross", Radius = 150, Touchable = false, Place = Place.At(Spot.CENTRE),
    };
    private readonly Group group = new() { Touchable = false };

    public ThrownCard()
    {
        Touchable = false;
        Active = false;
        Behaviours = [group];
        Children = [cardView, canceledMark];
    }

    /// <param name="distance">From that side of the screen to where the card's middle lands.</param>
    /// <param name="height">Of the card's middle above that of the screen.</param>
    public void Throw(CardType type, int level, bool rightSide, float distance, float height)
    {
        cardView.ShowWithLevel(type, level);
        canceledMark.Active = false;
        Place = Place.At(rightSide ? Spot.RIGHT : Spot.LEFT, 0, 0, 0, 0);
        Active = true;
        float inward = rightSide ? -1 : 1;
        Move(Motion.SLOW, share =>
        {
            float left = 1 - Motion.Landing.Evaluate(share);
            Rect.AnchoredPosition = new Vector2(inward * (distance - left * FLIGHT), height);
            Transform.Euler = new Vector3(0, 0, inward * (TILT + left * SPIN));
            group.Alpha = MathF.Min(1, 4 * share);
        });
    }

    /// <summary>Marks the card as cancelled: it has no effect.</summary>
    public void Cancel()
    {
        cardView.SetGrayscale(true);
        canceledMark.Active = true;
        StartRoutine(Routines.Over(Motion.LEAVING, share => canceledMark.Transform.LocalScale = new Vector3(float.Lerp(STAMPED_FROM, 1, share))));
    }

    public void Leave()
    {
        if (!IsActiveAndEnabled)
            return;

        float alpha = group.Alpha;
        Vector2 from = Rect.AnchoredPosition;
        Move(Motion.NORMAL, share =>
        {
            Rect.AnchoredPosition = from - new Vector2(0, Motion.SpeedingUp.Evaluate(share) * SIZE / 4);
            group.Alpha = alpha * (1 - share);
            Active = share < 1;
        });
    }

    private void Move(float seconds, Action<float> step)
    {
        StopAllRoutines();
        StartRoutine(Routines.Over(seconds, step));
    }
}
