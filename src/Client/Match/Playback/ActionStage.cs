using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>What the player of an action shows it with. Marks and light that it asked for go when the player does.</summary>
public sealed class ActionStage : Component
{
    /// <summary>How far a shake of magnitude 1 turns the view.</summary>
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

    /// <summary>Puts something on the map that goes with the player at the latest.</summary>
    public T Add<T>(T effect, Vector3 place = default) where T : Component => Put(effect, place, SceneObject);

    /// <summary>Puts something on the map that plays to its own end, whatever comes next.</summary>
    public T Leave<T>(T effect, Vector3 place) where T : Component => Put(effect, place, Parameters.explosionPoolController.SceneObject);

    /// <summary>As many as there are in the match now.</summary>
    public void ShowTroops(Nation nation)
    {
        ViewOf(nation).UpdateTroopLabel();
        ViewOf(nation).UpdateChip();
    }

    /// <param name="number">Where it stands and how large; none for the usual one.</param>
    public Routine ShowChange(Nation nation, int troops, Player? player, int deducted = 0, Action<TroopChange>? number = null)
    {
        TroopChange troopChange = Leave(new TroopChange { Lingers = true, IsFleeting = true }, default);
        number?.Invoke(troopChange);
        return troopChange.StartRoutine(troopChange._AnimateTroopChange(PlaceOf(nation), troops, deducted, player, autoDestroy: true));
    }

    /// <summary>A dashed arrow; the same one is drawn anew when it is asked for again.</summary>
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
