namespace EmberAndOath.Client;

/// <summary>Gives a label the font, outline and shadow of another format. Size, colour and alignment stay.</summary>
public sealed class TextMaterialAnim : ActionAnim
{
    public Label? text;
    public TextFormat? material;

    /// <summary>Applies the format when the animation ends, not when it begins.</summary>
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
