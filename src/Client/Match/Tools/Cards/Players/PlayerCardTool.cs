namespace EmberAndOath.Client;

/// <summary>A card for which a player is all there is to choose.</summary>
public abstract class PlayerCardTool : ChooserTool
{
    protected override PlayerChooserViewController Chooser => gameViewController.playerChooserViewController;

    public void SelectPlayer(Player player)
    {
        if (Accept(WhyNot(player)))
            Plan(() => Create(player.UserId), action => action.targetPlayerId = player.UserId);
    }

    protected abstract LocKey? WhyNot(Player player);

    protected abstract PlayerCardAction Create(long target);

    protected override void OnEnable()
    {
        Chooser.OnPlayerSelected.SetListener(SelectPlayer);
        base.OnEnable();
    }
}
