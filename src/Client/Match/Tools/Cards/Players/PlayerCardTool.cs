/*
 * Lists players in the chooser when enabled, checks the answer with WhyNot, then plans the action
 * from Create or retargets the edited one.
 */
namespace EmberAndOath.Client;

/// <summary>A card whose only target is a player.</summary>
public abstract class PlayerCardTool : ChooserTool
{
    protected override PlayerChooserViewController Chooser => gameViewController.playerChooserViewController;

    public void SelectPlayer(Player selectedPlayer)
    {
        if (Accept(WhyNot(selectedPlayer)))
            Plan(() => Create(selectedPlayer.UserId), action => action.targetPlayerId = selectedPlayer.UserId);
    }

    /// <summary>
    /// Null accepts the player; a reason is shown before the chooser opens again.
    /// </summary>
    protected abstract LocKey? WhyNot(Player player);

    protected abstract PlayerCardAction Create(long target);

    protected override void OnEnable()
    {
        // Set first, because the base call opens the chooser.
        Chooser.OnPlayerSelected.SetListener(SelectPlayer);
        base.OnEnable();
    }
}
