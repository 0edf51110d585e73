namespace EmberAndOath.Client;

/// <summary>Toggles that scroll a horizontal list to certain places, and show at which of them the list is.</summary>
public sealed class ShortcutBarView : Component
{
    public required ScrollView scrollRect;

    /// <summary>The place for each toggle, anchored at the left edge of the list's content.</summary>
    public required RectTransform[] pivots;
    public required Toggle[] toggles;

    private bool ignoreCallback;

    public void CenterPivot(int index)
    {
        float middle = pivots[index].AnchoredPosition.X - scrollRect.Width / 2;
        Quietly(() => scrollRect.Scrolled = scrollRect.Scrolled with { X = Math.Clamp(middle, 0, scrollRect.Range.X) });
    }

    protected override void Start()
    {
        toggles[0].IsOn = true;
        foreach ((int index, Toggle toggle) in toggles.Index())
        {
            WhileAlive.Listen(toggle.onValueChanged, isOn =>
            {
                if (isOn && !ignoreCallback)
                    CenterPivot(index);
            });
        }
        WhileAlive.Listen(scrollRect.onScrolled, Follow);
    }

    private void Follow()
    {
        for (int i = 0; i < pivots.Length && !ignoreCallback; i++)
        {
            float begin = pivots[i].AnchoredPosition.X / scrollRect.Content.Width, position = scrollRect.HorizontalPosition;
            if (begin <= position && position <= begin + 1f / pivots.Length && !toggles[i].IsOn)
            {
                Toggle reached = toggles[i];
                Quietly(() => reached.IsOn = true);
                return;
            }
        }
    }

    private void Quietly(Action change)
    {
        ignoreCallback = true;
        change();
        ignoreCallback = false;
    }
}
