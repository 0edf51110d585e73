/*
 * Flies a plane over its target as a function of a share from 0 to 1. Build chooses side and
 * height, makes the sprites and the trail, and starts the "attack" clip, which calls Fly. Fly
 * remembers the share in flown, so that after Explode has stopped the flight, Crash can fall from
 * that very point. The engine's sound belongs to the plane from Hum until it is faded or the plane
 * is disabled.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A plane that crosses a territory. It comes from the side that has more room, and is slowest above its target.</summary>
public sealed class Aircraft : Prop
{
    private const float SECONDS = 2.7f, CRASH_SECONDS = 1.1f, LEAVING = 0.85f, ALTITUDE = 330, LOWEST = 70, TRAIL = 0.3f;

    private static readonly Vector2 SHADOW = new(40, -150);

    /// <summary>The distance beyond the target over time.</summary>
    private static readonly Curve COURSE = new(
        new CurveKey(0, -1300, 7000, 7000), new CurveKey(0.22f, -360, 1500, 1500),
        new CurveKey(0.6f, 110, 1300, 1300), new CurveKey(1, 1400, 6000, 6000));

    public AnimController planeAnimController = null!, planeExplosionAnimController = null!;

    private SpriteRenderer planeSprite = null!, planeShadowSprite = null!;
    private Trail trail = null!;
    private float heading, altitude, flown;
    private SoundPlayer? engine;

    /// <summary>"Bomber" or "Transport"; null for the plane of its player's skin.</summary>
    public string? Picture { get; init; }

    /// <summary>Its current place on the map.</summary>
    public Vector3 Position => planeSprite.Transform.Position;

    /// <summary>Where it will pass the target, relative to its own object.</summary>
    public Vector2 Crossing => new(-heading * 140, altitude);

    /// <summary>
    /// Covers the flight only: it is false during the crash.
    /// </summary>
    public bool IsFlying => planeAnimController.IsPlaying;

    private float Size => Picture is null ? 400 : 420;

    /// <summary>Repeats the sound of the engine until the plane is gone.</summary>
    public void Hum(SoundPlayer sound)
    {
        engine = sound;
        engine.Loop = true;
    }

    public void Explode()
    {
        FadeEngine(CRASH_SECONDS);
        // Stops the flight first, or Fly and Crash would both move the same sprites.
        planeAnimController.Stop();
        planeExplosionAnimController.Play("explode");
    }

    protected override void Build()
    {
        // With more room on the right the plane comes from there and flies left (-1); equal room
        // makes it fly right.
        heading = Room.Left < Room.Right ? -1 : 1;
        // A room of 300 above gives 300 - 400 * 0.3 = 180 for a skin's plane. From 450 upwards it
        // stays at 330, and below 190 at 70.
        altitude = Math.Clamp(Room.Top - Size * 0.3f, LOWEST, ALTITUDE);
        planeShadowSprite = AddPicture(sprite: null, Size * 0.8f, GROUND);
        planeSprite = AddPicture(sprite: null, Size, AIR + 1);
        if (Picture is null)
            SetSkin(Owner?.SkinType ?? SkinType.DEFAULT);
        else
            planeSprite.Sprite = Artwork.MapPiece("Prop_" + Picture);
        // Without a shadow picture the plane's own serves, as Show tints it black.
        planeShadowSprite.Sprite ??= planeSprite.Sprite;
        planeSprite.IsFlipped = planeShadowSprite.IsFlipped = heading < 0;
        trail = new Trail { Path = share => new Vector3(PlaceAt(share), 0), Color = OwnerColor, Width = 46 };
        AddPart("Trail", trail);

        planeAnimController = AddClips(("attack", SECONDS, Fly));
        planeExplosionAnimController = AddClips(("explode", CRASH_SECONDS, Crash));
        // Comes last, since Fly needs the sprites, the trail, the heading and the altitude.
        planeAnimController.Play("attack");
    }

    protected override void OnDisable()
    {
        engine?.Stop();
        engine = null;
        base.OnDisable();
    }

    private void SetSkin(SkinType skin)
    {
        planeSprite.Sprite = skin.GetPlane() ?? SkinType.DEFAULT.GetPlane();
        planeShadowSprite.Sprite = skin.GetPlaneShadow();
        if (!skin.IsAnimated())
            return;

        var frames = new SpriteAnim
        {
            spriteRenderer = planeSprite, atlas = skin.GetSpriteAtlas()!, keyFrames = skin.GetPlaneAnimationKeyFrames()!,
            spriteName = skin.GetPlaneSpriteName(),
        };
        // A controller of its own keeps the frames looping while the plane crashes, as Explode
        // stops only the flight.
        var planeSpriteAnimController = new AnimController { useTimeScale = true, animations = { new Anim("spriteAnim") { frames } } };
        planeSpriteAnimController.animations[0].loop = true;
        AddPart("Frames", planeSpriteAnimController);
        planeSpriteAnimController.Play("spriteAnim");
    }

    private Vector2 PlaceAt(float share)
    {
        float beyond = COURSE.Evaluate(share);
        // The path sags towards the target and climbs away: the extra height is 188 at -1300, 0
        // above the target and 218 at 1400.
        return new Vector2(heading * beyond, altitude + beyond * beyond / 9000);
    }

    private void Fly(float share)
    {
        flown = share;
        // Fades in and out over 8% of the flight at each end, about 0.2 s; a share of 0.04 gives
        // 0.5.
        float opacity = Math.Clamp(MathF.Min(share, 1 - share) / 0.08f, 0, 1);
        // Dividing by 80 tilts the plane along its path: at 1400 the slope 2 * 1400 / 9000 = 0.31
        // is about 17.3 degrees, and 1400 / 80 = 17.5.
        Show(PlaceAt(share), 1, heading * COURSE.Evaluate(share) / 80, opacity);
        trail.Show(share - TRAIL, share, opacity);
        // True in each later frame too, but only the first call finds an engine to fade.
        if (share >= LEAVING)
            FadeEngine((1 - LEAVING) * SECONDS);
    }

    // Drops the reference at once: when this sound has ended, its SoundPlayer may play another one.
    private void FadeEngine(float seconds)
    {
        engine?.Loop = false;
        engine?.FadeTo(0, seconds);
        engine = null;
    }

    private void Crash(float share)
    {
        // Drifts on evenly while the fall speeds up: halfway, at altitude 330, the plane is 260
        // further and 132.5 lower.
        Vector2 fallen = new(heading * 520 * share, -(altitude + 200) * share * share);
        Show(PlaceAt(flown) + fallen, 1 - 0.75f * share, -heading * 420 * share * share, Math.Clamp((1 - share) / 0.15f, 0, 1));
        trail.Show(flown - TRAIL, flown, MathF.Max(0, 1 - 3 * share));
    }

    private void Show(Vector2 place, float scale, float degrees, float opacity)
    {
        Pose(planeSprite, place, scale, degrees);
        // The offset shrinks with the plane, so the shadow closes in on it during a crash.
        Pose(planeShadowSprite, place + SHADOW * scale, scale, degrees);
        planeSprite.Color = WHITE.WithAlpha(opacity);
        planeShadowSprite.Color = new(0, 0, 0, 0.4f * opacity);
    }
}
