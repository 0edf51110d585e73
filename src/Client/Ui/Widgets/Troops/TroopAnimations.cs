/*
 * Fills a clip with the frames of a troop or the plane and plays it, for both the menu and the map
 * view. The controller must already hold an animation named "troop" with this clip in it.
 */
namespace EmberAndOath.Client;

internal static class TroopAnimations
{
    public static void PlayTroop(this SpriteAnim clip, AnimController player, SkinType skinType, int troopId)
    {
        bool isPlane = troopId == TroopImageView.PLANE_TROOP_ID;
        string name = isPlane ? skinType.GetPlaneSpriteName() : skinType.GetSpriteName(troopId);
        clip.atlas = skinType.GetSpriteAtlas() ?? "";
        ResourcesController.TryToProvide(ResourcesController.SKIN_ASSETS, clip.atlas);
        clip.spriteName = name;
        clip.keyFrames = (isPlane ? skinType.GetPlaneAnimationKeyFrames() : skinType.GetAnimationKeyFrames(troopId)) ?? [];
        player.PlayAnimation("troop", null, animationFromCurrentState: false, disableOnFinish: false);
    }
}
