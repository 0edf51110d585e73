/*
 * Sells the battle pass of one season. The constructor builds the parts that are the same for each
 * season; Initialize then sets the season and redraws, so one tile can be given another season
 * later.
 */
namespace EmberAndOath.Client;

/// <summary>A tile for the battle pass of one season.</summary>
public sealed class ShopStoreBattlePassItem : ShopStoreItem, IPoolObject<int>
{
    private readonly Caption seasonLabel;
    private int season;

    public ShopStoreBattlePassItem() : base(640, StageTone.WAX)
    {
        storeItemType = StoreProductType.BATTLE_PASS;
        titleLabel.Text = Localization.Say(LocKey.BATTLE_PASS);
        CentreButton(540);
        Put(new Showcase(new PrizePicture { Sprite = Artwork.Picture("Icon_Ticket") }, 440), Place.Fill(MARGIN, HEAD, MARGIN, FOOT + 80));
        seasonLabel = Put(new Caption { Format = TextStyle.Body(54, 700).Centred.Outlined(4) }, Place.Bottom(80, MARGIN, FOOT, MARGIN));
    }

    public void Initialize(int content)
    {
        // Has to be set before UpdateUI, which makes the label from it.
        season = content;
        UpdateUI();
    }

    public override void UpdateUI()
    {
        base.UpdateUI();
        seasonLabel.Text = BattlePass.GetSeasonName(season);
    }

    /// <summary>
    /// The product type is the same for each of these tiles, so the season here is what tells one
    /// purchase from another.
    /// </summary>
    public override Dictionary<string, object?> GetPurchaseData() => new() { ["season"] = season };
}
