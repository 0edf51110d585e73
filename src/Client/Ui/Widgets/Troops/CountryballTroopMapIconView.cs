/*
 * Draws a troop on the map as a ball chosen by the skin's variant and a weapon chosen by the
 * troop's id. The size comes from two levels: Build shrinks the shared parent once, and SetTroop
 * scales each sprite by the troop's own factors.
 */
using System.Numerics;

namespace EmberAndOath.Client;

public sealed class CountryballTroopMapIconView : TroopMapIconView
{
    /// <summary>Scales the balls down to the size of other troops, as they fill their pictures completely.</summary>
    private const float SIZE = 0.45f;

    private readonly SpriteRenderer innerImage = new(), weaponImage = new() { SortingOrder = 1 };

    public override TroopDisplayType GetDisplayType() => TroopDisplayType.COUNTRYBALL_IMAGE;

    public override void SetTroop(SkinType skinType, string? skinTypeVariant, int troopId)
    {
        innerImage.Sprite = Artwork.Skin(SkinType.COUNTRYBALL, skinTypeVariant ?? "");
        if (Countryballs.Find(troopId) is not { } arms)
            return;

        weaponImage.Sprite = Artwork.Skin(SkinType.COUNTRYBALL, arms.Weapon);
        // Multiplied by the parent's SIZE: the ball of troop 4 ends up at 2.2 * 0.45 = 0.99, that
        // of troop 1 at 1.2 * 0.45 = 0.54.
        innerImage.Transform.LocalScale = new Vector3(arms.BallScale, arms.BallScale, 1);
        weaponImage.Transform.LocalScale = new Vector3(arms.WeaponScale, arms.WeaponScale, 1);
    }

    protected override void Build(SceneObject icon)
    {
        SceneObject armed = icon.AddChild(new SceneObject("Armed ball"));
        armed.Transform.LocalScale = new Vector3(SIZE, SIZE, 1);
        armed.AddChild(new SceneObject("Ball", innerImage));
        armed.AddChild(new SceneObject("Weapon", weaponImage));
    }
}
