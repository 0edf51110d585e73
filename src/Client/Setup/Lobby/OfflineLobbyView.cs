namespace EmberAndOath.Client;

/// <summary>Who will play, and by which rules.</summary>
public sealed class OfflineLobbyView : View
{
    public LobbyInfoView info = null!;
    public ObjectPool<MatchTeamItem, int> teamPool = null!;
    public ObjectPool<OfflineMatchSlotItem, OfflineMatchSlotItemData> seatPool = null!;
    public SymbolImage versusImage = null!;
    public EmberButton startButton = null!;

    public Signal OnStartMatch = new();
    public Signal<int> OnSetOpen = new(), OnSetCpu = new();

    private GameSettings settings = null!;

    public void Show(GameSettings settings)
    {
        this.settings = settings;
        info.Initialize(settings);
        OfflineMatchSlotItemData[] seats = [.. settings.slotInfos.Select((slot, index) => new OfflineMatchSlotItemData(index, slot)).OrderBy(seat => seat.slotInfo.teamId)];
        int[] teams = settings.teamGame ? [.. seats.Select(seat => seat.slotInfo.teamId).Distinct()] : [];
        seatPool.Set(seats);
        teamPool.Set(teams, sortItems: false);
        OfflineLobbyLayout.Arrange(this, seats, teams);
        UpdateStartButton();
        Show();
    }

    public void UpdateItem(int slotIndex, SlotInfo slot)
    {
        seatPool.GetActiveItems().Find(item => item.SlotData.slotIndex == slotIndex)?.Initialize(new OfflineMatchSlotItemData(slotIndex, slot));
        UpdateStartButton();
    }

    public void BindController(Action startMatch, Action<int> setOpen, Action<int> setCpu)
    {
        OnStartMatch.SetListener(startMatch);
        OnSetOpen.SetListener(setOpen);
        OnSetCpu.SetListener(setCpu);
    }

    public void ButtonClick_Start() => OnStartMatch.Invoke();

    protected override void Awake() => startButton.onClick += ButtonClick_Start;

    private void UpdateStartButton() => startButton.Active = OfflineLobbyViewController.CanStart(settings);
}
