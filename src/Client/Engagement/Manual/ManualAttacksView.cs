/*
 * Shows the example battle and checks what the player enters. A press of the button or a submitted
 * field leads to ButtonClick_Simulate, which raises OnSimulate with two valid numbers, and the
 * result comes back through UpdateSimulationResult.
 */
namespace EmberAndOath.Client;

public sealed class ManualAttacksView : View
{
    public TextField attackersInputField = null!, defendersInputField = null!;
    public Label attackersLost = null!, defendersLost = null!;
    public Ribbon conqueredLabelGo = null!;
    public EmberButton simulateButton = null!;

    /// <summary>Animates the explosion and the losses.</summary>
    public AnimController fightAnimController = null!;

    public Signal<int, int> OnSimulate = new();

    public override void Show()
    {
        // Each visit starts with this example and without an old result.
        attackersInputField.Text = "5";
        defendersInputField.Text = "2";
        attackersLost.Text = "";
        defendersLost.Text = "";
        conqueredLabelGo.Active = false;
        base.Show();
    }

    public void ButtonClick_Simulate()
    {
        // An attack needs at least one troop.
        attackersInputField.IsWrong = !int.TryParse(attackersInputField.Text, out int attackers) || attackers < 1;
        // Zero defenders are allowed, but an empty field fails to parse. Both fields are checked
        // before the decision, so both can be marked at once.
        defendersInputField.IsWrong = !int.TryParse(defendersInputField.Text, out int defenders);
        if (!attackersInputField.IsWrong && !defendersInputField.IsWrong)
            OnSimulate.Invoke(attackers, defenders);
    }

    public void UpdateSimulationResult(AttackOutcome outcome)
    {
        // Losses are counted as positive numbers and negated here to show them as a change.
        attackersLost.Text = Formats.Change(-outcome.attackingLosses);
        defendersLost.Text = Formats.Change(-outcome.defensiveLosses);
        conqueredLabelGo.Active = outcome.conquest;
        fightAnimController.Play(AnimConstants.PulseKey);
    }

    protected override void Awake()
    {
        simulateButton.onClick += ButtonClick_Simulate;
        foreach (TextField field in (TextField[])[attackersInputField, defendersInputField])
        {
            field.onSubmit += _ => ButtonClick_Simulate();
            // Typing removes the mark, and the next attempt checks the field again.
            field.onValueChanged += _ => field.IsWrong = false;
        }
    }
}
