/*
 * Shows one level and its amount in two cells that share the width equally, as the heads above the
 * list in CardRequestInfoView do.
 */
namespace EmberAndOath.Client;

/// <summary>How many copies a request asks for at one level of a card.</summary>
public sealed class CardRequestInfoItem : ListRow, IPoolObject<(int Index, int Amount)>
{
    private readonly Label levelLabel = new() { Format = TextStyle.PANEL_TITLE.Centred, Grow = 1, Width = 0 };
    private readonly PictureCount amountLabel = new(62, "card") { PictureColor = Palette.BRASS.Bright, Grow = 1, Width = 0 };

    public CardRequestInfoItem()
    {
        Height = 110;
        Touchable = false;
        Cells = [levelLabel, amountLabel];
    }

    public void Initialize((int Index, int Amount) entry)
    {
        // The index counts from 0 and levels from 1, so index 0 reads as level 1.
        levelLabel.Text = Formats.Number(entry.Index + 1);
        amountLabel.Count = entry.Amount;
    }
}
