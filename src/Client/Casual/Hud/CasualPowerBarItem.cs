using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The troops of one player. User id 0 stands for the neutral territories.</summary>
public sealed class CasualPowerBarItemData
{
    public long userId;
    public float troops;
    public ColorType colorType;
}

/// <summary>One player's part of the power bar, with the same pattern as his territories.</summary>
public sealed class CasualPowerBarItem : Widget, IPoolObject<CasualPowerBarItemData>
{
    private const float INK = 4;

    /// <summary>In each frame, its width changes by this share of the difference to the new width.</summary>
    public float smoothness = 0.2f;

    private readonly LayoutElement layoutElement;

    public CasualPowerBarItem()
    {
        Touchable = false;
        layoutElement = Sizing;
        layoutElement.MinWidth = layoutElement.PreferredWidth = 0;
    }

    public CasualPowerBarItemData Data { get; private set; } = null!;

    public void Initialize(CasualPowerBarItemData data)
    {
        Data = data;
        layoutElement.Grow = data.troops;
        Redraw();
    }

    protected override void Update() => layoutElement.Grow += (Data.troops - layoutElement.Grow) * Math.Clamp(smoothness, 0, 1);

    protected override void Draw(SKCanvas canvas)
    {
        PlayerPaint paint = PlayerPaint.Of(Data.colorType);
        var room = SKRect.Create(Width, Height);
        canvas.Fill(room, paint.LandGround.Down(0, Height));
        canvas.Fill(room, paint.Pattern(0.32f));
        canvas.Fill(SKRect.Create(0, 10, Width, 8), SKColors.White.Fade(0.3f));
        canvas.Fill(SKRect.Create(-INK, 0, 2 * INK, Height), Palette.INK);
    }
}
