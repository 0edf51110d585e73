namespace EmberAndOath.Client;

/// <summary>A wide tile for a limited offer, with its remaining time.</summary>
public abstract class TimedOfferTile : ShopStoreItem
{
    protected const float WIDTH = 1340;

    protected readonly SymbolPill timeLabel = new() { Place = Place.At(Spot.BOTTOM_LEFT, 64, MARGIN + 28) };
    protected readonly Caption infoLabel = new()
    {
        Format = TextStyle.Body(52).Outlined(4), LocalizesAlignment = true, Place = Place.Top(76, 68, 168, 64),
    };

    protected TimedOfferTile(StageTone tone) : base(WIDTH, tone)
    {
        Widen(roomBesideTitle: 64);
        Children = [infoLabel, timeLabel];
    }

    /// <summary>The room between the texts and the price.</summary>
    protected static Place Picture => Place.Fill(64, 250, 64, FOOT);

    /// <summary>Shows the remaining time of a bundle. One that is paid already has no end and no price: it only waits to be claimed.</summary>
    protected void ShowBundleTime()
    {
        bool isPaid = User.economyInfo.IsUnclaimed(storeItemType);
        timeLabel.Active = !isPaid;
        timeLabel.Text = BundleOffers.TimeLeft(storeItemType);
        buyButtonGo.Kind = isPaid ? ButtonKind.EMBER : ButtonKind.VERDIGRIS;
        if (isPaid)
            buyButtonLabel = Localization.Say(LocKey.CLAIM);
    }

    /// <summary>Puts things side by side into the middle of the tile. They share the width in proportion to their shares.</summary>
    protected Row PutSideBySide(params (Widget Thing, float Share)[] things)
    {
        foreach ((Widget thing, float share) in things)
        {
            thing.Width = 0;
            thing.Grow = share;
        }
        return Put(new Row { Spacing = 24, Across = Align.STRETCH, Children = things.Select(entry => entry.Thing) }, Picture);
    }
}
