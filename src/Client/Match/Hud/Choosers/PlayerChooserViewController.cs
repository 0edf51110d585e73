namespace EmberAndOath.Client;

/// <summary>Asks which player a card is used on.</summary>
public sealed class PlayerChooserViewController : ChooserViewController
{
    /// <summary>Raised with the chosen player, once the panel has closed.</summary>
    public Signal<Player> OnPlayerSelected = new();

    private ObjectPool<PlayerChooserItem, Player> playerItemPool = null!;

    protected override float Width => ModalPanel.ALERT;

    public void PlayerSelected(Player player) => Dismiss(() => OnPlayerSelected.Invoke(player));

    protected override void Connect() => view.playerContainer.Pool(out playerItemPool, () => new PlayerChooserItem(PlayerSelected));

    protected override void ShowPlayers() => playerItemPool.Set(Players);
}
