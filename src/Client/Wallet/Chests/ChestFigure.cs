/*
 * Builds a chest from a front and two lids, and animates its hop, its move aside, its opening and
 * the jolt when an item leaves. Show sets the pictures and shuts the chest; Beckon and Open, or
 * ShowOpen for a chest that is open at once, come after it. Movement is split over three layers:
 * MoveAside places the whole figure, Pose bends the body inside it, and Show fits the parts to the
 * plinth, so these don't overwrite one another. Whether the chest is open is held by the lids'
 * Active flags and the share of the beams.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The animated chest. It hops until it is clicked, then moves aside, rattles, and opens.</summary>
public sealed class ChestFigure : Widget
{
    private const string WAITING = "waiting", MOVE_LEFT = "moveLeft", OPEN_CHEST = "openChest", SPIT = "spit";
    private const float WIDTH = 940, MOST_SCALE = 1.6f, CLOSED_SCALE = 1.25f, CLOSED_FOOT = -500, OPEN_FOOT = -780;

    /// <summary>The time of the drum beat in the sound of the opening chest.</summary>
    private const float RATTLE_SECONDS = 0.62f;

    public readonly Image frontImage = Part();

    private readonly Image closedLidImage = Part(), openLidImage = Part();
    private readonly ChestBeams glowParticles = new() { Place = Place.At(Spot.BOTTOM, 0, 380, 2400, 1400) };
    private readonly Glitter burst = new() { Place = Place.At(Spot.CENTRE, 0, -620, 2800, 2800) };
    private readonly Box parts, body;
    private readonly AnimController chestAnimController;

    public ChestFigure()
    {
        parts = new Box { Place = Place.Centre(0, 0), Children = [openLidImage, frontImage, closedLidImage] };
        body = new Box { Place = Place.Centre(0, 0), Children = [parts] };
        AddChild(glowParticles);
        AddChild(new Plinth { Size = 1160, Place = Place.At(Spot.CENTRE, 0, 10) });
        AddChild(body);
        AddChild(burst);

        // Steps of one animation start together unless delayed. The empty step of 1.7 seconds
        // therefore sets the length of the loop: the hop runs from 0.5 to 1.2, and the chest rests
        // until 1.7.
        var waiting = new Anim(WAITING) { new StepAnim(0.7f, Hop) { delay = 0.5f }, new StepAnim(1.7f, _ => { }) };
        waiting.loop = true;
        chestAnimController = SceneObject.Add(new AnimController
        {
            animations =
            {
                waiting,
                new Anim(AnimConstants.ResetKey) { new StepAnim(0, _ => Shut()) },
                new Anim(MOVE_LEFT) { new StepAnim(0.3f, share => MoveAside(Curve.Smooth.Evaluate(share))) },
                new Anim(OPEN_CHEST)
                {
                    new PlaySFXAnim { sfx = nameof(SFX.CHEST_OPEN) },
                    new StepAnim(RATTLE_SECONDS, Rattle),
                    new StepAnim(0.32f, BurstOpen) { delay = RATTLE_SECONDS },
                },
                new Anim(SPIT) { new StepAnim(0.3f, share => Pose(stretch: 0.08f * Motion.ThereAndBack.Evaluate(share))) },
            },
        });
    }

    public void Show(ChestType chest)
    {
        SKRect front = chest.GetFrontRect();
        Put(frontImage, front, chest.GetSpriteFront());
        Put(closedLidImage, chest.GetClosedLidRect(), chest.GetSpriteLidClosed());
        Put(openLidImage, chest.GetOpenLidRect(), chest.GetSpriteLidOpen());

        // Puts the middle of the front's lower edge on the plinth.
        float scale = MathF.Min(MOST_SCALE, WIDTH / front.Width);
        // A front 940 wide keeps its size, and one narrower than 587.5 stops growing at 1.6.
        parts.Transform.LocalScale = new Vector3(scale);
        // With y counted upwards, the lower edge of the front lies half its height below Top. The
        // offset cancels that and Left, multiplied by the scale because the parts are scaled too;
        // the final 70 units are not scaled.
        parts.Rect.AnchoredPosition = new Vector2(-front.Left, front.Height / 2 - front.Top) * scale - new Vector2(0, 70);
        glowParticles.Reach = chest.GetGlowParticlesScale();
        burst.Piece = Artwork.Picture("softcurrency");
        // Undoes what an earlier chest left behind, such as a raised lid or lit beams.
        chestAnimController.PlayAnimationImmediate(AnimConstants.ResetKey);
    }

    public void Beckon() => chestAnimController.Play(WAITING);

    /// <summary>
    /// The opening starts when the move has finished, and the callback runs when the opening has.
    /// </summary>
    public void Open(Action then) => chestAnimController.Play(MOVE_LEFT, () => chestAnimController.Play(OPEN_CHEST, then));

    public void ShowOpen()
    {
        // Jumps to the position beside the cards and straightens the body. The lids and beams are
        // then set directly, which leaves out the sound and glitter of the opening animation.
        chestAnimController.PlayAnimationImmediate(MOVE_LEFT);
        closedLidImage.Active = false;
        openLidImage.Active = true;
        glowParticles.Share = 1;
    }

    /// <summary>Stretches the chest for a moment when an item leaves it.</summary>
    public void Spit() => chestAnimController.Play(SPIT);

    private static Image Part() => new() { Touchable = false };

    // Left and Top of the rectangle are the position of the part's middle, not of its corner.
    private static void Put(Image part, SKRect place, Sprite? picture)
    {
        // Top counts upwards and Place downwards, hence the minus.
        part.Place = Place.At(Spot.CENTRE, place.Left, -place.Top, place.Width, place.Height);
        part.Sprite = picture;
    }

    private void Shut()
    {
        MoveAside(0);
        closedLidImage.Active = true;
        openLidImage.Active = false;
        glowParticles.Share = 0;
    }

    private void Hop(float share)
    {
        // The flight takes the first 60% of the time and the landing the rest. At 0.3 the chest is
        // at its highest, 70 units up; at 0.8 it is squashed by 6%.
        float flight = MathF.Sin(MathF.PI * MathF.Min(1, share / 0.6f));
        float landing = MathF.Sin(MathF.PI * MathF.Max(0, share - 0.6f) / 0.4f);
        Pose(stretch: 0.04f * flight - 0.06f * landing, lift: 70 * flight, degrees: 4 * flight * MathF.Sin(share * 20));
    }

    private void MoveAside(float share)
    {
        // The move can cut a hop short, and without this the body would stay lifted or tilted.
        Pose();
        Rect.AnchoredPosition = Vector2.Lerp(new Vector2(0, CLOSED_FOOT), new Vector2(OpenChestLayout.CHEST_X, OPEN_FOOT), share);
        Transform.LocalScale = new Vector3(float.Lerp(CLOSED_SCALE, 1, share));
    }

    private void Rattle(float share)
    {
        // Squaring the share makes the squash build up late: 3.5% at half time, 14% at the end.
        Pose(stretch: -0.14f * share * share, degrees: 6 * share * MathF.Sin(share * 44));
        glowParticles.Share = 0.4f * share;
    }

    private void BurstOpen(float share)
    {
        // This method runs for many steps, but the closed lid is still active just in the first,
        // so the glitter starts once.
        if (closedLidImage.Active)
            burst.Play();
        closedLidImage.Active = false;
        openLidImage.Active = true;
        float jump = Motion.ThereAndBack.Evaluate(share);
        Pose(stretch: 0.16f * jump, lift: 90 * jump);
        // Takes over at 0.4, where the rattle left the beams.
        glowParticles.Share = float.Lerp(0.4f, 1, Motion.Landing.Evaluate(share));
    }

    private void Pose(float stretch = 0, float lift = 0, float degrees = 0)
    {
        // The width changes by half as much as the height, in the opposite direction: a stretch of
        // 0.16 gives 1.16 high and 0.92 wide. Arguments that are left out return their part of the
        // pose to rest.
        body.Transform.LocalScale = new Vector3(1 - stretch / 2, 1 + stretch, 1);
        body.Transform.LocalEuler = new Vector3(0, 0, degrees);
        body.Rect.AnchoredPosition = new Vector2(0, lift);
    }
}
