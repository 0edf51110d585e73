namespace EmberAndOath.Client;

internal static class ScrollEnds
{
    private const float NEARLY = 0.01f;

    /// <summary>
    /// Whether the list is scrolled to its end, or nearly: at most a hundredth of its length is missing, and at most half of what
    /// is in sight.
    /// </summary>
    public static bool IsAtBottom(this ScrollView view) =>
        view.Range.Y - view.Scrolled.Y <= MathF.Min(NEARLY * view.Range.Y, view.Height / 2) + 1;
}
