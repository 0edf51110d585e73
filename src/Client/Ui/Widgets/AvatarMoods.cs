using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The animations of an animated avatar. Each ends in the state in which it began.</summary>
internal static class AvatarMoods
{
    private const float BREATH = 2.4f, MOOD = 0.9f;

    public static AnimController Build(Transform picture)
    {
        var moods = new AnimController
        {
            defaultAnim = AvatarView.IDLE,
            animations =
            {
                Mood(picture, AvatarView.IDLE, 1.03f, 0, BREATH), Mood(picture, AvatarView.HAPPY, 1.1f, 0, MOOD / 2),
                Mood(picture, AvatarView.VICTORIOUS, 1.18f, 8, MOOD), Mood(picture, AvatarView.DEFEATED, 0.9f, -14, 2 * MOOD),
                Mood(picture, AvatarView.GRUNT, 1.02f, -5, MOOD / 2), Mood(picture, AvatarView.ANGRY, 1.08f, 6, MOOD / 2),
            },
        };
        moods.Animations[AvatarView.IDLE].loop = true;
        return moods;
    }

    /// <summary>Scales and rotates the picture, and returns it to its first state.</summary>
    public static Anim Mood(Transform picture, string name, float size, float degrees, float seconds) => new(name)
    {
        new ScaleAnim { targetTransform = picture, fromScale = 1, toScale = size, duration = seconds, curve = Motion.ThereAndBack },
        new RotationAnim { targetTransform = picture, rotateTo = new Vector3(0, 0, degrees), duration = seconds, curve = Motion.ThereAndBack },
    };
}
