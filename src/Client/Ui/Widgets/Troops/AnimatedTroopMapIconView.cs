/*
 * Shows a troop on the map as a looping sprite animation. The clip and controller exist from the
 * start, but only Build gives them a renderer and an animation to play, so it has to run before
 * SetTroop.
 */
namespace EmberAndOath.Client;

public sealed class AnimatedTroopMapIconView : TroopMapIconView
{
    private readonly SpriteAnim clip = new();
    private readonly AnimController troopSpriteAnimController = new() { defaultAnim = "troop" };

    public override TroopDisplayType GetDisplayType() => TroopDisplayType.ANIMATED_IMAGE;

    public override void SetTroop(SkinType skinType, string? skinTypeVariant, int troopId) =>
        clip.PlayTroop(troopSpriteAnimController, skinType, troopId);

    protected override void Build(SceneObject icon)
    {
        clip.spriteRenderer = icon.Add(new SpriteRenderer());
        troopSpriteAnimController.animations.Add(new Anim("troop") { clip });
        troopSpriteAnimController.animations[0].loop = true;
        icon.Add(troopSpriteAnimController);
    }
}
