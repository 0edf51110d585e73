using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Two limits between which each particle gets its own value.</summary>
public readonly record struct Limits(float From, float To)
{
    public static implicit operator Limits(float value) => new(value, value);

    public static implicit operator Limits((float From, float To) both) => new(both.From, both.To);
}

/// <summary>A number of particles that are all born at one moment of the system's duration.</summary>
public readonly record struct Burst(float Time, int Count);

/// <summary>
/// Smoke, sparks and splinters: many copies of a sprite that fly, turn and fade. It plays for its <see cref="Duration"/>,
/// and <see cref="Stopped"/> is raised when the last particle is gone. Sizes and speeds are in units of its object.
/// </summary>
public sealed class ParticleSystem : Renderer
{
    private readonly Particles particles = new();
    private Random random = new(Chance.ForLooks.Next());
    private float age, due;
    private bool isEmitting;
    private bool hasPlayed;

    /// <summary>Null for soft round dots.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>Seconds in which particles are born.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Begins again and again until it is stopped.</summary>
    public bool Loops { get; set; }

    /// <summary>Begins as soon as it is switched on.</summary>
    public bool PlaysAtOnce { get; set; }

    /// <summary>Born in each second.</summary>
    public float Rate { get; set; }

    public Burst[] Bursts { get; set; } = [];

    /// <summary>While there are so many particles, no more are born.</summary>
    public int MaxCount { get; set; } = 1000;

    /// <summary>Seconds that a particle lives.</summary>
    public Limits Lifetime { get; set; } = 1;

    public Limits Speed { get; set; } = 50;

    public Limits Size { get; set; } = 10;

    /// <summary>Width for each unit of height.</summary>
    public float Stretch { get; set; } = 1;

    /// <summary>Degrees.</summary>
    public Limits Rotation { get; set; }

    /// <summary>Degrees a second.</summary>
    public Limits Spin { get; set; }

    /// <summary>Where they fly to on average.</summary>
    public Vector3 Direction { get; set; } = Vector3.UnitY;

    /// <summary>Degrees to either side of the direction; 180 is everywhere in the plane.</summary>
    public float Spread { get; set; } = 180;

    /// <summary>They are born within this distance of the object.</summary>
    public float Radius { get; set; }

    /// <summary>Change of speed in each second.</summary>
    public Vector3 Gravity { get; set; }

    /// <summary>The share of its speed that a particle loses in a second.</summary>
    public float Drag { get; set; }

    public SKColorF StartColor { get; set; } = new(1, 1, 1);

    public SKColorF EndColor { get; set; } = new(1, 1, 1, 0);

    /// <summary>The share of its size over a particle's life from 0 to 1.</summary>
    public Curve? SizeCurve { get; set; }

    /// <summary>Adds its light to what lies behind, as fire does.</summary>
    public bool IsLight { get; set; }

    /// <summary>The same seed makes the particles that follow the same.</summary>
    public int Seed { set => random = new Random(value); }

    /// <summary>Raised once when the last particle is gone and no more will come.</summary>
    public Signal Stopped = new();

    /// <summary>From the start until the last particle is gone.</summary>
    public bool IsPlaying => isEmitting || particles.Count > 0;

    public int Count => particles.Count;

    internal override bool IsMoving => IsPlaying;

    /// <summary>Starts anew, unless particles are being born already; those below it as well.</summary>
    public void Play(bool withChildren = true)
    {
        foreach (ParticleSystem system in Family(withChildren))
        {
            if (system.isEmitting)
                continue;

            system.isEmitting = true;
            system.hasPlayed = true;
            system.age = 0;
            system.due = 0;
        }
    }

    /// <summary>No more are born; those that are there live on unless they are to be cleared.</summary>
    public void Stop(bool withChildren = true, bool clears = false)
    {
        foreach (ParticleSystem system in Family(withChildren))
        {
            system.isEmitting = false;
            if (clears)
                system.particles.Clear();
        }
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (PlaysAtOnce)
            Play(withChildren: false);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        isEmitting = false;
        hasPlayed = false;
        particles.Clear();
    }

    protected override void OnDestroy() => particles.Dispose();

    protected override void Update()
    {
        if (!hasPlayed)
            return;

        float seconds = GameTime.Delta;
        particles.Move(seconds, Gravity, Drag);
        if (isEmitting)
            Emit(seconds);
        if (IsPlaying)
            return;

        hasPlayed = false;
        LookChanged();
        Stopped.Invoke();
    }

    internal override void Draw(SKCanvas canvas, in Projection view)
    {
        if (particles.Count > 0)
            particles.Draw(canvas, view, Transform.LocalToWorld, this);
    }

    private void Emit(float seconds)
    {
        float before = age;
        age += seconds;
        foreach (Burst burst in Bursts)
        {
            if (burst.Time < age && (burst.Time >= before || before == 0 && burst.Time <= 0))
                Spawn(burst.Count);
        }

        due += Rate * MathF.Min(seconds, MathF.Max(Duration - before, 0));
        Spawn((int)due);
        due -= (int)due;
        if (age < Duration)
            return;

        age = Loops ? age - Duration : age;
        isEmitting = Loops;
    }

    private void Spawn(int count)
    {
        for (; count > 0 && particles.Count < MaxCount; count--)
        {
            float turn = Space.ToRadians((random.NextSingle() * 2 - 1) * Spread), angle = random.NextSingle() * MathF.Tau;
            Vector3 way = Vector3.Transform(Direction, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turn));
            float distance = Radius * MathF.Sqrt(random.NextSingle());
            particles.Add(new Particle
            {
                Place = new Vector3(MathF.Cos(angle) * distance, MathF.Sin(angle) * distance, 0),
                Speed = way * Choose(Speed),
                Life = MathF.Max(Choose(Lifetime), 0.001f),
                Size = Choose(Size),
                Turn = Space.ToRadians(Choose(Rotation)),
                Spin = Space.ToRadians(Choose(Spin)),
            });
        }
    }

    private float Choose(Limits limits) => float.Lerp(limits.From, limits.To, random.NextSingle());

    private List<ParticleSystem> Family(bool withChildren) => withChildren ? SceneObject.GetAllBelow<ParticleSystem>() : [this];
}
