namespace EmberAndOath.Client;

/// <summary>
/// A label for localised texts, which follows the reading direction of the player's language. For plain numbers use a
/// <see cref="Label"/>, as they are written from left to right in every language.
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
    /// Whether a text that is aligned left is aligned right in languages that are read from the right. For sentences, the titles
    /// above them and the names of settings, but not for short labels, which stay beside their picture.
    /// </summary>
    public bool LocalizesAlignment { get; set => Change(ref field, value); }

    /// <summary>
    /// Shows a text that a player has written. It isn't parsed as markup, has the reading direction of its own language, and is
    /// shortened with "…" if it is too long.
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

    /// <summary>Sets the text. An empty text also hides the caption, so that it takes no room among its neighbours.</summary>
    public void ShowUnlessEmpty(string text)
    {
        Text = text;
        Active = text.Length > 0;
    }

    /// <summary>Shows a text that isn't prepared for display and may be in another language than the player's.</summary>
    public void ShowInOwnDirection(string text)
    {
        bool isFromRight = text.Any(RightToLeftText.IsRightToLeft);
        isWrittenFromRight = isFromRight;
        RightToLeft = isFromRight;
        Text = isFromRight ? RightToLeftText.Arrange(text) : text;
    }

    // The language may have changed since it was last shown, for example in an alert.
    protected override void OnEnable() => FollowLanguage();

    private void FollowLanguage() => RightToLeft = isWrittenFromRight ?? Localization.SelectedLanguageDirection == LanguageDirection.RightToLeft;
}
