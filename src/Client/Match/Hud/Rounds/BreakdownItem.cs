namespace EmberAndOath.Client;

/// <summary>One source of the round's troops or energy, with its amount.</summary>
public sealed class BreakdownItem : Component, IPoolObject<(string title, string value)>
{
    /// <summary>From the sides of the row to its texts.</summary>
    public const float MARGIN = 40;

    private Caption titleLabel = null!;
    private Label valueLabel = null!;

    public static BreakdownItem Build()
    {
        var item = new BreakdownItem();
        _ = new ListRow
        {
            Interactable = true, Touchable = false, Behaviours = [item],
            Children =
            [
                item.titleLabel = new Caption { Place = Place.Fill(MARGIN, 0, 200, 0) },
                item.valueLabel = new Label
                {
                    Format = TextStyle.Body(50, 700).In(Palette.BRASS.Bright).AtRight, Place = Place.Right(160, MARGIN),
                },
            ],
        };
        return item;
    }

    public void Initialize((string title, string value) content) => (titleLabel.Text, valueLabel.Text) = content;
}
