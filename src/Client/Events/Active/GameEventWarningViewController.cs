namespace EmberAndOath.Client;

/// <summary>Warns about cheating before the first tournament. The player joins however he closes it.</summary>
public sealed class GameEventWarningViewController() : UIModalViewController<GameEventWarningView>(GameEventWarningView.Build)
{
    public Action? callback;

    public static bool WasSeen => PersistentData.GetBool(Variables.GAME_EVENT_WARNING_SEEN, false);

    public void Show(Action? callback, UIViewController parent)
    {
        this.callback = callback;
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        PersistentData.SetBool(Variables.GAME_EVENT_WARNING_SEEN, true);
        PersistentData.Save();
    }

    public override void Close(Action? OnFinish)
    {
        Action? next = callback;
        callback = null;   // a second call of Close must not join again
        base.Close(next + OnFinish);
    }

    protected override void Connect() => view.okButton.onClick += Close;
}
