namespace EmberAndOath.Client;

/// <summary>
/// What players wrote: names, clan names, messages. It is shown as it is and never read as markup, so all of it goes
/// through here, or through <c>Caption.Written</c>, on its way to a label.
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

    /// <summary>Every tag begins with a bracket, and each bracket is wrapped by itself: no text can end the wrapping early.</summary>
    public static string Escape(string? text) => text?.Replace("<", PLAIN_BRACKET) ?? "";
}
