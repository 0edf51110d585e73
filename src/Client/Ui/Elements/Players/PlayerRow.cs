/*
 * Draws a row's plate with the player's colour fading out towards the right, and lays out the
 * avatar, name and clan on it. The PlayerColor setter prepares the gradient and the shader that
 * Draw uses. Setters that affect the captions' colours or positions go through UpdateLook, which
 * formats both and asks for a redraw. The colour and the fallen state are kept by the avatar
 * child.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The background of a player's row in a match, with avatar, name and clan, and the player's colour behind them. Other
/// columns are added as children.
/// </summary>
public sealed class PlayerRow : Widget
{
    public const float HEIGHT = 238, GAP = 16;

    private const float BITE = 26, DYED = 760, TEXT_LEFT = 300;

    private static readonly Gradient VELLUM = new(Palette.VELLUM_LIGHT, Palette.VELLUM, Palette.VELLUM_DARK);

    /// <summary>
    /// Used as a mask, so only its alpha counts: full up to 40 % of the way, then falling to
    /// nothing.
    /// </summary>
    private static readonly Gradient FADING = new((0, SKColors.Black), (0.4f, SKColors.Black), (1, SKColors.Black.Fade(0)));

    private readonly AvatarHexagon avatar;
    private readonly Caption nameCaption, clanCaption;
    private Gradient dye = null!;
    private SKShader engraving = null!;
    private bool isOwn;

    public PlayerRow()
    {
        avatar = AddChild(new AvatarHexagon { Size = HEIGHT * 0.86f, Place = Place.At(Spot.LEFT, 32, 0) });
        nameCaption = AddChild(new Caption());
        clanCaption = AddChild(new Caption());
        Height = HEIGHT;
        // Goes through the setter to fill dye and engraving, which Draw needs from the start.
        PlayerColor = ColorType.NEUTRAL;
        UpdateLook();
    }

    public ColorType PlayerColor
    {
        get => avatar.PlayerColor;
        set
        {
            avatar.PlayerColor = value;
            PlayerPaint look = PlayerPaint.Of(value);
            dye = new Gradient((0, look.Land), (0.3f, look.Land.Fade(0.92f)), (1, look.Land.Fade(0)));
            // DstIn keeps the pattern and multiplies it by the mask's alpha, so the pattern is
            // whole up to x = 273.6 and gone at 684, before the dye ends at 760.
            engraving = SKShader.CreateCompose(look.Pattern(0.34f), FADING.Across(0, DYED * 0.9f), SKBlendMode.DstIn);
            Redraw();
        }
    }

    public AvatarType Avatar { set => avatar.Avatar = value; }

    public FrameType Frame { set => avatar.Frame = value; }

    public Country Country { set => avatar.Country = value; }

    /// <summary>
    /// Needs no UpdateLook, unlike Clan: the layout depends on whether there is a clan text, not on
    /// the name.
    /// </summary>
    public string Title
    {
        get => nameCaption.Text;
        set => nameCaption.Text = value;
    }

    public string Clan
    {
        get => clanCaption.Text;
        set
        {
            clanCaption.Text = value;
            UpdateLook();
        }
    }

    /// <summary>
    /// The initialiser writes the field without running the accessor, so 410 is already there when
    /// the constructor calls UpdateLook.
    /// </summary>
    public float NameWidth
    {
        get;
        init
        {
            field = value;
            UpdateLook();
        }
    } = 410;

    /// <summary>Whether it is the local player's row. Then it is light.</summary>
    public bool IsOwn
    {
        get => isOwn;
        set
        {
            isOwn = value;
            UpdateLook();
        }
    }

    public bool HasFallen
    {
        get => avatar.HasFallen;
        set
        {
            // Has to come before UpdateLook, which reads the new state through TextColor.
            avatar.HasFallen = value;
            UpdateLook();
        }
    }

    /// <summary>The colour for numbers on the row.</summary>
    public SKColor TextColor => isOwn ? Palette.PAPER_INK : HasFallen ? Palette.TEXT_FAINT : Palette.TEXT;

    /// <summary>The colour for the symbols before these numbers.</summary>
    public SKColor SymbolColor => isOwn ? Palette.WAX.Base : HasFallen ? Palette.TEXT_FAINT : Palette.BRASS.Bright;

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, BITE);
        if (isOwn)
        {
            canvas.Drop(plate, Shadow.PAPER);
            canvas.Fill(plate, VELLUM);
        }
        else
        {
            canvas.Fill(plate, Palette.ROW);
        }

        canvas.Save();
        // Both fills take the whole plate as their shape, so the clip limits them to the left 760
        // units.
        canvas.ClipRect(SKRect.Create(DYED, Height));
        canvas.Fill(plate, dye.Across(0, DYED));
        canvas.Fill(plate, engraving);
        canvas.Restore();
        canvas.Grain(plate);
        // Laid over colour and grain to dim both, while the outline after it keeps its full
        // strength.
        if (HasFallen)
            canvas.Fill(plate, Palette.INK.Fade(0.6f));
        canvas.Outline(plate, Palette.INK, 5);
    }

    private void UpdateLook()
    {
        bool hasClan = clanCaption.Text.Length > 0;
        nameCaption.Format = TextStyle.Display(66).In(TextColor).Outlined(isOwn ? 0 : 5) with { MinSize = 28, Ellipsis = true };
        // Without a clan the name moves to the middle: at a height of 238 its box starts at 69
        // instead of about 35.7.
        nameCaption.Place = Place.At(Spot.TOP_LEFT, TEXT_LEFT, Height * (hasClan ? 0.36f : 0.5f) - 50, NameWidth, 100);
        clanCaption.Format = TextStyle.Body(46).In(isOwn ? Palette.PAPER_QUIET : Palette.TEXT_QUIET)
            .Outlined(isOwn ? 0 : 4) with { MinSize = 30, Ellipsis = true };
        clanCaption.Place = Place.At(Spot.TOP_LEFT, TEXT_LEFT, Height * 0.7f - 35, 410, 70);
        Redraw();
    }
}
