using static EmberAndOath.Client.AvatarView;

namespace EmberAndOath.Client;

/// <summary>Tells which avatars are animated.</summary>
public static class AnimatedAvatars
{
    /// <summary><see cref="AnimationType.NONE"/> for an avatar that doesn't move.</summary>
    public static AnimationType GetAnimationType(this AvatarType type) => type switch
    {
        AvatarType.CHRISTMAS or AvatarType.ZOMBIE or AvatarType.EASTER => AnimationType.SPINE,
        AvatarType.RETRO => AnimationType.SPRITE,
        _ => AnimationType.NONE,
    };
}
