/*
 * Gives both lobbies their common widgets and signals. Seats pass clicks through Forward to the
 * view's signals, which a derived view binds to its controller. Awake needs startButton to be set.
 */
namespace EmberAndOath.Client;

/// <summary>The common part of both lobbies.</summary>
public abstract class LobbyView : View
{
    public LobbyInfoView info = null!;
    public EmberButton startButton = null!;

    public Signal OnStartMatch = new();
    public Signal<int> OnSetOpen = new(), OnSetCpu = new();

    public void ButtonClick_Start() => OnStartMatch.Invoke();

    internal void Forward(MatchSlotItem seat)
    {
        seat.OnSetOpen += OnSetOpen.Invoke;
        seat.OnSetCpu += OnSetCpu.Invoke;
    }

    protected override void Awake() => startButton.onClick += ButtonClick_Start;
}
