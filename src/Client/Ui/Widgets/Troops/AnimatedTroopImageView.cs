/*
 * Shows a troop in a menu as a looping sprite animation. The constructor builds the image, the
 * clip and the controller once, and SetTroop only refills the clip and plays it again.
 */
namespace EmberAndOath.Client;

public sealed class AnimatedTroopImageView : TroopImageView
{
    private readonly ImageSpriteAnim clip;
    private readonly AnimController troopSpriteAnimController;

    public AnimatedTroopImageView()
    {
        clip = new ImageSpriteAnim { image = AddChild(Picture()) };
        // The name has to stay "troop", as PlayTroop plays the animation by that name.
        troopSpriteAnimController = SceneObject.Add(new AnimController { animations = { new Anim("troop") { clip } }, defaultAnim = "troop" });
        troopSpriteAnimController.animations[0].loop = true;
    }

    public override TroopDisplayType GetDisplayType() => TroopDisplayType.ANIMATED_IMAGE;

    public override void SetTroop(SkinType skinType, string? skinTypeVariant, int troopId) =>
        clip.PlayTroop(troopSpriteAnimController, skinType, troopId);
}
