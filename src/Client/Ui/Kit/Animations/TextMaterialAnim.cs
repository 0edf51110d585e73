namespace EmberAndOath.Client;

/// <summary>Gives a label another way to be written: its font, outline and shadow; size, colour and place stay.</summary>
public sealed class TextMaterialAnim : ActionAnim
{
    public Label? text;
    public TextFormat? material;

    /// <summary>At the end instead of the beginning.</summary>
    public bool end;

    protected override void BeginAnimation() => Apply(atEnd: false);

    protected override void EndAnimation() => Apply(atEnd: true);

    private void Apply(bool atEnd)
    {
        if (end != atEnd || text is null || material is null)
            return;

        text.Format = text.Format with
        {
            Family = material.Family, Weight = material.Weight,
            OutlineWidth = material.OutlineWidth, OutlineColor = material.OutlineColor,
            ShadowX = material.ShadowX, ShadowY = material.ShadowY, ShadowColor = material.ShadowColor,
        };
    }
}
