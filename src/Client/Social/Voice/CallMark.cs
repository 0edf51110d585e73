namespace EmberAndOath.Client;

/// <summary>Tells on a button that opens the chat that a voice call runs, because the microphone is open even while the chat is closed.</summary>
public sealed class CallMark : Widget
{
    private const float RADIUS = 32;

    private readonly Seal sign = new() { Kind = SealKind.CONFIRM, Symbol = "Microphone", Radius = RADIUS, Place = Place.At(Spot.CENTRE), Active = false };

    public CallMark()
    {
        Touchable = false;
        Place = Place.At(Spot.BOTTOM_RIGHT, -10, -12, 2 * RADIUS, 2 * RADIUS);
        Children = [sign];
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (ChatViewController.Instance is not { } chat)
            return;   // in samples of single widgets

        WhileEnabled.Listen(chat.Call.OnChanged, Follow);
        Follow();

        void Follow() => sign.Active = chat.Call.IsActive;
    }
}
