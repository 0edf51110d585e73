/*
 * Decorates a map's water with sprites at places taken from the SeaChart. AddTo asks FindRoom
 * first for the ship, then for the serpent and last for the waves, and leaves a picture out when
 * it gets null. The objects become children of the map, so their places are in its coordinates.
 * The serpent also gets a collider and an animation, and the waves are gathered in one WaveSector
 * for the map.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Adds animated waves to the water of built-in maps, and a ship and a sea serpent unless the map shows a city or a forest.</summary>
internal static class SeaLife
{
    private const float SHIP = 68, SERPENT = 76, WAVE = 44, SLOW = 2.6f;
    private const int WAVES = 14, ROLLING = 2;

    private static readonly SKColorF INK = Palette.Rgb(0x8FD0CC);

    public static void AddTo(MapViewController map, SeaChart chart, MapData definition)
    {
        bool isRetro = definition.id == nameof(MapType.RETRO);
        // Decides only about ship and serpent; waves are added to every kind of landscape that has
        // room for them.
        bool isSea = Landscape.KindOf(definition) == LandscapeKind.COUNTRY;
        // Begins the artwork's name, so both Retro_Ship and Sea_Ship are needed, and likewise for
        // the serpent. Waves use Sea_Wave on every map.
        string set = isRetro ? "Retro" : "Sea";
        if (isSea && chart.FindRoom(SHIP * 0.8f) is { } harbour)
            map.SceneObject.AddChild(Picture($"{set}_Ship", harbour, SHIP, isRetro));
        if (isSea && chart.FindRoom(SERPENT * 0.8f) is { } deep)
            AddSerpent(map.SceneObject, Picture($"{set}_Serpent", deep, SERPENT, isRetro));

        List<WaveController> waves = [];
        // Ends at 14 waves or as soon as the chart finds no more room, so a map with little water
        // gets fewer, or none and then no sector either.
        while (waves.Count < WAVES && chart.FindRoom(WAVE * 0.7f) is { } open)
            waves.Add(AddWave(map.SceneObject, open));
        if (waves.Count > 0)
            map.waveSectors.Add(new WaveSector(ROLLING, waves));
    }

    private static SceneObject Picture(string name, Vector2 place, float size, bool isRetro)
    {
        var renderer = new SpriteRenderer(Artwork.MapPiece(name))
        {
            Size = new Vector2(size), SortingLayer = SortingLayer.BACKGROUND, SortingOrder = MapOrder.PICTURES,
            Color = isRetro ? new SKColorF(1, 1, 1, 0.8f) : INK.WithAlpha(0.3f),
        };
        var picture = new SceneObject(name, renderer);
        picture.Transform.LocalPosition = new Vector3(place, 0);
        return picture;
    }

    private static void AddSerpent(SceneObject map, SceneObject serpent)
    {
        var dive = new Anim("tap")
        {
            new ScaleAnim
            {
                targetTransform = serpent.Transform, fromScale = 1, toScale = 0.6f, duration = Motion.SLOW, curve = Motion.ThereAndBack,
            },
        };
        // The controller is made first, because KrakenMapElement is given it below.
        AnimController animation = serpent.Add(new AnimController { animations = { dive } });
        serpent.Add(new MeshCollider());
        serpent.Add(new KrakenMapElement { animController = animation });
        map.AddChild(serpent);
    }

    private static WaveController AddWave(SceneObject map, Vector2 place)
    {
        var renderer = new SpriteRenderer(Artwork.MapPiece("Sea_Wave"))
        {
            Size = new Vector2(WAVE), SortingOrder = -1, Color = INK.WithAlpha(0), IsFaint = true,
        };
        // Starts inactive and with a sprite of alpha 0, so it can't be seen until it is activated
        // and its animation raises the alpha towards 0.34.
        var wave = new SceneObject("Wave", renderer) { Active = false };
        wave.Transform.LocalPosition = new Vector3(place, 0);
        var roll = new Anim("wave")
        {
            new SpriteAlphaAnim { spriteRenderer = renderer, from = 0, to = 0.34f, duration = SLOW, curve = Motion.ThereAndBack },
        };
        wave.Add(new AnimController { animations = { roll }, useTimeScale = true });
        var controller = wave.Add(new WaveController());
        map.AddChild(wave);
        return controller;
    }
}
