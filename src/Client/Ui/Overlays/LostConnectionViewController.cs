using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shown while a lost connection is being restored. The back key cancels that.</summary>
public sealed class LostConnectionViewController() : UIModalViewController<LostConnectionView>(LostConnectionView.Build)
{
    public Signal connectionCanceledEvent = new();

    private Routine? blinking;

    public bool IsWaiting => blinking is not null;

    public override void Open()
    {
        base.Open();
        SpinnerViewController.Instance.Hide();
        blinking ??= StartRoutine(Blink());
        WhileOpen.Listen(ConnectionManager.Instance.connectionReadyEvent, Close);
    }

    public override void Close(Action? OnFinish)
    {
        base.Close(OnFinish);
        StopRoutine(blinking);
        blinking = null;
        if (InformationController.Instance.AwaitsAnswer)
            SpinnerViewController.Instance.Show();   // or clicks would be ignored without a word
    }

    public override void HandleNavigationBack()
    {
        base.HandleNavigationBack();
        connectionCanceledEvent.Invoke();
    }

    protected override void Connect() => view.cancelButton.onClick += HandleNavigationBack;

    // The flames go out one by one; then the last one blinks.
    private IEnumerator Blink()
    {
        foreach (Widget light in view.lights)
            light.Active = true;
        yield return Wait.Seconds(0.25f);
        foreach (Widget light in view.lights)
        {
            yield return Wait.Seconds(0.25f);
            light.Active = false;
        }

        while (true)
        {
            yield return Wait.Seconds(0.5f);
            view.lights[^1].Active = !view.lights[^1].Active;
        }
    }
}
