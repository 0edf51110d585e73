/*
 * Shows a troop or the plane on the map as one still sprite, without a shadow. The renderer exists
 * from the start, and Build only attaches it.
 */
namespace EmberAndOath.Client;

public sealed class StaticTroopMapIconView : TroopMapIconView
{
    private readonly SpriteRenderer image = new();

    public override TroopDisplayType GetDisplayType() => TroopDisplayType.STATIC_IMAGE;

    public override void SetTroop(SkinType skinType, string? skinTypeVariant, int troopId) =>
        image.Sprite = troopId == PLANE_TROOP_ID ? skinType.GetPlane() : skinType.GetTroopIcon(troopId);

    protected override void Build(SceneObject icon) => icon.Add(image);
}
