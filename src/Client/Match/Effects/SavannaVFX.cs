using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A herd that runs over the target. The more troops the attacking territory has, the larger the animals.</summary>
public sealed class SavannaVFX : Component
{
    private const int HERD = 7;
    private static readonly float[] SIZES = [224, 242, 232, 248];

    private readonly ParticleSystem animals = new()
    {
        Bursts = [new Burst(0, HERD)], Duration = 0.1f, Lifetime = (0.7f, 1), Speed = (420, 620), Spread = 7, Radius = 90,
        EndColor = new(1, 1, 1), SortingOrder = MapOrder.EXPLOSIONS + 6,
    };

    public string GetAudioSFX(int troopId) => $"STAMPEDE_{troopId}";

    public void Run(int troopId, Vector3 place, Vector3 direction)
    {
        animals.Transform.Position = place;
        SetRotation(direction);
        animals.Sprite = SkinType.SAVANNA_ANIMALS.GetTroopIcon(troopId);
        animals.Size = SIZES[troopId - 1] / 2;
        animals.Play();
    }

    // The herd isn't a child of this object, because ExplosionController plays a random one of the children as an explosion.
    protected override void Awake()
    {
        var herd = new SceneObject("Herd", animals, new ScreenSized()) { Layer = SceneObject.Layer };
        SceneObject.Parent!.AddChild(herd);
    }

    private void SetRotation(Vector3 direction)
    {
        Vector3 way = Space.Normalize(direction);
        animals.Direction = way == Vector3.Zero ? Vector3.UnitX : way;
    }
}
