namespace EmberAndOath.Client;

/// <summary>The sound of one of the animations of an <see cref="AvatarView"/>.</summary>
public sealed record SpineAnimatorAnimData(string animName, SFX? audioClip);
