namespace EmberAndOath.Client.Tests;

public sealed class AccountTabTests : MenuTest
{
    private const string REMOVE = "/api/auth/removeAccount";

    [Theory]
    [InlineData(Accounts.VETERAN, LocKey.OK)]
    [InlineData(Accounts.RECRUIT, LocKey.NO)]
    [InlineData(Accounts.RECRUIT, LocKey.YES, LocKey.NO)]
    public void An_account_stays_while_it_is_in_a_clan_or_its_owner_hesitates(string account, params LocKey[] answers)
    {
        Open(account);
        Stage.Press(LocKey.ACCOUNT_DELETE);
        Array.ForEach(answers, answer => Stage.Press(answer));
        WaitUntil(() => Alert is null);

        Assert.True(Server.CountOf(REMOVE) == 0 && ConnectionManager.Instance.IsConnected);
    }

    [Fact]
    public void Two_confirmations_delete_the_account_and_sign_out()
    {
        Open(Accounts.RECRUIT);
        Stage.Press(LocKey.ACCOUNT_DELETE);
        Stage.Press(LocKey.YES);
        Stage.Read(LocKey.DELETE_ACCOUNT_CONFIRM_BIS);
        Stage.Press(LocKey.YES);

        WaitUntil(() => !PersistentData.HasKey(SessionCookie.KEY));
        Assert.Equal(1, Server.CountOf(REMOVE));
    }

    [Fact]
    public void A_provider_is_linked_once_and_can_be_unlinked()
    {
        Open(Accounts.RECRUIT);
        Stage.Press(LocKey.ACCOUNT_LINK);
        LinkAccountButton button = Stage.See<LinkAccountButton>(each => each.platform == SocialPlatform.GOOGLE_PLAY);
        Stage.Press(button);
        WaitUntil(() => button.IsLinked);
        Assert.NotNull(Server.Read(Accounts.RECRUIT).accountInfo.googlePlayId);

        Stage.Press(button);
        Stage.Press(button.unlinkButton);
        WaitUntil(() => !button.IsLinked);
        Assert.True(Server.CountOf("/api/auth/linkWithGooglePlay") == 1 && Server.Read(Accounts.RECRUIT).accountInfo.googlePlayId is null);
    }

    [Fact]
    public void Without_a_provider_there_is_no_link_button()
    {
        PlatformServices.SignIn = new SignInProviders();
        Assert.False(Open(Accounts.RECRUIT).linkButton.Active);
    }

    [Fact]
    public void Discord_is_linked_by_its_code_and_the_id_is_copied_with_its_mark()
    {
        SettingsAccountView view = Open(Accounts.RECRUIT);
        Stage.Type(view.discordCodeField, "482913");
        Stage.Press(Key.ENTER);
        Stage.Press(LocKey.ACCOUNT_UNLINK);
        WaitUntil(() => view.discordCodeField.Active && Me.discordUserId is null);

        Stage.Press(LocKey.COPY);
        Assert.Equal([Me.accountInfo.userId], Constants.userIdHash.DecodeLong(TextControl.Clipboard[1..]));
        Assert.True(TextControl.Clipboard[0] == '#' && !view.accountIdLabel.Text.Contains('#'));
    }

    [Fact]
    public void An_address_is_linked_when_its_letter_is_confirmed_and_forgotten_afterwards()
    {
        const string ADDRESS = "robin@mail.example", LINK = "/api/auth/linkWithXsolla";
        Arrive(Accounts.RECRUIT);
        Menu.Present<LinkXsollaViewController>();
        LinkXsollaViewController modal = Screens.Get<LinkXsollaViewController>();
        Stage.Type(modal.view.formGo.emailInputField, ADDRESS);
        Stage.Type(modal.view.formGo.passwordInputField, "long enough");
        Stage.Press(LocKey.ACCOUNT_LINK);
        WaitUntil(() => Me.accountInfo.xsollaEmail == ADDRESS && !modal.IsOpen());

        modal.HandleMessage(new EmailConfirmedMessage());
        Assert.False(SpinnerViewController.Instance.IsOpen);
        Assert.Equal((1, ""), (Server.CountOf(LINK), modal.view.formGo.passwordInputField.Text));
    }

    private SettingsAccountView Open(string account)
    {
        Arrive(account);
        Menu.Present<SettingsViewController>();
        Stage.Press(LocKey.SETTINGS_TAB_ACCOUNT);
        return Stage.See<SettingsAccountView>();
    }
}
