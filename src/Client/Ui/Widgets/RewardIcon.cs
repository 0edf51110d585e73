using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

public enum RewardItemAnimType { SOFT_CURRENCY = 0, HARD_CURRENCY = 1, TOKEN_DOUBLER = 2 }

/// <summary>A coin, diamond or token that flies to its counter in a curve.</summary>
public sealed class RewardIcon : Image
{
    private const float SIZE = 80, TURN = 0.1f, TOUCHING = 0.00001f, LARGEST = 1.8f, MOST_DELAY = 0.3f;

    /// <param name="picture">"softcurrency", "hardcurrency", "token" or "trophy".</param>
    public RewardIcon(string picture)
    {
        Touchable = false;
        KeepsAspect = true;
        Sprite = Artwork.Picture(picture);
        Place = Place.Centre(SIZE, SIZE);
    }

    /// <summary>
    /// Flies as one of several icons, with slightly random size, duration and direction. It starts upwards even if the target is lower.
    /// </summary>
    /// <param name="variance">The largest random angle between its first direction and the straight line, in degrees.</param>
    public void Launch(Vector3 start, Vector3 end, float leastSeconds, float variance, RewardItemAnimType type, Action<RewardItemAnimType> arrived)
    {
        float heading = MathF.Abs(MathF.Atan2(end.Y - start.Y, end.X - start.X)) - float.DegreesToRadians(Between(-variance, variance));
        var scale = new Vector3(Between(1, LARGEST));
        Transform.Position = start;
        Transform.LocalScale = scale;
        Animate(end, scale, leastSeconds + Between(0, MOST_DELAY), new Vector3(MathF.Cos(heading), MathF.Sin(heading), 0), type, arrived);

        static float Between(float least, float most) => float.Lerp(least, most, Chance.ForLooks.NextSingle());
    }

    /// <summary>Flies from its present position, and is deactivated when it arrives.</summary>
    /// <param name="pos">The target's position on the screen.</param>
    /// <param name="duration">Seconds for the straight line. A curve takes longer.</param>
    public Routine Animate(
        Vector3 pos, Vector3 scale, float duration, Vector3 startDirection, RewardItemAnimType rewardItemAnimType,
        Action<RewardItemAnimType>? callback)
    {
        return StartRoutine(Fly());

        IEnumerator Fly()
        {
            Vector3 firstScale = Transform.LocalScale, firstDirection = DirectionTo(pos), heading = startDirection;
            float speed = Vector3.Distance(Transform.Position, pos) / duration;
            for (float time = 0; Vector3.Dot(firstDirection, DirectionTo(pos)) > 0; time += GameTime.Delta)
            {
                heading += (DirectionTo(pos) - heading) * TURN;
                Transform.Position += heading * speed * GameTime.Delta;
                Transform.LocalScale = Vector3.Lerp(firstScale, scale, MathF.Min(1, time));
                yield return null;
            }

            Active = false;
            callback?.Invoke(rewardItemAnimType);
        }
    }

    private Vector3 DirectionTo(Vector3 target) =>
        Vector3.Distance(target, Transform.Position) <= TOUCHING ? Vector3.Zero : Vector3.Normalize(target - Transform.Position);
}
