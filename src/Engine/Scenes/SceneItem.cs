namespace EmberAndOath.Engine;

/// <summary>
/// What can be destroyed while others still hold it. A destroyed item equals <c>null</c>: ask with <c>== null</c> or
/// <c>!= null</c>. The patterns <c>is null</c> and <c>?.</c> can't know; on a destroyed item, what they reach no longer shows.
/// </summary>
public abstract class SceneItem
{
    public bool IsDestroyed { get; private protected set; }

    public static bool operator ==(SceneItem? one, SceneItem? other) =>
        ReferenceEquals(one, other) || (one is null or { IsDestroyed: true } && other is null or { IsDestroyed: true });

    public static bool operator !=(SceneItem? one, SceneItem? other) => !(one == other);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}
