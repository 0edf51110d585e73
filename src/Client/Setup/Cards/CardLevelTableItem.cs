/*
 * Shows one row of the level table in three labels and is filled again by the pool of
 * CardLevelTableView. Build makes the row of widgets once; Initialize then sets every label, so
 * nothing from an earlier row remains.
 */
namespace EmberAndOath.Client;

/// <summary>A row of the table: a level, or the titles of the columns.</summary>
public sealed class CardLevelTableItem : Component, IPoolObject<(int level, string[] cells)>
{
    /// <summary>Stands in place of the level in the row with the titles.</summary>
    public const int TITLES = 0;

    private const float HEIGHT = 84;

    private readonly ListRow background = new() { Touchable = false, Place = Place.Fill(), Sizing = { IsFree = true } };
    private readonly Caption[] labels = [new() { Width = 240 }, new() { Width = 0, Grow = 1 }, new() { Width = 0, Grow = 1 }];

    public required CardLevelTableView Table { get; init; }

    public static CardLevelTableItem Build(CardLevelTableView table)
    {
        var item = new CardLevelTableItem { Table = table };
        _ = new Row { Height = HEIGHT, Spacing = 16, Across = Align.STRETCH, Behaviours = [item], Children = [item.background, .. item.labels] };
        return item;
    }

    public void Initialize((int level, string[] cells) row)
    {
        background.Active = row.level != TITLES;
        background.IsOwn = row.level == Table.CardLevel;
        // The text colour is read after IsOwn is set above, so that it can follow the highlight.
        TextFormat format = row.level == TITLES ? TextStyle.SMALL.In(Palette.TEXT_FAINT) : TextStyle.Body(52, 700).In(background.TextColor);
        for (int i = 0; i < labels.Length; i++)
        {
            // With the cells "3" and "40" the third label is hidden. A fourth cell would not be
            // shown.
            labels[i].Active = i < row.cells.Length;
            labels[i].Format = format.Centred;
            labels[i].Text = Localization.Prepare(row.cells.ElementAtOrDefault(i) ?? "");
        }
    }
}
