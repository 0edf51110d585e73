namespace EmberAndOath.Client;

/// <summary>A tile for a colour, an avatar or a frame.</summary>
public abstract class HexagonTile : CosmeticTile
{
    /// <param name="overhang">How far the picture reaches beyond its hexagon, as frames do.</param>
    protected HexagonTile(Piece look, bool isGlobal, float overhang = 0)
        : base(isGlobal ? 620 : 310, isGlobal ? StageTone.EMBER : StageTone.SOOT)
    {
        foot.Place = Place.Bottom(112, 32, 44, 32);
        buyButtonGo.Height = 112;
        ownedGo.HasWords = false;
        Put(new Showcase(look, 380), Place.Fill(32 + overhang, (isGlobal ? 130 : 50) + overhang, 32 + overhang, 180 + overhang));
        if (!isGlobal)
            return;

        oldPriceLabel.Width = 220;
        foot.AddChild(oldPriceLabel).SceneObject.SetAsFirstSibling();
        AddChild(timeLabel).Place = Place.At(Spot.TOP, 0, 34);
    }
}
