/*
 * Holds the controls of the name dialog, checks the length of the name and shows the price.
 * ChangeAliasLayout.Build has to assign the fields before Awake runs, since Awake subscribes to
 * the text field.
 */
namespace EmberAndOath.Client;

public sealed class ChangeAliasView : View
{
    public TextField inputField = null!;
    public Caption costLabel = null!;
    public EmberButton changeButton = null!;

    /// <summary>
    /// Both limits are allowed lengths. The controller checks this again before it sends the name,
    /// since IsWrong merely marks the field.
    /// </summary>
    public bool HasValidLength => inputField.Text.Length is >= Constants.ALIAS_LENGTH_MIN and <= Constants.ALIAS_LENGTH_MAX;

    /// <param name="cost">In diamonds. Null for the first change, which is free.</param>
    public void ShowCost(int? cost)
    {
        costLabel.Text = cost is null ? Localization.Say(LocKey.NAME_CHANGE_FREE) : Localization.Say(LocKey.NAME_CHANGE_COST, cost);
        changeButton.Kind = cost is null ? ButtonKind.EMBER : ButtonKind.VERDIGRIS;
        changeButton.Picture = cost is null ? null : "hardcurrency";
    }

    protected override void Awake() => inputField.onValueChanged += _ => inputField.IsWrong = !HasValidLength;
}
