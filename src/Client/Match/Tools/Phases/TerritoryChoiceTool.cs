/*
 * Holds the steps shared by tools that ask for one territory. A tap that CanChoose accepts becomes
 * SelectedNation, whose setter updates the marking and the plate; the confirm button then passes
 * it to Plan. Subclasses supply the rule and the action. After confirming, actionDone blocks
 * further taps until OnEnable resets it.
 */
namespace EmberAndOath.Client;

/// <summary>Lets the player pick one territory and confirm it. Until then he can pick another one instead.</summary>
public abstract class TerritoryChoiceTool : LocalPlayerTool
{
    public required ChoicePlate toolPlate;

    private Nation? selectedNation;

    public Nation? SelectedNation
    {
        get => selectedNation;
        set
        {
            // Tapping the selected territory again changes nothing, and the old one is always
            // deselected before the new one is selected.
            if (selectedNation == value)
                return;

            if (selectedNation is not null)
                Deselect(selectedNation);
            selectedNation = value;
            ShowChoice();
            if (value is not null)
                Select(value);
        }
    }

    /// <summary>Whether the player can cancel the tool and keep an earlier choice.</summary>
    protected virtual bool CanGiveUp => false;

    /// <summary>Whether the choice was confirmed. Then taps are ignored until the tool is activated again.</summary>
    protected bool actionDone { get; private set; }

    public override bool AllowEndTurn() => false;

    public override void OnTap(Nation? nation)
    {
        if (nation is null || actionDone)
            return;

        if (CanChoose(nation))
        {
            SelectedNation = nation;
            SoundController.Instance.PlayClip(SFX.SELECT_NATION_TAP);
        }
        else
        {
            SoundController.Instance.PlayClip(SFX.ERROR);
        }

        UpdateHighlight();
    }

    public override bool StepBack()
    {
        // False tells the caller that there was no selection to take back.
        if (selectedNation is null)
            return false;

        SelectedNation = null;
        UpdateHighlight();
        return true;
    }

    public void ButtonClick_Confirm()
    {
        // The listener stays on the button after the tool is put away, so a late click must not
        // plan anything.
        if (!enabled)
            return;

        if (selectedNation is not { } chosen)
        {
            SoundController.Instance.PlayClip(SFX.ERROR);
            return;
        }

        actionDone = true;
        // Clears the selection before planning, so the territory is passed on from the local copy.
        SelectedNation = null;
        Plan(chosen);
    }

    protected abstract bool CanChoose(Nation nation);

    protected abstract void Plan(Nation nation);

    protected override void OnEnable()
    {
        actionDone = false;
        SelectedNation = null;
        // Needed although the setter also calls it: the setter returns early if nothing was
        // selected, and the plate would keep its old text.
        ShowChoice();
        toolPlate.confirmButton.onClick.SetListener(ButtonClick_Confirm);
        // Cancelling makes sense only where an earlier choice remains.
        toolPlate.cancelButton.Active = CanGiveUp;
        toolPlate.cancelButton.onClick.SetListener(gameViewController.CancelCardUsage);
        toolPlate.Show();
        UpdateHighlight();
    }

    protected override void PutAway()
    {
        SelectedNation = null;
        toolPlate.Hide(null);
    }

    private void ShowChoice()
    {
        toolPlate.detailLabel.Text = selectedNation is null ? Localization.Say(LocKey.SELECT_NATION) : NameOf(selectedNation);
        toolPlate.confirmButton.IsGreyed = selectedNation is null;
    }

    private void UpdateHighlight()
    {
        // Lights the candidates only while nothing is selected; with a selection, the lighting is
        // left as it is.
        if (selectedNation is null)
            LightSelectable(CanChoose);
    }
}
