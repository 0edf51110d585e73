/*
 * Adds the page of decks to the menu under its tab.
 */
namespace EmberAndOath.Client;

public sealed class DeckMenuArea : MenuArea
{
    public override void Join(MenuViewController menu) => menu.AddPage<DeckViewController>(MenuTab.DECK);
}
