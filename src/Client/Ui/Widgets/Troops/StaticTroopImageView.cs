/*
 * Shows a troop or the plane in a menu as a still picture, with a second picture for the shadow
 * that only the plane has.
 */
namespace EmberAndOath.Client;

public sealed class StaticTroopImageView : TroopImageView
{
    private readonly Image image = Picture(), shadow = Picture();

    public StaticTroopImageView()
    {
        AddChild(shadow);
        AddChild(image);
        shadow.Active = false;
    }

    public override TroopDisplayType GetDisplayType() => TroopDisplayType.STATIC_IMAGE;

    public override void SetTroop(SkinType skinType, string? skinTypeVariant, int troopId)
    {
        bool isPlane = troopId == PLANE_TROOP_ID;
        image.Sprite = isPlane ? skinType.GetPlane() : skinType.GetTroopIcon(troopId);
        shadow.Sprite = isPlane ? skinType.GetPlaneShadow() : null;
        // Follows the sprite, so the shadow is hidden for troops and for a plane whose skin has
        // none.
        shadow.Active = shadow.Sprite is not null;
    }
}
