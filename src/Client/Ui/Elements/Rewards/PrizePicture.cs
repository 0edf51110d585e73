/*
 * Shows one reward at a time, chosen by Kind. Sprite, Chest and Card are shortcuts that store
 * their content and set Kind themselves. Currencies and flat pictures are painted in DrawKind,
 * around an origin in the middle of the square, whereas the card and the "×2" are child widgets
 * that the Kind setter shows or hides. IsSpent therefore works in two ways: a grey layer for what
 * is painted, and properties for the children.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

public enum PrizeKind { NONE, COINS, DIAMONDS, TOKENS, TOKEN_DOUBLER, CARD, PICTURE }

/// <summary>
/// The picture of a reward, in a square: a <see cref="Kind"/>, a <see cref="Chest"/>, a <see cref="Card"/> or any <see cref="Sprite"/>.
/// </summary>
public sealed class PrizePicture : Piece
{
    private const float SIZE = 400, COIN = 168;

    private static readonly Gradient COIN_SIDE = new(Palette.BRASS.Bright, Palette.BRASS.Base, Palette.BRASS.Dark);
    private static readonly Gradient COIN_FACE = new(Palette.BRASS.Light, Palette.BRASS.Bright);

    private readonly Label factor;
    /// <summary>
    /// Made on the first use of Card and then kept, hidden while another kind is shown.
    /// </summary>
    private CardFace? card;
    private Sprite? sprite;

    public PrizePicture() : base(SIZE, SIZE)
    {
        Touchable = false;
        factor = Parts.AddChild(new Label
        {
            Text = "×2", Format = TextStyle.Display(144).In(Palette.EMBER.Light).Centred.Outlined(10),
            Place = Place.At(Spot.CENTRE, 104, 112, 220, 190), Active = false,
        });
    }

    /// <summary>Whether a flat picture stands at the lower edge, as on a plinth, and not in the middle.</summary>
    public bool StandsBelow { get; init; }

    public PrizeKind Kind
    {
        get;
        set
        {
            ChangeLook(ref field, value);
            // Runs even if the kind is unchanged, so a card that was just added is also brought
            // into line.
            factor.Active = value == PrizeKind.TOKEN_DOUBLER;
            card?.Active = value == PrizeKind.CARD;
        }
    }

    public Sprite? Sprite
    {
        set
        {
            // A null sprite still selects PICTURE, which then paints nothing.
            Kind = PrizeKind.PICTURE;
            ChangeLook(ref sprite, value);
        }
    }

    public ChestType Chest
    {
        set => Sprite = value.GetSpriteClosed();
    }

    public CardType Card
    {
        set
        {
            // The card must exist before Kind is set below, because that setter activates it.
            // Setting Kind to CARD without a card shows nothing.
            card ??= Parts.AddChild(new CardFace { Size = SIZE * 0.96f, Place = Place.At(Spot.CENTRE), Touchable = false });
            card.Type = value;
            // The IsSpent setter reaches only a card that exists already, so a new one has to take
            // over the state here.
            card.IsOwned = !IsSpent;
            Kind = PrizeKind.CARD;
        }
    }

    /// <summary>Whether the reward was claimed. Then the picture is grey.</summary>
    public bool IsSpent
    {
        get;
        set
        {
            ChangeLook(ref field, value);
            // DrawPiece paints neither the card nor the factor, so its grey layer can't stand in
            // for these two lines.
            card?.IsOwned = !value;
            factor.Color = value ? new SKColorF(0.5f, 0.5f, 0.5f) : new SKColorF(1, 1, 1);
        }
    }

    /// <summary>Shows the first of the three currencies whose amount isn't 0, and returns it. If all are 0, nothing changes.</summary>
    public (LocKey Name, int Amount)? ShowCurrency(int coins, int diamonds, int tokenDoublers)
    {
        (PrizeKind kind, LocKey name, int amount) = coins > 0 ? (PrizeKind.COINS, LocKey.COINS, coins)
            : diamonds > 0 ? (PrizeKind.DIAMONDS, LocKey.DIAMONDS, diamonds)
            : (PrizeKind.TOKEN_DOUBLER, LocKey.SHOP_TOKEN_DOUBLER, tokenDoublers);
        // The choice falls through to the token doublers when coins and diamonds aren't positive,
        // so this one test covers all three. ShowCurrency(0, 20, 3) shows diamonds and returns 20;
        // the 3 doublers are ignored.
        if (amount <= 0)
            return null;

        Kind = kind;
        return (name, amount);
    }

    protected override void DrawPiece(SKCanvas canvas)
    {
        // From here on the coordinates run from -200 to 200, with 0 in the middle.
        canvas.Translate(SIZE / 2, SIZE / 2);
        if (IsSpent)
            canvas.SaveLayer(SKRect.Create(-SIZE, -SIZE, 2 * SIZE, 2 * SIZE), CardLook.grayscaleMaterial);
        DrawKind(canvas);
        if (IsSpent)
            canvas.Restore();
    }

    private void DrawKind(SKCanvas canvas)
    {
        // NONE and CARD have no case: nothing is painted for them, and the card is a child.
        switch (Kind)
        {
            case PrizeKind.COINS:
                DrawStack(canvas, 8, 48, 7);
                DrawStack(canvas, 112, 108, 5);
                DrawStack(canvas, -112, 96, 3);
                // Painted last, so that this coin stands in front of the stacks.
                Put(canvas, Artwork.Picture("softcurrency"), -16, 96, 196);
                break;
            case PrizeKind.DIAMONDS:
                PutWhole(canvas, Artwork.Picture("Shop_GemPack1"));   // sharp in the largest places too
                break;
            case PrizeKind.TOKENS:
                Sprite? piece = Artwork.Picture("token");
                Put(canvas, piece, -100, 72, 200, -17);
                Put(canvas, piece, 104, 80, 184, 17);
                // The large token comes last and covers the inner edges of the two tilted ones.
                Put(canvas, piece, 0, 0, 300);
                break;
            case PrizeKind.TOKEN_DOUBLER:
                Put(canvas, Artwork.Picture("token"), 56, -40, 270);
                Put(canvas, Artwork.Picture("token"), -40, 24, 300);
                break;
            case PrizeKind.PICTURE:
                PutWhole(canvas, sprite);
                break;
        }
    }

    private void PutWhole(SKCanvas canvas, Sprite? picture)
    {
        // The share of the height that a wide picture leaves free. For 400 x 200 it is 0.5, which
        // moves the picture down by 100, so its lower edge lies at 200, the edge of the square.
        // Square and tall pictures give 0 and stay in the middle.
        float flatness = picture is null || !StandsBelow ? 0 : 1 - MathF.Min(1, (float)picture.Height / picture.Width);
        Put(canvas, picture, 0, SIZE / 2 * flatness, SIZE);
    }

    private static void Put(SKCanvas canvas, Sprite? picture, float x, float y, float size, float degrees = 0)
    {
        if (picture is null)
            return;

        // The longer side becomes size and the other keeps the proportion: 300 x 150 at size 200
        // becomes 200 x 100.
        float scale = size / MathF.Max(picture.Width, picture.Height), width = picture.Width * scale, height = picture.Height * scale;
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        canvas.Picture(picture, SKRect.Create(-width / 2, -height / 2, width, height));
        canvas.Restore();
    }

    private static void DrawStack(SKCanvas canvas, float x, float y, int coins)
    {
        const float THICKNESS = COIN * 0.16f;
        Shape coin = Shapes.Oval(SKRect.Create(-COIN / 2, -COIN * 0.2f, COIN, COIN * 0.4f));
        for (int i = 0; i < coins; i++)
        {
            canvas.Save();
            // Coins are stacked from the bottom up, each 26.88 higher than the last. The sine
            // shifts them sideways by at most 6.72; it depends on x, so the stacks differ, yet
            // each looks the same in every drawing.
            canvas.Translate(x + MathF.Sin(i * 2.3f + x) * COIN * 0.04f, y - (i - 1) * THICKNESS);
            canvas.Fill(coin, COIN_SIDE.Across(-COIN / 2, COIN / 2));
            canvas.Outline(coin, Palette.INK, COIN * 0.05f);
            // The face lies one thickness above the side, just where the next coin's side will be
            // painted. So apart from the sideways shift only the topmost face stays visible.
            canvas.Translate(0, -THICKNESS);
            canvas.Fill(coin, COIN_FACE.Across(-COIN / 2, COIN / 2));
            canvas.Outline(coin, Palette.INK, COIN * 0.05f);
            canvas.Outline(Shapes.Oval(SKRect.Create(-COIN * 0.33f, -COIN * 0.12f, COIN * 0.66f, COIN * 0.24f)), Palette.BRASS.Base, COIN * 0.04f);
            canvas.Restore();
        }
    }
}
