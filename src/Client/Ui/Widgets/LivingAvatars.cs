using static EmberAndOath.Client.AvatarView;

namespace EmberAndOath.Client;

/// <summary>The few themed avatars that move.</summary>
public static class LivingAvatars
{
    /// <summary>Whether the avatar is alive, and how it was made to move.</summary>
    public static AnimationType GetAnimationType(this AvatarType type) => type switch
    {
        AvatarType.CHRISTMAS or AvatarType.ZOMBIE or AvatarType.EASTER => AnimationType.SPINE,
        AvatarType.RETRO => AnimationType.SPRITE,
        _ => AnimationType.NONE,
    };
}
