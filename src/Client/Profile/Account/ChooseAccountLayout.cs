/*
 * Builds the modal with two account panels in a row, the current account first. Each panel is
 * stored in the view while the tree is built, which is how the controller reaches it to fill it
 * and to listen for clicks.
 */
namespace EmberAndOath.Client;

internal static class ChooseAccountLayout
{
    public static Modal Build(ChooseAccountView view) => new(view)
    {
        Title = Localization.Say(LocKey.ACCOUNT_LINK),
        Content =
        [
            new Caption { Text = Localization.Say(LocKey.ACCOUNT_LINK_CHOOSE_ACCOUNT), Format = TextStyle.MESSAGE.Centred },
            new Row
            {
                Spacing = 96, Along = Align.CENTRE, Padding = new Edges(0, 30),
                Children =
                [
                    view.currentAccountItem = new ChooseAccountItem(LocKey.ACCOUNT_LINK_CURRENT_ACCOUNT),
                    view.otherAccountItem = new ChooseAccountItem(LocKey.ACCOUNT_LINK_OTHER_ACCOUNT),
                ],
            },
        ],
    };
}
