using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The four troops of a skin side by side. It loads the skin's pictures by itself.</summary>
public sealed class TroopGroup : Piece
{
    private static readonly string[] COUNTRYBALLS = ["CB_IT", "CB_DE", "CB_US", "CB_BR"];

    private readonly List<TroopFigure> troops = [];
    private SkinType skin;
    private string? variant;

    /// <param name="stands">The troops from back to front, with the offset of their middles from the middle of the group.</param>
    private TroopGroup(float width, float height, params (int TroopId, float Size, float X, float Y)[] stands) : base(width, height)
    {
        Touchable = false;
        foreach ((int troopId, float size, float x, float y) in stands)
            troops.Add(Parts.AddChild(new TroopFigure(troopId) { Place = Place.At(Spot.CENTRE, x, y, size, size) }));
    }

    public static TroopGroup Wide() => new(1200, 720, (4, 620, 0, -70), (3, 470, 370, 70), (2, 420, -390, 80), (1, 330, -90, 200));

    public static TroopGroup Narrow() => new(660, 660, (4, 430, -60, -120), (3, 320, 175, 50), (2, 290, -185, 110), (1, 230, 30, 215));

    /// <param name="variant">If null, the troops of a skin with variants each show another variant.</param>
    public void Show(SkinType skin, string? variant = null)
    {
        this.skin = skin;
        this.variant = variant;
        if (IsActiveAndEnabled)
            Fill();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Fill();
    }

    protected override void DrawPiece(SKCanvas canvas) { }

    private void Fill()
    {
        StopAllRoutines();
        Parts.Active = false;
        if (skin > SkinType.UNSUPPORTED)
            StartRoutine(Load());
    }

    private IEnumerator Load()
    {
        // The atlas of the pictures may have been unloaded since. Another skin in between makes the troops look them up again.
        troops.ForEach(troop => troop.Skin = SkinType.DEFAULT);
        yield return ResourcesController.Instance.LoadSpriteAtlasAsync(
            new SpriteAtlasRef(ResourcesController.SKIN_ASSETS, skin.GetSpriteAtlas()!));

        foreach (TroopFigure troop in troops)
        {
            troop.Show(skin, skin.HasVariants() ? variant ?? COUNTRYBALLS[troop.Strength - 1] : null);
            troop.PlayerColor = InformationController.Instance.UserInfo.accountInfo.colorType.Value;
        }
        Parts.Active = true;
    }
}
