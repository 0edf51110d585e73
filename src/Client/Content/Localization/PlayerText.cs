namespace EmberAndOath.Client;

/// <summary>
/// Prepares what players wrote (names, clan names, messages) for labels, so that tags in it are shown and not applied. Everything
/// that players wrote must go through this class or through <c>Caption.Written</c>.
/// </summary>
public static class PlayerText
{
    private const string PLAIN_BRACKET = "<noparse><</noparse>";

    /// <summary>As a value in one of our sentences: <c>Localization.Say(LocKey.X_JOINED, PlayerText.Quote(alias))</c>.</summary>
    public static string Quote(string? text) => Localization.SelectedLanguageDirection == LanguageDirection.RightToLeft
        ? Localization.WrapInLtr(Escape(text))
        : RightToLeftText.ArrangeForLeftToRight(Escape(text));

    /// <summary>One line by itself, ready for any element that takes a text: a title, a ribbon, a button.</summary>
    public static string Line(string? text) => Localization.Prepare(Quote(text));

    /// <summary>
    /// Wraps each "&lt;" by itself in noparse tags, so that a text can't end the wrapping early with a tag of its own.
    /// </summary>
    public static string Escape(string? text) => text?.Replace("<", PLAIN_BRACKET) ?? "";
}
