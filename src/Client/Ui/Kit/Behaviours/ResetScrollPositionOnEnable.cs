using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows a list from its beginning, or its end, each time it is opened.</summary>
public sealed class ResetScrollPositionOnEnable : Component
{
    public bool first = true;

    /// <summary>Empty pages behind the last one.</summary>
    public int spacers;

    protected override void OnEnable() => StartRoutine(Reset());

    private IEnumerator Reset()
    {
        SetPosition();
        yield return null;
        yield return null;
        yield return null;   // by now the list has its rows and their sizes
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
