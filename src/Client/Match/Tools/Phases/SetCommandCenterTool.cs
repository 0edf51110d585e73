/*
 * Plans the headquarters, or moves one that is already planned. The base class handles picking and
 * confirming; this class limits the choice to the player's own territories and decides in Plan
 * whether to edit or add.
 */
namespace EmberAndOath.Client;

/// <summary>Chooses the player's headquarters.</summary>
public sealed class SetCommandCenterTool : TerritoryChoiceTool
{
    private SetCommandCenterAction? previousAction;

    /// <summary>The planned action that is being changed; null once it is no longer in the plan.</summary>
    public SetCommandCenterAction? PreviousAction
    {
        // Checked on each read, so an action that has left the plan is not edited by mistake and
        // Plan adds a new one.
        get => previousAction is not null && gameViewController.GetTurnActionsForLocalPlayer().Contains(previousAction) ? previousAction : null;
        set => previousAction = value;
    }

    protected override bool CanGiveUp => PreviousAction is not null;

    public override void Edit(PlayerAction action)
    {
        // Has to be set before OnEnable runs, which asks CanGiveUp whether to show the cancel
        // button.
        PreviousAction = (SetCommandCenterAction)action;
        base.Edit(action);
    }

    protected override bool CanChoose(Nation nation) => nation.Owner == LocalPlayer;

    protected override void Plan(Nation nation)
    {
        if (PreviousAction is { } planned)
        {
            planned.nationId = nation.NationId;
            gameViewController.Planner.Edit(planned);
        }
        else
        {
            gameViewController.PlayAction(new SetCommandCenterAction(LocalPlayer.UserId, nation.NationId));
        }
    }
}
