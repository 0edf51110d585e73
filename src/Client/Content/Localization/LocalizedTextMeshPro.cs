namespace EmberAndOath.Client;

/// <summary>
/// Sets the text and the alignment of a label for the player's language each time it is shown. It is for labels that aren't built
/// again when the language changes.
/// </summary>
public sealed class LocalizedTextMeshPro : Component
{
    /// <summary>By default the label on the same object.</summary>
    public Label? text;

    public string key = "";
    public bool localizeText = true;
    public bool localizeAlignment = true;

    public string Key => key;

    protected override void Awake() => text ??= SceneObject.Get<Label>();

    protected override void OnEnable() => Localize();

    public void Localize()
    {
        if (text == null)
            return;
        if (localizeText)
            text.Text = Localization.Prepare(Localization.LocalizeString(key));
        text.RightToLeft = Localization.SelectedLanguageDirection == LanguageDirection.RightToLeft;
        if (localizeAlignment && IsOppositeDirection(text.Alignment))
            text.Alignment = IsAlignmentLeft(text.Alignment) ? TextAlignment.Right : TextAlignment.Left;
    }

    private static bool IsOppositeDirection(TextAlignment alignment) =>
        Localization.SelectedLanguageDirection == LanguageDirection.RightToLeft ? IsAlignmentLeft(alignment) : IsAlignmentRight(alignment);

    private static bool IsAlignmentLeft(TextAlignment alignment) => alignment == TextAlignment.Left;

    private static bool IsAlignmentRight(TextAlignment alignment) => alignment == TextAlignment.Right;
}
