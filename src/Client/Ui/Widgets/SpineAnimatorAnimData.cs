namespace EmberAndOath.Client;

/// <summary>The sound that goes with one of a living avatar's animations.</summary>
public sealed record SpineAnimatorAnimData(string animName, SFX? audioClip);
