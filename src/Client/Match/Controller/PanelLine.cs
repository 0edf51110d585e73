using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// The panels of a match stand before its map one after the other. Each waits until the player has finished with what is there,
/// whoever opened that.
/// </summary>
internal sealed class PanelLine(GameViewController match) : Component
{
    private readonly List<MatchPanel> line = [];
    private Routine? showing;

    private bool IsMapFree => !match.IsPresentingModal() && !AlertViewController.Instance.IsOpen();

    /// <returns>The panel, for a routine that goes on after it.</returns>
    public IWait Add(MatchPanel panel)
    {
        line.Add(panel);
        if (showing is null or { IsFinished: true })
            showing = StartRoutine(ShowAll());
        return panel;
    }

    /// <summary>For what can't wait, like the end of the match: whatever else the player has open closes. A second call changes nothing.</summary>
    public void PutInFront(UIModalViewController modal, Action open)
    {
        if (modal.IsOpen())
            return;

        match.Close(() =>
        {
            if (!match.IsActiveAndEnabled)
                return;
            if (match.IsPresentingModal())
                PutInFront(modal, open);   // the player has opened something meanwhile
            else if (!modal.IsOpen())
                open();
        });
    }

    /// <summary>Ends all that is said about a state of the match that is gone.</summary>
    public void Clear()
    {
        MatchPanel[] panels = [.. line];
        StopAllRoutines();
        line.Clear();
        foreach (MatchPanel panel in panels.Where(panel => panel.IsOpen()))
            panel.Close();
    }

    private IEnumerator ShowAll()
    {
        while (line is [var next, ..])
        {
            yield return StartRoutine(Show(next));   // a routine of its own: if it fails, the others still come
            line.Remove(next);
            next.IsDone = true;
        }
    }

    private IEnumerator Show(MatchPanel panel)
    {
        yield return Wait.Until(() => IsMapFree || !panel.IsDue());
        if (!panel.IsDue())
            yield break;

        panel.Open();
        yield return Wait.While(() => panel.IsOpen() && panel.IsDue());
        if (panel.IsOpen())
            panel.Close();
        yield return Wait.While(panel.IsOpen);
    }
}
