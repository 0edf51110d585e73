/*
 * Builds a seal on a small canvas in the map, which a pool can place again and again by calling
 * Initialize with a new position.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Marks a territory that a player already owns on a continent that his objective requires.</summary>
public sealed class ConqueredMark : Component, IPoolObject<Vector3>
{
    public const float RADIUS = 38;

    public static ConqueredMark Build()
    {
        var mark = new ConqueredMark();
        var seal = new Seal { Kind = SealKind.SWORN, Symbol = "Accept", Radius = RADIUS, Touchable = false, Place = Place.At(Spot.CENTRE) };
        var conquered = new SceneObject("Conquered", mark, new ScreenSized());
        conquered.AddChild(new Canvas("Seal", MapOrder.NAMES) { IsInMap = true, Children = [seal] });
        // Comes after the canvas is added, because it reaches only the children that exist by
        // then.
        conquered.SetLayerRecursively(GameAssetHelper.Instance.missionLayer);
        return mark;
    }

    public void Initialize(Vector3 position) => Transform.Position = position;
}
