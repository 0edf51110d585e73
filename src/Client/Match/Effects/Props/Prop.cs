using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// An object that appears on the map for a moment, while an action is played. It faces the camera and is built in units of the interface,
/// so that its size on the screen changes little with the zoom. Disabling it destroys it.
/// </summary>
public abstract class Prop : Component
{
    /// <summary>Sorting orders: GROUND is below the explosions, AIR above them and below the numbers.</summary>
    protected const int GROUND = MapOrder.EXPLOSIONS - 4, AIR = MapOrder.EXPLOSIONS + 7;

    protected static readonly SKColorF WHITE = SKColors.White, SMOKE = Palette.Rgb(0x66564A);

    /// <summary>The size of a particle over time: it grows quickly, stays, and shrinks to 0.</summary>
    protected static readonly Curve PUFF = new(new CurveKey(0, 0.2f, 0, 6), new CurveKey(0.25f, 1), new CurveKey(0.7f, 0.9f),
        new CurveKey(1, 0, -4));

    private readonly ScreenSized sized = new() { LargerFromNear = 0.45f, OnSmallMap = 0.8f };

    /// <summary>The player in whose colour it is shown.</summary>
    public Player? Owner { get; init; }

    protected SKColorF OwnerColor => PlayerPaint.Of(Owner?.ColorType ?? ColorType.NEUTRAL).Base;

    /// <summary>Light enough to be visible on the owner's own land.</summary>
    protected SKColorF PaleOwnerColor => ((SKColor)OwnerColor).Mix(SKColors.White, 0.45f);

    protected Edges Room => sized.FreeRoom;

    /// <summary>The scale of something that appears at the start of a clip and disappears at its end.</summary>
    /// <param name="coming">How long it grows, as a share of the clip.</param>
    /// <param name="going">How long it shrinks, as a share of the clip.</param>
    protected static float Presence(float share, float coming = 0.1f, float going = 0.1f) =>
        Motion.Landing.Evaluate(share / coming) * Math.Clamp((1 - share) / going, 0, 1);

    protected sealed override void Awake()
    {
        SceneObject.Add(sized);
        Build();
        SceneObject.SetLayerRecursively(SceneObject.Layer);
    }

    protected override void OnDisable() => SceneObject.Destroy();

    protected abstract void Build();

    protected void EndAfter(float seconds) => SceneObject.Add(new DestroyAfterDelay { delay = seconds });

    protected SceneObject AddPart(string name, params ReadOnlySpan<Component> components) =>
        SceneObject.AddChild(new SceneObject(name, components) { Layer = SceneObject.Layer });

    protected SpriteRenderer AddPicture(string prop, float size, int order, SceneObject? parent = null) =>
        AddPicture(Artwork.MapPiece("Prop_" + prop), size, order, parent);

    protected SpriteRenderer AddPicture(Sprite? sprite, float size, int order, SceneObject? parent = null)
    {
        var picture = new SpriteRenderer(sprite) { Size = new Vector2(size), SortingOrder = order };
        (parent ?? SceneObject).AddChild(new SceneObject("Picture", picture) { Layer = SceneObject.Layer });
        return picture;
    }

    /// <summary>Adds a chip with a number of troops in the owner's colour.</summary>
    protected Canvas AddChip(SceneObject parent, int troops, float size, int order)
    {
        var chip = new TroopChip
        {
            Size = size, Count = troops, PlayerColor = Owner?.ColorType ?? ColorType.NEUTRAL, Place = Place.Centre(size, size),
        };
        return parent.AddChild(new Canvas("Troops", order) { IsInMap = true, Children = [chip] });
    }

    protected ParticleSystem AddParticles(ParticleSystem particles, Vector2 place = default)
    {
        AddPart("Particles", particles).Transform.LocalPosition = new Vector3(place, 0);
        return particles;
    }

    /// <summary>Particles that all start at once, in every direction.</summary>
    protected static ParticleSystem Scatter(Sprite? sprite, int count, Limits size, Limits speed, SKColorF color) => new()
    {
        Sprite = sprite, Bursts = [new Burst(0, count)], Duration = 0.1f, Lifetime = (0.7f, 1), Size = size, Speed = speed, Drag = 0.95f,
        SizeCurve = PUFF, StartColor = color, EndColor = color, SortingOrder = AIR, PlaysAtOnce = true,
    };

    /// <summary>Adds a wave that spreads over the ground.</summary>
    protected void AddRing(SKColorF color, float size, float seconds)
    {
        SpriteRenderer ring = AddPicture("Ring", size, GROUND);
        StartRoutine(Routines.Over(seconds, share =>
        {
            ring.Transform.LocalScale = new Vector3(1 - MathF.Pow(1 - share, 3));
            ring.Color = color.WithAlpha(1 - share * share);
        }));
    }

    /// <summary>Adds animations that follow the speed of the game.</summary>
    protected AnimController AddClips(params ReadOnlySpan<(string Key, float Seconds, Action<float> Step)> clips)
    {
        var controller = new AnimController { useTimeScale = true };
        foreach ((string key, float seconds, Action<float> step) in clips)
            controller.animations.Add(new Anim(key) { new StepAnim(seconds, step) });
        AddPart("Clips", controller);
        return controller;
    }

    protected static void Pose(Component part, Vector2 place, float scale, float degrees = 0)
    {
        part.Transform.LocalPosition = new Vector3(place, 0);
        part.Transform.LocalScale = new Vector3(scale);
        part.Transform.LocalEuler = new Vector3(0, 0, degrees);
    }
}
