/*
 * Draws a player's portrait in units of a design 200 high, which Piece scales to the real size.
 * The setters pass their values to ChangeLook, and DrawPiece builds the picture from these fields:
 * glow and shadow first, then portrait and frame, then the flag and the signs that overlap them. A
 * routine changes the breath field, which DrawPortrait turns into the avatar's size. It is started
 * again whenever the widget is enabled or gets another avatar.
 */
using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The portrait of a player: avatar, colour, frame and flag, with signs of the player's state in a match.</summary>
public sealed class AvatarHexagon : Piece
{
    private const float HEIGHT = 200, WIDTH = HEIGHT * Shapes.HEXAGON_WIDTH, SEAL = 41, SIDE = 34;

    // Breathing is divided into steps smaller than a pixel, so that the portrait isn't redrawn in each frame.
    private const float BREATH_SECONDS = 2.4f, BREATH_DEPTH = 0.03f, BREATH_STEPS = 20;

    private static readonly SKPoint MIDDLE = new(WIDTH / 2, HEIGHT / 2);
    /// <summary>
    /// The points for the seal and the side sign are measured from the middle in parts of the
    /// height: this one is 100 left of the middle and 40 below the top.
    /// </summary>
    private static readonly SKPoint SEAL_MIDDLE = new(WIDTH / 2 - HEIGHT * 0.5f, HEIGHT * 0.2f);
    private static readonly SKPoint SIDE_MIDDLE = new(WIDTH / 2 + HEIGHT * 0.46f, HEIGHT * 0.82f);
    /// <summary>
    /// The second line's hexagon is 216 high, so it runs 8 units above and below the portrait.
    /// </summary>
    private static readonly Shape EDGE = Shapes.Hexagon(MIDDLE, HEIGHT), SECOND_LINE = Shapes.Hexagon(MIDDLE, HEIGHT + 16);
    private static readonly Gradient FOOT = new(SKColors.Black.Fade(0), SKColors.Black.Fade(0.4f));
    private static readonly SealWax WAX = new(Palette.WAX);

    private AvatarType avatar;
    private FrameType frame;
    private ColorType color;
    private Country country;
    private Allegiance allegiance;
    private float breath;
    private bool isActing, isDone, hasFallen, isInShade;

    public AvatarHexagon() : base(WIDTH, HEIGHT) => Touchable = false;

    /// <summary>Whether the portrait is shown large and alone. Only there animated avatars breathe.</summary>
    public bool IsLarge { get; init; }

    public AvatarType Avatar
    {
        get => avatar;
        set
        {
            // A disabled widget starts no routine here, because OnEnable does it later with the
            // avatar set by then.
            if (ChangeLook(ref avatar, value) && IsActiveAndEnabled)
                StartBreathing();
        }
    }

    public FrameType Frame
    {
        get => frame;
        set => ChangeLook(ref frame, value);
    }

    public ColorType PlayerColor
    {
        get => color;
        set => ChangeLook(ref color, value);
    }

    /// <summary>The country whose flag is shown.</summary>
    public Country Country
    {
        get => country;
        set => ChangeLook(ref country, value);
    }

    /// <summary>Whether the player's action is being shown.</summary>
    public bool IsActing
    {
        get => isActing;
        set
        {
            // This enlarges the whole widget through its transform and leaves Height alone, so the
            // scale that Piece derives from Height isn't affected.
            if (ChangeLook(ref isActing, value))
                Transform.LocalScale = new System.Numerics.Vector3(value ? 1.06f : 1);
        }
    }

    /// <summary>Whether the player has ended the turn.</summary>
    public bool IsDone
    {
        get => isDone;
        set => ChangeLook(ref isDone, value);
    }

    /// <summary>
    /// The player's own portrait glows and has a second line, like the player's troops. In a team match, the others have a
    /// sign of their side.
    /// </summary>
    public Allegiance Allegiance
    {
        get => allegiance;
        set => ChangeLook(ref allegiance, value);
    }

    /// <summary>Whether the glow of the player's own portrait is weaker, because another player's action is being shown.</summary>
    public bool IsInShade
    {
        get => isInShade;
        set => ChangeLook(ref isInShade, value);
    }

    public bool HasFallen
    {
        get => hasFallen;
        set => ChangeLook(ref hasFallen, value);
    }

    /// <summary>
    /// The hexagon lies around the origin, so the point has to be relative to the portrait's
    /// middle. It is in real units, hence Height and not the design's HEIGHT.
    /// </summary>
    public override bool IsHit(System.Numerics.Vector2 point) => Shapes.Hexagon(default, Height).Path.Contains(point.X, point.Y);

