namespace EmberAndOath.Client;

/// <summary>A row for a setting that is on or off. A click anywhere on the row changes it.</summary>
public sealed class SwitchRow : SettingRow
{
    public readonly ToggleSwitch toggle;

    public SwitchRow(LocKey text) : this(text, new ToggleSwitch { Touchable = false }) { }

    private SwitchRow(LocKey text, ToggleSwitch toggle) : base(text, toggle)
    {
        this.toggle = toggle;
        Touchable = true;
        onClick += toggle.Submit;
    }
}
