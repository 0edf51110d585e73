/*
 * Announces a player's defeat in a modal whose title and reason are worded differently for the
 * local player. Show stores the player and the callback and then presents the controller, and Open
 * writes the texts from that player, so he must be set before it opens. The close button takes the
 * same way as navigating back, which ends by raising the event.
 */
namespace EmberAndOath.Client;

/// <summary>Tells that a player has lost while the match goes on, and why.</summary>
public sealed class PlayerLostViewController() : UIModalViewController<PlayerLostView>(PlayerLostView.Build)
{
    /// <summary>Raised as soon as the player closes it.</summary>
    public Signal playerLostClosedEvent = new();

    public required GameViewController GameViewController { get; init; }

    public Player Player { get; set; } = null!;

    public void Show(Player player, UIViewController parent, Action? closed)
    {
        // Drops the listeners of an earlier Show, or they would be called again when this message
        // closes.
        playerLostClosedEvent.Clear();
        if (closed is not null)
            playerLostClosedEvent += closed;
        Player = player;
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        SoundController.Instance.PlayClip(SFX.PLAYER_ELIMINATED);
        string color = ColorTypeExtensions.GetHexColor(Player.ColorType.GetVibrantColor());
        string name = $"<color={color}>{Localization.WrapInLtr(Player.PlainName)}</color>";
        bool isLocal = Player.game.IsPlayerLocal(Player);
        view.titleLabel.Text = Localization.Say(isLocal ? LocKey.PLAYER_LOST_YOU : LocKey.PLAYER_LOST, name);
        // The name of the command center is passed along whatever the reason is, and is empty if
        // the player has none.
        string center = Player.CommandCenter is { } nation ? GameViewController.mapViewController.GetNationName(nation.NationId) : "";
        view.descriptionLabel.Text = Localization.Say(isLocal ? GetOwnReason() : GetReason(), name, center);
    }

    public override void HandleNavigationBack()
    {
        base.HandleNavigationBack();
        // This class raises the event only here, after the base has handled the navigation, so
        // closing the modal in another way doesn't reach the callback.
        playerLostClosedEvent.Invoke();
    }

    protected override void Connect() => view.closeButton.onClick += HandleNavigationBack;

    /// <summary>
    /// The Surrendered flag goes before LostReason, so it decides the text even if another reason
    /// is stored. A reason that isn't listed falls to the text about armies.
    /// </summary>
    private LocKey GetOwnReason() => Player.Surrendered ? LocKey.PLAYER_LOST_SURRENDERED_YOU : Player.LostReason switch
    {
        LostReason.LOST_REASON_DISCONNECT => LocKey.PLAYER_LOST_DISCONNECT_YOU,
        LostReason.LOST_REASON_COMMAND_CENTER => LocKey.PLAYER_LOST_CENTER_YOU,
        _ => LocKey.PLAYER_LOST_ARMIES_YOU,
    };

    private LocKey GetReason() => Player.LostReason switch
    {
        LostReason.LOST_REASON_DISCONNECT => LocKey.PLAYER_LOST_DISCONNECT,
        LostReason.LOST_REASON_SURRENDERED => LocKey.PLAYER_LOST_SURRENDERED,
        LostReason.LOST_REASON_COMMAND_CENTER => LocKey.PLAYER_LOST_CENTER,
        _ => LocKey.PLAYER_LOST_ARMIES,
    };
}