    protected override void DrawPiece(SKCanvas canvas)
    {
        // Only one glow is drawn. Acting comes before pointing, with 74 against 54, and both
        // replace the glow of the player's own portrait, which is 48, or 24 in shade, and is
        // missing once the player has fallen.
        if (isActing || State is ControlState.HOVER or ControlState.PRESSED)
            canvas.Glow(EDGE, Palette.EMBER.Bright, isActing ? 74 : 54, isActing);
        else if (allegiance == Allegiance.OWN && !hasFallen)
            canvas.Glow(EDGE, Palette.EMBER.Bright, isInShade ? 24 : 48, !isInShade);
        canvas.Drop(EDGE, new Shadow(9, 18, SKColors.Black.Fade(0.55f)));
        DrawPortrait(canvas);
        DrawFrame(canvas);
        // The flag is 60 × 42 units and is drawn after the frame, so that it lies on top. Values
        // up to UNSUPPORTED show none.
        if (country > Country.UNSUPPORTED)
            FlagView.Draw(canvas, country, SKRect.Create(MIDDLE.X - HEIGHT * 0.57f, HEIGHT * 0.755f, HEIGHT * 0.3f, HEIGHT * 0.21f));
        if (allegiance == Allegiance.OWN)
            canvas.Outline(SECOND_LINE, Palette.OWN, 6);
        else if (allegiance == Allegiance.TEAMMATE)
            DrawSide(canvas, Palette.VERDIGRIS, "Ally");
        else if (allegiance == Allegiance.OPPONENT)
            DrawSide(canvas, Palette.WAX, "Attack");
        if (isDone)
        {
            WAX.Draw(canvas, Shapes.Seal(SEAL_MIDDLE, SEAL, 20), SEAL_MIDDLE, SEAL);
            canvas.Symbol(Artwork.Symbol("Accept"), SEAL_MIDDLE, SEAL * 1.3f, Palette.TEXT, 3);
        }

        // At a height of 230 the focus line stays outside the second line, which has 216, so both
        // can be seen together.
        if (State == ControlState.FOCUSED)
            canvas.Outline(Shapes.Hexagon(MIDDLE, HEIGHT + 30), Palette.VALUE, 5);
    }

    private static void DrawSide(SKCanvas canvas, Accent accent, string symbol)
    {
        Shape disc = Shapes.Disc(SIDE_MIDDLE, SIDE);
        canvas.Drop(disc, new Shadow(5, 10, SKColors.Black.Fade(0.55f)));
        canvas.Fill(disc, new Gradient(accent.Base, accent.Dark));
        // The wider dark line comes first and remains visible on both sides of the light one.
        canvas.Outline(disc, Palette.INK, 9);
        canvas.Outline(disc, accent.Light, 4);
        canvas.Symbol(Artwork.Symbol(symbol), SIDE_MIDDLE, SIDE * 1.47f, Palette.TEXT, 3);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        StartBreathing();
    }

    private void StartBreathing()
    {
        // Without this, an earlier routine would go on and two would write to breath.
        StopAllRoutines();
        // An avatar that doesn't breathe would otherwise keep the size at which the last breath
        // was interrupted.
        ChangeLook(ref breath, 0);
        if (IsLarge && avatar.GetAnimationType() != AvatarView.AnimationType.NONE)
            StartRoutine(Breathe());
    }

    private IEnumerator Breathe()
    {
        while (true)
        {
            // Each round lasts 2.4 seconds, and the loop ends only when the routine is stopped.
            // Values are rounded to twentieths: 0.43 × 20 = 8.6 becomes 9 / 20 = 0.45. Frames
            // within the same step thus give ChangeLook an equal value.
            yield return Routines.Over(BREATH_SECONDS, share =>
                ChangeLook(ref breath, MathF.Round(Motion.ThereAndBack.Evaluate(share) * BREATH_STEPS) / BREATH_STEPS));
        }
    }

    private void DrawPortrait(SKCanvas canvas)
    {
        PlayerPaint look = PlayerPaint.Of(color);
        canvas.Fill(EDGE, look.Ground);
        if (look.HasCloth)
            canvas.Fill(EDGE, look.Pattern(1));
        // The rays, with a radius of the full height, and the rectangle of the foot reach beyond
        // the hexagon, so they are clipped together with the avatar.
        canvas.Save();
        canvas.ClipPath(EDGE.Path, antialias: true);
        canvas.Rays(new SKPoint(MIDDLE.X, HEIGHT * 0.6f), HEIGHT, 16, SKColors.White, 0.22f);
        canvas.Fill(new SKRect(0, MIDDLE.Y, WIDTH, HEIGHT), FOOT.Down(MIDDLE.Y, HEIGHT));
        // At rest the avatar measures 180, and at a breath of 1 it measures 185.4. One of the 20
        // steps is 0.27 units.
        float size = HEIGHT * 0.9f * (1 + BREATH_DEPTH * breath);
        // Without a supported avatar, the ground and the rays remain as an empty portrait.
        if (avatar > AvatarType.UNSUPPORTED)
            canvas.Picture(avatar.GetIcon(), SKRect.Create(MIDDLE.X - size / 2, HEIGHT * 0.545f - size / 2, size, size));
        canvas.Restore();
        if (!hasFallen)
            return;

        // The veil covers the avatar but not the frame, the flag or the signs, which DrawPiece
        // draws later.
        canvas.Fill(EDGE, Palette.INK.Fade(0.72f));
        canvas.Symbol(Artwork.Symbol("Fallen"), MIDDLE, HEIGHT * 0.64f, Palette.TEXT_FAINT);
    }

    private void DrawFrame(SKCanvas canvas)
    {
        // The default frame, and one whose sprite is missing, fall through to the brass frame, so
        // a portrait is never without a border.
        if (frame > FrameType.DEFAULT && frame.GetSprite() is { } ring)
        {
            // The frame's opening is slightly smaller than the portrait, so that no gap is visible.
            float scale = HEIGHT * 0.95f / 228;
            // The scale is 190 / 228, so a ring 300 wide becomes 250. Both sides use it, which
            // keeps the ring's proportions.
            SKSize size = new(ring.Width * scale, ring.Height * scale);
            canvas.Picture(ring, SKRect.Create(MIDDLE.X - size.Width / 2, MIDDLE.Y - size.Height / 2, size.Width, size.Height));
            return;
        }

        canvas.BrassFrame(MIDDLE, HEIGHT);
    }
}
