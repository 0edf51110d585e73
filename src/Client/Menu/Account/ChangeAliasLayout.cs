/*
 * Builds the dialog for a new name and assigns the view's inputField, costLabel and changeButton
 * while it creates the content, so these fields are null until Build has run. The cost label gets
 * no text and the button no picture here, because both depend on the price and are set by
 * ChangeAliasView.ShowCost.
 */
namespace EmberAndOath.Client;

public static class ChangeAliasLayout
{
    public static Modal Build(ChangeAliasView view) => new(view)
    {
        Title = Localization.Say(LocKey.CHANGE_ALIAS_TITLE),
        PanelWidth = ModalPanel.ALERT,
        Content =
        [
            view.inputField = new TextField
            {
                Symbol = "Edit", MaxLength = Constants.ALIAS_LENGTH_MAX, Filter = StringUtils.ValidateInput, Width = 1300, Height = 160,
            },
            new Caption
            {
                Text = Localization.Say(LocKey.CHANGE_ALIAS_LENGTH, Constants.ALIAS_LENGTH_MIN, Constants.ALIAS_LENGTH_MAX),
                Format = TextStyle.BODY.In(Palette.TEXT_FAINT).Centred,
            },
            view.costLabel = new Caption { Format = TextStyle.PANEL_TITLE.Centred },
            view.changeButton = new EmberButton { Text = Localization.Say(LocKey.CHANGE_ALIAS), Width = 900, Height = 168 },
        ],
    };
}
