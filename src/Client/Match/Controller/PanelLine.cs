using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// A queue of panels that open by themselves, so that none covers another. Each waits until the player has closed whatever is open,
/// which includes menus and the wheel of troops, which he has opened himself.
/// </summary>
internal sealed class PanelLine(GameViewController match) : Component
{
    private readonly List<MatchPanel> line = [];
    private Routine? showing;

    private bool IsMapFree => !match.IsPresentingModal() && !AlertViewController.Instance.IsOpen()
        && UIFocusController.Instance?.GetLastNavigatable() is not TroopAmountSelectorController;

    /// <returns>The panel, so that a routine can wait for it.</returns>
    public IWait Add(MatchPanel panel)
    {
        line.Add(panel);
        if (showing is null or { IsFinished: true })
            showing = StartRoutine(ShowAll());
        return panel;
    }

    /// <summary>Closes everything else and opens this modal, unless it is open already. For the draft and the end of a match.</summary>
    public void PutInFront(UIModalViewController modal, Action open)
    {
        if (modal.IsOpen())
            return;

        match.Close(() =>
        {
            if (!IsActiveAndEnabled)
                return;
            if (match.IsPresentingModal())
                PutInFront(modal, open);   // the player has opened something meanwhile
            else if (!modal.IsOpen())
                open();
        });
    }

    private IEnumerator ShowAll()
    {
        while (line is [var next, ..])
        {
            yield return StartRoutine(Show(next));   // a routine of its own, so that an exception in it doesn't stop this one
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
