namespace EmberAndOath.Client;

/// <summary>A row with the name of a setting and the control that changes it.</summary>
public class SettingRow : ListRow
{
    public new const float GAP = 10;

    /// <summary>The height of the rows on a page with only a few.</summary>
    public const float TALL = 190;

    public SettingRow(LocKey text, params Widget[] controls)
    {
        Height = 116;
        Touchable = false;
        var name = new Caption { Text = Localization.Say(text), Format = TextStyle.Body(52), LocalizesAlignment = true, Width = 0, Grow = 1 };
        Cells = [name, .. controls];
    }
}
