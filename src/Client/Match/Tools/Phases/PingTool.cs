/*
 * Sends a ping of a chosen kind about one territory. SetAction stores the kind and the player id
 * and fills the plate; OnTap then checks the territory by the rule for that kind and passes the
 * ping on, both to the match module and to the local chat. The same check lights the territories,
 * so what is lit and what is accepted agree.
 */
namespace EmberAndOath.Client;

/// <summary>Points out one territory to the teammates. The first tap disables it, even if it hits no valid territory.</summary>
public sealed class PingTool : LocalPlayerTool
{
    public required PingPlate plate;

    private PingAlertType selectedAction;
    private long playerId;

    public static string SymbolOf(PingAlertType alert) => alert switch
    {
        PingAlertType.ATTACK => "Attack",
        PingAlertType.DEFEND => "Defend",
        PingAlertType.TRANSFER => "Transfer",
        _ => "Help",
    };

    public void SetAction(PingAlertType action, long player)
    {
        selectedAction = action;
        playerId = player;
        plate.symbol.Symbol = SymbolOf(action);
        plate.pingActionLabel.Text = Localization.Say(action.GetNameKey());
        // The lit territories depend on the kind, so a change while the tool is active must light
        // them anew.
        UpdateHighlight();
    }

    public bool IsSelectedNationValid(Nation? nation, Player localPlayer, out ToolSelectionError selectionError)
    {
        // The null test comes before the whole switch, so its cases can read the owner, and a
        // missing territory is invalid for every kind. A transfer ping needs a teammate's
        // territory; the player's own is refused.
        bool isValid = nation is not null && selectedAction switch
        {
            PingAlertType.ATTACK => !Player.SameTeam(nation.Owner, localPlayer),
            PingAlertType.DEFEND => Player.SameTeam(nation.Owner, localPlayer),
            PingAlertType.TRANSFER => Player.SameTeam(nation.Owner, localPlayer) && nation.Owner != localPlayer,
            _ => true,
        };
        selectionError = isValid ? ToolSelectionError.NONE : ToolSelectionError.INVALID;
        return isValid;
    }

    public override void OnTap(Nation? nation)
    {
        // Runs before the check, so a tap that is refused ends the ping as well.
        gameViewController.UpdateUserInterface();
        if (IsSelectedNationValid(nation, LocalPlayer, out _))
        {
            PlayerMatchModule.PingAlert(Data.Instance.matchId, playerId, nation!.NationId, selectedAction);
            gameViewController.inGameChatViewController.ShowPingAlert(playerId, selectedAction, nation.NationId);
        }
        else if (nation is not null)
        {
            // Only a wrong territory gives the error sound; a tap that hits none stays silent.
            SoundController.Instance.PlayClip(SFX.ERROR);
        }
    }

    public override bool AllowEndTurn() => false;

    public override bool StepBack()
    {
        // Always reports the step as handled, because there is no partial selection to undo, only
        // the ping itself.
        ButtonClick_Cancel();
        return true;
    }

    public void ButtonClick_Cancel() => gameViewController.UpdateUserInterface();

    protected override void OnEnable()
    {
        plate.cancelButton.onClick.SetListener(ButtonClick_Cancel);
        plate.Show();
        UpdateHighlight();
    }

    protected override void PutAway() => plate.Hide(null);

    private void UpdateHighlight() => LightSelectable(nation => IsSelectedNationValid(nation, LocalPlayer, out _));
}
