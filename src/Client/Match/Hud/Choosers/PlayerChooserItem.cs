/*
 * Joins a player's row with a button of the same size and reports the player on a click. The
 * handler is wired once but reads Player when clicked, so a reused item reports whoever Initialize
 * set last.
 */
namespace EmberAndOath.Client;

/// <summary>A player's row that can be tapped anywhere.</summary>
public sealed class PlayerChooserItem : Widget, IPoolObject<Player>
{
    public readonly ListRow button = new() { Place = Place.Fill() };

    private readonly PlayerRow row = new() { Place = Place.Fill(), Touchable = false, NameWidth = 1000 };

    public PlayerChooserItem(Action<Player> selected)
    {
        Height = PlayerRow.HEIGHT;
        Children = [row, button, new SymbolImage { Symbol = "Target", Size = 96, Place = Place.At(Spot.RIGHT, Panel.MARGIN) }];
        button.onClick += () => selected(Player);
    }

    public Player Player { get; private set; } = null!;

    public void Initialize(Player player)
    {
        Player = player;
        row.Show(player);
    }
}
