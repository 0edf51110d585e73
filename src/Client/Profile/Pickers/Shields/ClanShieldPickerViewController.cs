/*
 * Lets the player pick one of the numbered clan shields, and raises OnSelectClanShield after the
 * picker has closed.
 */
namespace EmberAndOath.Client;

public sealed class ClanShieldPickerViewController() : PickerViewController<PickerView<ClanShieldPickerItem, ClanShieldOption>>(
    view => PickerLayout.Build(view, LocKey.CHANGE_SHIELD, ClanShieldPickerItem.Tiles, columns: 5))
{
    private const int COLORS = 25;

    public Signal<ClanShieldOption> OnSelectClanShield = new();

    /// <summary>The colour that is marked as the current choice. Set it before the picker opens.</summary>
    public int ColorInUse { get; set; }

    public override void Open()
    {
        base.Open();
        // Gives the colours 1 to 25. ColorInUse is read here, so a later change does not move the
        // mark.
        view.ShowItems(Enumerable.Range(1, COLORS).Select(color => new ClanShieldOption(color, color == ColorInUse)));
    }

    protected override void Connect() =>
        view.items.OnNewItem += item => item.OnSelect += option => Close(() => OnSelectClanShield.Invoke(option));
}
