using static EmberAndOath.Rules.EmoteType;

namespace EmberAndOath.Client;

/// <summary>The animated emotes. Each repeats one movement of a certain scale, rotation and duration.</summary>
public static class AnimatedEmotes
{
    private const string GESTURE = "gesture";
    private const float SIZE = 100;

    private static readonly Dictionary<EmoteType, (float Size, float Degrees, float Seconds)> GESTURES = new()
    {
        [ICON_SMILE_VIP] = (1.05f, -12, 0.9f),
        [ICON_KISS_VIP] = (1.2f, 8, 0.7f),
        [ICON_SLEEP_VIP] = (1.08f, 5, 1.8f),
        [ICON_EXPLODE_VIP] = (1.35f, 0, 0.5f),
        [ICON_CRY_VIP] = (0.92f, 4, 0.35f),
        [ICON_ANGRY_VIP] = (1.12f, -5, 0.2f),
        [ICON_SKULL_VIP] = (1.02f, 14, 0.3f),
        [ICON_POO_VIP] = (1.1f, -8, 0.8f),
        [ICON_THUMBS_UP_VIP] = (1.15f, 16, 0.6f),
    };

    /// <summary>Makes a widget with the animated emote. Null for an emote that isn't animated.</summary>
    public static Widget? GetAnimatedIcon(this EmoteType type) => type.IsAnimated() ? Build(type) : null;

    // The face moves within a box, so that the box itself can be scaled and rotated.
    private static Widget Build(EmoteType type)
    {
        var face = new Image { Sprite = type.GetSprite(), KeepsAspect = true, Touchable = false, Place = Place.Fill() };
        (float size, float degrees, float seconds) = GESTURES[type];
        Anim gesture = AvatarMoods.Mood(face.Transform, GESTURE, size, degrees, seconds);
        gesture.loop = true;
        face.SceneObject.Add(new AnimController { defaultAnim = GESTURE, animations = { gesture } });
        return new Box { Touchable = false, Width = SIZE, Height = SIZE, Children = [face] };
    }
}
