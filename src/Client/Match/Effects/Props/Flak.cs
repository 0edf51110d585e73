/*
 * Builds a tower on the side away from Aim, a looping stream of shots towards Aim, and two looping
 * emitters of bursts around that point. Build starts the particles and a ten-second routine that
 * makes the gun pop up and shake. Stop ends the firing and shrinks the gun, and needs the fields
 * that Build fills.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The defender's flak tower: it appears beside his troops and fires until <see cref="Stop"/>.</summary>
public sealed class Flak : Prop
{
    private const float SIZE = 290;

    private ParticleSystem flakParticleSystem = null!;
    private SpriteRenderer gun = null!;
    private Vector2 stand;
    private Routine? firing;

    /// <summary>Where the plane will pass, relative to this object.</summary>
    public required Vector2 Aim { get; init; }

    public void Stop()
    {
        flakParticleSystem.Stop();
        // The firing routine must end first, or it and the shrinking would both pose the gun in
        // the same frames.
        StopRoutine(firing);
        StartRoutine(Routines.Over(Motion.SLOW, share => Pose(gun, stand, 1 - share * share * share)));
    }

    protected override void Build()
    {
        // An Aim.X of 300 puts the gun at (-150, 20); an Aim.X of 0 has sign 0 and leaves it in
        // the middle.
        stand = new Vector2(-MathF.Sign(Aim.X) * 150, 20);
        gun = AddPicture(CardType.FLAK_TOWER.GetSprite(), SIZE, GROUND + 1);
        gun.IsFlipped = Aim.X < 0;
        Vector2 muzzle = stand + new Vector2(MathF.Sign(Aim.X), 1) * SIZE * 0.42f;
        flakParticleSystem = AddParticles(new ParticleSystem
        {
            Sprite = Artwork.MapPiece("Piece_Star"), Loops = true, Rate = 22, Lifetime = 0.28f, Speed = (1000, 1300), Size = (34, 48),
            Direction = Space.Normalize(new Vector3(Aim - muzzle, 0)), Spread = 16, StartColor = Palette.EMBER.Light,
            EndColor = Palette.EMBER.Bright, SortingOrder = AIR,
        }, muzzle);
        AddBursts("Blast_Smoke", SMOKE, (90, 150), 0.7f, AIR - 1);
        AddBursts("Blast_Inner", Palette.EMBER.Bright, (70, 130), 0.25f, AIR + 2);
        flakParticleSystem.Play();
        // The scale's argument reaches 1 at a share of 0.02, so the gun is up after 0.2 seconds.
        firing = StartRoutine(Routines.Over(10,
            share => Pose(gun, stand + new Vector2(0, 7 * MathF.Sin(share * 500)), Motion.Landing.Evaluate(share * 50))));

        // The bursts are children of the particle object at the muzzle, so their offset is Aim
        // minus muzzle, which puts them at Aim.
        void AddBursts(string picture, SKColorF color, Limits size, float seconds, int order) => flakParticleSystem.SceneObject
            .AddChild(new SceneObject("Bursts", new ParticleSystem
            {
                Sprite = Artwork.MapPiece(picture), Loops = true, Rate = 11, Lifetime = seconds, Speed = 25, Radius = 210, Size = size,
                SizeCurve = PUFF, Rotation = (-25, 25), StartColor = color, EndColor = color, SortingOrder = order,
            })).Transform.LocalPosition = new Vector3(Aim - muzzle, 0);
    }
}
