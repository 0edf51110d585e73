/*
 * Builds an explosion once as a tree of scene objects that can be replayed. Build fills one
 * "attack" animation with a scaling step for each sprite part, while the flying pieces and the
 * light are particle systems. The tree starts inactive, and Play switches it on before it starts
 * the pieces and the animation. ExplosionController listens for the end of the pieces and then
 * switches the blast off.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An explosion in the style of a woodcut: smoke, three jagged stars, and pieces that fly out.</summary>
internal static class Blast
{
    public const float SIZE = 340;

    private const float SECONDS = 0.75f;

    // The scale over time: it grows quickly, stays, and shrinks to 0.
    private static readonly Curve BURST =
        new(new CurveKey(0, 0, 0, 9), new CurveKey(0.22f, 1.12f), new CurveKey(0.62f, 0.95f), new CurveKey(1, 0, -3));

    public static SceneObject Build(ExplosionKit kit, bool isSmoky)
    {
        // The controller below receives this animation while it is still empty, and Add puts the
        // steps in afterwards, so both must share the same object.
        var attack = new Anim("attack");
        var pieces = new ParticleSystem
        {
            Sprite = Artwork.MapPiece("Piece_" + kit.Piece), Bursts = [new Burst(0, isSmoky ? 10 : 16)], Duration = 0.1f, Lifetime = (0.8f, 1.1f),
            Speed = (SIZE * 0.8f, SIZE * 1.9f), Size = (28, 54), Drag = 0.8f, Rotation = (0, 360), Spin = (-220, 220),
            Gravity = new Vector3(0, -SIZE * 0.9f, 0),
            StartColor = kit.Core, EndColor = ((SKColorF)kit.Fire).WithAlpha(0), SortingOrder = MapOrder.EXPLOSIONS + 5,
        };
        var blast = new SceneObject("Blast", pieces, new ParticleSystemEventForwarder(),
            new AnimController { animations = { attack }, useTimeScale = true }) { Active = false };
        AddLight(blast, kit);
        if (isSmoky)
        {
            SKColor smoke = Palette.Rgb(0x66564A);
            Add("Blast_Smoke", smoke, 0.56f, new Vector2(-0.3f, 0.2f), 0);
            Add("Blast_Smoke", smoke, 0.48f, new Vector2(0.33f, 0.13f), 0);
            Add("Blast_Smoke", smoke, 0.52f, new Vector2(0.02f, 0.36f), 0);
        }

        Add("Blast_Outer", kit.Rim, 1, default, 1);
        Add("Blast_Middle", kit.Fire, 0.66f, default, 2);
        Add("Blast_Inner", kit.Core, 0.38f, default, 3);
        return blast;

        void Add(string name, SKColor color, float size, Vector2 place, int order)
        {
            var renderer = new SpriteRenderer(Artwork.MapPiece(name))
            {
                Size = new Vector2(SIZE * size), Color = color, SortingOrder = MapOrder.EXPLOSIONS + order,
            };
            var part = new SceneObject(name, renderer);
            part.Transform.LocalPosition = new Vector3(place * SIZE, 0);
            // Keeps the part invisible until its delayed step starts. The curve ends at 0 too, so
            // a replay begins from the same state.
            part.Transform.LocalScale = Vector3.Zero;
            blast.AddChild(part);
            // The order sets both the layer and the delay: smoke starts at 0 s, the inner star at
            // 3 * 0.03 = 0.09 s. That star takes 0.75 * 0.95 = 0.71 s and ends at about 0.8 s,
            // while pieces can live for 1.1 s.
            attack.Add(new ScaleAnim
            {
                targetTransform = part.Transform, fromScale = 0, toScale = 1, curve = BURST, delay = order * 0.03f,
                duration = SECONDS * (order == 0 ? 1.1f : 0.95f),
            });
        }
    }

    public static void Play(SceneObject blast)
    {
        blast.Active = true;
        blast.Get<ParticleSystem>()!.Play();
        // The end of the animation leaves the blast active, because pieces may still be in the
        // air.
        blast.Get<AnimController>()!.PlayAnimation("attack", null, true, false);
    }

    private static void AddLight(SceneObject blast, ExplosionKit kit) => blast.AddChild(new SceneObject("Light", new ParticleSystem
    {
        Bursts = [new Burst(0, 1)], Duration = 0.1f, Lifetime = 0.6f, Speed = 0, Size = SIZE * 2.1f, IsLight = true,
        StartColor = ((SKColorF)kit.Fire).WithAlpha(0.75f), EndColor = ((SKColorF)kit.Rim).WithAlpha(0), SortingOrder = MapOrder.EXPLOSIONS - 1,
    }));
}
