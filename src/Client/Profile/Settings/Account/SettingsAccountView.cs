/*
 * Holds the account tab's widgets, which SettingsAccountLayout assigns, and fills them from the
 * user's data. Show can be called again after a change, as it sets each text and visibility anew.
 */
namespace EmberAndOath.Client;

public sealed class SettingsAccountView : View
{
    public Caption accountIdLabel = null!, subscriptionTypeLabel = null!, subscriptionStateLabel = null!;
    public EmberButton copyButton = null!, manageButton = null!, linkButton = null!, signOutButton = null!, deleteButton = null!;
    public TextField discordCodeField = null!;
    public Row discordLinkedGroup = null!;
    public EmberButton unlinkDiscordButton = null!;

    public void Show(UserInfo user, string shortId)
    {
        EconomyInfo economy = user.economyInfo;
        accountIdLabel.Text = Localization.Say(LocKey.ACCOUNT_ID, Localization.WrapInLtr(shortId));
        subscriptionTypeLabel.Text = SubscriptionTerms.GetTypeText(economy);
        // The state's text is made only when it is visible, so the subscription's details aren't
        // read without an active one.
        manageButton.Active = subscriptionStateLabel.Active = SubscriptionTerms.CanBeManaged(economy);
        if (subscriptionStateLabel.Active)
            subscriptionStateLabel.Text = SubscriptionTerms.GetStateText(economy.vipSubscriptionInfo);

        // An empty or missing id shows the field for a code, any other the linked group.
        discordLinkedGroup.Active = !string.IsNullOrEmpty(user.discordUserId);
        discordCodeField.Active = !discordLinkedGroup.Active;
    }
}
