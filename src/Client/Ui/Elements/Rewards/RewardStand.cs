/*
 * Combines a picture, a plinth and three signs into one piece, and lets Reward decide which of
 * them are visible. Callers set the content through the public prize and plinth, but the state
 * through Reward, because its setter overwrites IsSpent and IsReady. Stamp is the animated way
 * into TAKEN.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

public enum RewardState
{
    /// <summary>Without a sign of its state.</summary>
    PLAIN,
    LOCKED,
    READY,
    TAKEN,
}

/// <summary>A button with a reward on a plinth, and signs of the reward's state.</summary>
public class RewardStand : Piece
{
    private const float SIZE = 470;

    public readonly PrizePicture prize = new() { Size = 380, StandsBelow = true, Place = Place.At(Spot.TOP, 0, 34) };
    public readonly Plinth plinth = new() { Size = SIZE, Place = Place.At(Spot.BOTTOM) };

    private readonly ReadyGlow glow = new() { Place = Place.At(Spot.CENTRE, 0, -20, 760, 760) };
    private readonly TakenStamp stamp = new() { Place = Place.At(Spot.CENTRE, 104, 90) };
    private readonly LockMark padlock = new() { Place = Place.At(Spot.LEFT, -24, 126) };

    public RewardStand() : base(SIZE, SIZE)
    {
        // The order goes from back to front: the glow lies behind everything, the stamp and the
        // padlock over the picture.
        foreach (Widget part in (Widget[])[glow, plinth, prize, stamp, padlock])
            Parts.AddChild(part);
        // PLAIN is the default already, but the setter has to run to hide the glow, the stamp and
        // the padlock. An override of Reward runs here before the body of its own class's
        // constructor.
        Reward = RewardState.PLAIN;
    }

    public virtual RewardState Reward
    {
        get;
        set
        {
            field = value;
            plinth.IsReady = value == RewardState.READY;
            glow.Active = value == RewardState.READY;
            prize.IsSpent = value == RewardState.TAKEN;
            stamp.Active = value == RewardState.TAKEN;
            padlock.Active = value == RewardState.LOCKED;
        }
    }

    /// <summary>Shows with an animation that the reward has just been claimed.</summary>
    public void Stamp()
    {
        // Greys the prize and puts out the glow first; the seal's animation then plays over the
        // final state.
        Reward = RewardState.TAKEN;
        stamp.Stamp();
    }

    protected override void DrawPiece(SKCanvas canvas)
    {
        if (State == ControlState.FOCUSED)
            canvas.FocusLine(SIZE, SIZE, 26);
    }
}
