/*
 * Reuses finished explosions, kept in one stack per skin, and builds a new one only when that
 * stack is missing or empty. An explosion is in no stack while it plays, and comes back through
 * Recycle.
 */
namespace EmberAndOath.Client;

/// <summary>Pools the explosions of each skin.</summary>
public sealed class ExplosionPoolController : Component
{
    private readonly Dictionary<SkinType, Stack<ExplosionController>> discardedGOs = [];

    public ExplosionController GetExplosion(SkinType skinType)
    {
        if (discardedGOs.TryGetValue(skinType, out Stack<ExplosionController>? waiting) && waiting.TryPop(out ExplosionController? used))
        {
            used.SceneObject.Active = true;
            return used;
        }

        return LoadExplosionVFX(skinType);
    }

    /// <summary>
    /// Call it once per use: an explosion pushed twice would be handed to two callers.
    /// </summary>
    public void Recycle(SkinType skinType, ExplosionController explosion)
    {
        explosion.SceneObject.Active = false;
        discardedGOs.TryAdd(skinType, []);
        discardedGOs[skinType].Push(explosion);
    }

    private ExplosionController LoadExplosionVFX(SkinType skinType)
    {
        ExplosionController explosion = ExplosionController.Build(this, skinType);
        SceneObject.AddChild(explosion.SceneObject).SetLayerRecursively(SceneObject.Layer);
        return explosion;
    }
}
