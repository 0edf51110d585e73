/*
 * Shows a gun that turns left or right, recoils, and uses up a row of ammunition icons. Build
 * creates the picture and its clips, which Aim, Fire and Hide rely on; Load adds the icons. Aim
 * sets the shared facing, from which the muzzle, the smoke and the recoil take their side. Hide
 * only shrinks the picture and leaves the object in place.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Artillery or a rocket launcher on its territory: it appears, turns to its target, and recoils with every shot.</summary>
public sealed class Gun : Prop
{
    private const float SIZE = 350, RECOIL = 36, AMMO = 62;

    private static readonly Vector2 STAND = new(0, 70), TIP = new(145, 70);

    private readonly Queue<ArtilleryAmmoItem> ammo = [];
    private AnimController animController = null!;
    private SpriteRenderer body = null!;
    private float facing = 1;

    public required Sprite? Picture { get; init; }

    /// <summary>The place on the map where its shots start.</summary>
    public Vector3 cannonTip => Transform.ToWorld(new Vector3(Muzzle, 0));

    /// <summary>
    /// Facing right gives (145, 140), facing left (-145, 140).
    /// </summary>
    private Vector2 Muzzle => STAND + TIP with { X = TIP.X * facing };

    public void Load(int shots, int level)
    {
        // Subtracting the icon's size from AMMO makes the step from one icon to the next 62 units,
        // whatever that size is.
        var row = new Row
        {
            Spacing = AMMO - ArtilleryAmmoItem.SIZE, Along = Align.CENTRE,
            Place = Place.At(Spot.CENTRE, 0, 125, 2000, ArtilleryAmmoItem.SIZE),
        };
        for (int i = 0; i < shots; i++)
        {
            var item = new ArtilleryAmmoItem();
            item.Init(level);
            ammo.Enqueue(row.AddChild(item));
        }

        // Prop.Awake sets the layers just once, after Build, so a canvas added later needs its own
        // pass.
        SceneObject.AddChild(new Canvas("Ammo", GROUND + 2) { IsInMap = true, Children = [row] })
            .SceneObject.SetLayerRecursively(SceneObject.Layer);
    }

    public void Aim(Vector3 target)
    {
        facing = target.X < Transform.Position.X ? -1 : 1;
        body.IsFlipped = facing < 0;
    }

    public void Fire(Vector3 target)
    {
        // Aiming comes first because the muzzle, the smoke's direction and the recoil clip all
        // read facing.
        Aim(target);
        animController.Play("fire");
        // With no icon left the shot is still shown in full.
        if (ammo.TryDequeue(out ArtilleryAmmoItem? spent))
            spent.SceneObject.Destroy();

        ParticleSystem smoke = Scatter(Artwork.MapPiece("Blast_Smoke"), Chance.ForLooks.Next(3, 7), (70, 130), (120, 420), Palette.IRON.Light);
        smoke.Direction = new Vector3(facing * 0.8f, 0.6f, 0);
        smoke.Spread = 40;
        AddParticles(smoke, Muzzle);

        ParticleSystem flash = Scatter(Artwork.MapPiece("Blast_Inner"), 1, 200, 0, Palette.EMBER.Bright);
        flash.Lifetime = 0.22f;
        flash.SortingOrder = AIR + 1;
        AddParticles(flash, Muzzle);
    }

    public void Hide() => animController.Play("hide");

    protected override void Build()
    {
        body = AddPicture(Picture, SIZE, GROUND + 1);
        // The recoil starts at its strongest, 36 units back and tilted by 12 degrees, and both
        // shrink evenly to 0.
        animController = AddClips(
            ("show", Motion.NORMAL, share => Pose(body, STAND, Motion.Landing.Evaluate(share))),
            ("fire", Motion.NORMAL, share => Pose(body, STAND - new Vector2(facing * RECOIL * (1 - share), 0), 1, facing * 12 * (1 - share))),
            ("hide", Motion.QUICK, share => Pose(body, STAND, 1 - share)));
        AddRing(OwnerColor, 480, Motion.SLOW);
        animController.Play("show");
    }
}
