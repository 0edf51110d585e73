namespace EmberAndOath.Client;

internal static class ScrollEnds
{
    private const float NEARLY = 0.01f;

    /// <summary>
    /// Whether the reader is at the newest message, or nearly. Of a very long list a hundredth is many screens, so half of
    /// what is in sight is the limit.
    /// </summary>
    public static bool IsAtBottom(this ScrollView view) =>
        view.Range.Y - view.Scrolled.Y <= MathF.Min(NEARLY * view.Range.Y, view.Height / 2) + 1;
}
