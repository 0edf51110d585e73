namespace EmberAndOath.Client;

/// <summary>Gives the <see cref="AvatarView"/> beside it a fixed avatar.</summary>
public sealed class AvatarInitializer : Component
{
    public static readonly IReadOnlyList<string> avatarTypeDropdownValues = Enum.GetNames<AvatarType>();

    /// <summary>The name of an <see cref="AvatarType"/>.</summary>
    public required string avatarType;

    protected override void Start()
    {
        AvatarView view = SceneObject.Get<AvatarView>()!;
        view.Avatar = Enum.Parse<AvatarType>(avatarType);
        view.PlayAnimation(AvatarView.IDLE);
    }
}
