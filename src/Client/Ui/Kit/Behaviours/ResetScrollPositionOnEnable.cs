using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Scrolls its list to the beginning, or to the end, each time it is enabled.</summary>
public sealed class ResetScrollPositionOnEnable : Component
{
    public bool first = true;

    /// <summary>The number of empty pages after the last one, which are skipped at the end of a list with pages.</summary>
    public int spacers;

    protected override void OnEnable() => StartRoutine(Reset());

    private IEnumerator Reset()
    {
        SetPosition();
        yield return null;
        yield return null;
        yield return null;   // after three frames the rows exist and have their sizes
        SetPosition();
        if (SceneObject.Get<PageSnap>() is { } pages)
            pages.GoTo(first ? 0 : pages.PageCount - spacers - 1, isImmediate: true);
    }

    private void SetPosition()
    {
        ScrollView view = SceneObject.Get<ScrollView>()!;
        view.VerticalPosition = first ? 1 : 0;
        view.HorizontalPosition = first ? 0 : 1;
    }
}
