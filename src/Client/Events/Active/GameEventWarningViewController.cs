namespace EmberAndOath.Client;

/// <summary>Asks for fair play before the first tournament. However it is closed, the player goes on.</summary>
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
        callback = null;   // closed twice, it still joins once
        base.Close(next + OnFinish);
    }

    protected override void Connect() => view.okButton.onClick += Close;
}
