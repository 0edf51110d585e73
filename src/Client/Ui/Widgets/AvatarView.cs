namespace EmberAndOath.Client;

/// <summary>
/// Shows an avatar. A few avatars are animated: they breathe, and can play the animation of a mood. For a portrait with colour,
/// frame and flag see <see cref="AvatarHexagon"/>.
/// </summary>
public sealed class AvatarView : Widget
{
    public const string VICTORIOUS = "victorious", HAPPY = "happy", DEFEATED = "defeated", GRUNT = "grunt", IDLE = "idle", ANGRY = "angry";

    private readonly Image staticAvatarImage;
    private AvatarType avatarType = AvatarType.NONE;
    private AnimController? animatedAvatarGo;

    public enum AnimationType { NONE = 0, SPRITE = 1, SKELETAL = 2, SPINE = 3 }

    public AvatarView() => staticAvatarImage = AddChild(new Image { Touchable = false, KeepsAspect = true, Place = Place.Fill() });

    /// <summary>Whether animated avatars move here.</summary>
    public bool supportsAnimation { get; init; }

    public IReadOnlyList<SpineAnimatorAnimData> animationDatas { get; init; } = [];

    public FlagView? FlagView { get; init; }

    public FrameView? FrameView { get; init; }

    public AvatarType Avatar
    {
        get => avatarType;
        set
        {
            if (avatarType == value)
                return;

            avatarType = value;
            UpdateUI();
        }
    }

    private bool IsAlive => supportsAnimation && avatarType.GetAnimationType() != AnimationType.NONE;

    public void UpdateUI()
    {
        if (!IsActiveAndEnabled)
            return;

        UpdateStaticIcon();
        animatedAvatarGo?.defaultAnim = IsAlive ? IDLE : null;   // a reused row may have shown an animated avatar before
        animatedAvatarGo?.PlayAnimationImmediate(IDLE);
        if (IsAlive)
            PlayAnimation(IDLE);
    }

    /// <summary>Plays a mood, such as <see cref="HAPPY"/>, if the avatar is an animated one.</summary>
    public void PlayAnimation(string animation)
    {
        if (!IsAlive || !SceneObject.ActiveInHierarchy)
            return;

        animatedAvatarGo ??= staticAvatarImage.SceneObject.Add(AvatarMoods.Build(staticAvatarImage.Transform));
        animatedAvatarGo.PlayAnimation(animation, null, animationFromCurrentState: false, disableOnFinish: false);
        if (animationDatas.FirstOrDefault(data => data.animName == animation)?.audioClip is { } sound)
            SoundController.Instance.PlayClip(sound);
    }

    protected override void OnEnable() => UpdateUI();

    private void UpdateStaticIcon()
    {
        staticAvatarImage.Sprite = avatarType is AvatarType.NONE or AvatarType.UNSUPPORTED ? null : avatarType.GetIcon();
        staticAvatarImage.Active = staticAvatarImage.Sprite is not null;
    }
}
