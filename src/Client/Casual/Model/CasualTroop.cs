using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>One soldier on his way. The soldiers of a group walk side by side, and come together again at the target.</summary>
public sealed class CasualTroop
{
    private CasualGame game = null!;
    private CasualTerritory startTerritory = null!, endTerritory = null!;
    private float totalDistance, distance;

    // The offset from the straight way to his place in the group.
    private Vector3 aside;

    public CasualPlayer Owner { get; private set; } = null!;

    public Vector3 Position { get; private set; }

    public bool Dead { get; private set; }

    /// <param name="offset">How far to the left of the straight way he walks. Those at the sides walk a little behind the others.</param>
    public void Initialize(CasualGame game, CasualPlayer owner, CasualTerritory startTerritory, CasualTerritory endTerritory, float offset)
    {
        this.game = game;
        Owner = owner;
        this.startTerritory = startTerritory;
        this.endTerritory = endTerritory;
        Position = startTerritory.GetCenterPosition();
        Vector3 way = endTerritory.GetCenterPosition() - Position, direction = Space.Normalize(way);
        totalDistance = way.Length();
        aside = Vector3.Cross(direction, -game.MapTransform.Forward) * offset;
        distance = -MathF.Abs(offset) * game.AssetHelper.troopOffsetBehindFactor;
        Dead = false;
    }

    public void Step(float dt)
    {
        distance += game.AssetHelper.troopSpeed * dt;
        Position = PositionAt(distance);
        if (distance < totalDistance)
            return;

        if (endTerritory.Owner == Owner)
            endTerritory.AddTroops(1);
        else
            endTerritory.Damage(Owner, 1);
        Die();
    }

    /// <summary>Two soldiers of different players kill each other.</summary>
    public void Touch(CasualTroop other)
    {
        if (other.Owner == Owner || Dead || other.Dead)
            return;

        Die();
        other.Die();
        game.OnClash.Invoke((Position + other.Position) / 2);
    }

    public void Die() => Dead = true;

    /// <summary>His position this many seconds after the last step.</summary>
    public Vector3 PositionAfter(float seconds) => PositionAt(distance + game.AssetHelper.troopSpeed * seconds);

    private Vector3 PositionAt(float made)
    {
        float fanning = game.AssetHelper.troopOffsetIncreaseDistance;
        float share = totalDistance == 0 ? 0 : Math.Clamp(made / totalDistance, 0, 1);
        float spread = fanning == 0 ? 0 : Math.Clamp(MathF.Min(made, totalDistance - made) / fanning, 0, 1);
        return Vector3.Lerp(startTerritory.GetCenterPosition(), endTerritory.GetCenterPosition(), share) + aside * spread;
    }
}
