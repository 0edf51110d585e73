namespace EmberAndOath.Client;

/// <summary>
/// Words in the player's language, as localisation prepares them. Numbers that an element writes itself stand in a plain
/// label, because they run from left to right in every language.
/// </summary>
public class Caption : Label
{
    private bool? isWrittenFromRight;

    public Caption()
    {
        Format = TextStyle.BODY;
        FollowLanguage();
    }

    /// <summary>
    /// For sentences, the titles above them and the names of settings: what stands at the left stands at the right if it is read
    /// from there. Short labels go without it, because they stay beside their picture.
    /// </summary>
    public bool LocalizesAlignment { get; set => Change(ref field, value); }

    /// <summary>
    /// In place of the text: what a player wrote, as it is. It is never read as markup, runs in its own direction, and ends in
    /// "…" where it has no room.
    /// </summary>
    public string? Written
    {
        set
        {
            ShowInOwnDirection(PlayerText.Escape(value));
            Format = Format with { Ellipsis = true };
        }
    }

    protected override TextFormat FullFormat =>
        LocalizesAlignment && RightToLeft && Alignment == TextAlignment.Left
            ? base.FullFormat with { Alignment = TextAlignment.Right }
            : base.FullFormat;

    /// <summary>For a text that isn't prepared yet and may be in another language than the player's.</summary>
    public void ShowInOwnDirection(string text)
    {
        RightToLeft = (isWrittenFromRight = text.Any(RightToLeftText.IsRightToLeft)).Value;
        Text = RightToLeft ? RightToLeftText.Arrange(text) : text;
    }

    // What outlives a change of language, such as an alert, is right again when it is shown the next time.
    protected override void OnEnable() => FollowLanguage();

    private void FollowLanguage() => RightToLeft = isWrittenFromRight ?? Localization.SelectedLanguageDirection == LanguageDirection.RightToLeft;
}
