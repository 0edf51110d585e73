using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The effects with which an <see cref="ActionViewController"/> shows its action. Disabling it ends its marks and light.</summary>
public sealed class ActionStage : Component
{
    /// <summary>By how much a shake of magnitude 1 turns the camera.</summary>
    private const float SHAKE_DEGREES = 0.25f;

    private readonly List<NationViewController> marked = [];

    public required ActionViewController.RunParameters Parameters { get; set; }

    public Game Game => Parameters.game;

    public static SoundClip Sound(string name) => SoundClip.Effect($"Sounds/{name}.ogg");

    public static SoundPlayer Play(SoundClip clip) => SoundController.Instance.PlayClip(clip);

    public NationViewController ViewOf(Nation nation) => Parameters.mapViewController.GetNationViewController(nation.NationId)!;

    public Vector3 PlaceOf(Nation nation) => ViewOf(nation).GetTroopPosition();

    /// <summary>The point of the map in the middle of the view.</summary>
    public Vector3 Middle
    {
        get
        {
            Transform eye = Parameters.cameraController.Camera.Transform;
            return new Ray(eye.Position, eye.Forward).OnPlane(0);
        }
    }

    /// <summary>Adds an effect that is destroyed together with the controller, if not earlier.</summary>
    public T Add<T>(T effect, Vector3 place = default) where T : Component => Put(effect, place, SceneObject);

    /// <summary>Adds an effect that plays to its end even if the controller is destroyed earlier.</summary>
    public T Leave<T>(T effect, Vector3 place) where T : Component => Put(effect, place, Parameters.explosionPoolController.SceneObject);

    /// <inheritdoc cref="NationViewController.UpdateTroops"/>
    public void ShowTroops(Nation nation) => ViewOf(nation).UpdateTroops();

    /// <param name="number">Changes the place or the size of the number.</param>
    public Routine ShowChange(Nation nation, int troops, Player? player, int deducted = 0, Action<TroopChange>? number = null)
    {
        TroopChange troopChange = Leave(new TroopChange { Lingers = true, IsFleeting = true }, default);
        number?.Invoke(troopChange);
        return troopChange.StartRoutine(troopChange._AnimateTroopChange(PlaceOf(nation), troops, deducted, player, autoDestroy: true));
    }

    /// <summary>Shows a dashed arrow. There is only one: the next call moves it.</summary>
    public Routine ShowWay(Nation from, Nation to, bool offensive) => (SceneObject.GetBelow<Arrow>() ?? Add(new Arrow()))
        .AnimateTargetSelection(PlaceOf(from), PlaceOf(to), -Parameters.mapViewController.mapTransform.Forward, offensive);

    public void HideWay() => SceneObject.GetBelow<Arrow>()?.SceneObject.Active = false;

    public void Mark(Nation nation, TerritoryMarkType type)
    {
        ViewOf(nation).Mark = type;
        marked.Add(ViewOf(nation));
    }

    public void Light(params IEnumerable<Nation> nations) =>
        Spotlight.Of(Parameters.cameraController).Shine(this, [.. nations.Select(PlaceOf)]);

    public void Shake(float magnitude = 2, float roughness = 4, float fadeIn = 0, float fadeOut = 2) =>
        Parameters.cameraController.Camera.Shake(magnitude * SHAKE_DEGREES, roughness, fadeIn, fadeOut);

    public void ClearMarks()
    {
        foreach (NationViewController view in marked.Where(view => view != null))
            view.Mark = TerritoryMarkType.NONE;
        marked.Clear();
    }

    private static T Put<T>(T effect, Vector3 place, SceneObject parent) where T : Component
    {
        var thing = new SceneObject(typeof(T).Name, effect) { Layer = parent.Layer };
        thing.Transform.LocalPosition = parent.Transform.ToLocal(place);
        parent.AddChild(thing);
        return effect;
    }

    protected override void OnDisable() => ClearMarks();
}
