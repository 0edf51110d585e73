/*
 * Walks through the account page of the settings as a player would, with the client connected to
 * the server process. Open signs in, presents the settings and returns the page; tests of other
 * screens call Arrive and present those themselves. Many tests make the server lose an answer: the
 * change is then made there, and the client has to find that out. They therefore compare Me, the
 * client's copy, with the server's record, and use CountOf to see how often a request arrived.
 */
namespace EmberAndOath.Client.Tests;

public sealed class AccountTabTests : MenuTest
{
    private const string REMOVE = "/api/auth/removeAccount";

    /// <summary>
    /// The veteran gets a single message to dismiss, the recruit refuses at the first question, and
    /// in the last case only at the second.
    /// </summary>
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

        // No request may have been sent, and the player must still be signed in.
        Assert.True(Server.CountOf(REMOVE) == 0 && ConnectionManager.Instance.IsConnected);
    }

    [Fact]
    public void Two_confirmations_delete_the_account_and_sign_out()
    {
        Open(Accounts.RECRUIT);
        Stage.Press(LocKey.ACCOUNT_DELETE);
        Stage.Press(LocKey.YES);
        // The second question has its own text. Reading it shows that the first yes has not
        // deleted anything by itself.
        Stage.Read(LocKey.DELETE_ACCOUNT_CONFIRM_BIS);
        Stage.Press(LocKey.YES);

        WaitUntil(() => !PersistentData.HasKey(SessionCookie.KEY));
        Assert.Equal(1, Server.CountOf(REMOVE));
    }

    [Fact]
    public void An_account_that_was_deleted_without_an_answer_leads_to_the_sign_in_all_the_same()
    {
        Open(Accounts.RECRUIT);
        bool wasReset = false;
        // Subscribed before the first press, so the reset can't be missed.
        GameResetManager.Instance.gameResetEvent += () => wasReset = true;
        Server.LoseAnswer(REMOVE);
        Stage.Press(LocKey.ACCOUNT_DELETE);
        Stage.Press(LocKey.YES);
        Stage.Press(LocKey.YES);

        WaitUntil(() => wasReset);
        // The request is counted although its answer was lost. A count of 1 also shows that it
        // wasn't sent again.
        Assert.Equal((false, 1), (SessionCookie.Exists, Server.CountOf(REMOVE)));
    }

    [Theory]
    [InlineData(SocialPlatform.GOOGLE_PLAY, "/api/auth/linkWithGooglePlay")]
    [InlineData(SocialPlatform.FACEBOOK, "/api/auth/linkWithFacebook")]
    public void A_provider_is_linked_once_and_can_be_unlinked(SocialPlatform platform, string request)
    {
        Open(Accounts.RECRUIT);
        Stage.Press(LocKey.ACCOUNT_LINK);
        LinkAccountButton button = Stage.See<LinkAccountButton>(each => each.platform == platform);
        Stage.Press(button);
        WaitUntil(() => button.IsLinked);
        Assert.True(LinkWay.IsLinked(Server.Read(Accounts.RECRUIT).accountInfo, platform));

        // Now that it is linked, the same button no longer links. The request count of 1 at the
        // end confirms that.
        Stage.Press(button);
        Stage.Press(button.unlinkButton);
        Stage.Read(Localization.Say(LocKey.UNLINK_LAST_CONFIRM, button.Text));
        Stage.Press(LocKey.NO);
        Assert.True(button.IsLinked);
        // Changed only in the client's copy. With an address there is another way to sign in, so
        // the question is no longer the one about the last link.
        Me.accountInfo.email = "robin@mail.example";
        Stage.Press(button.unlinkButton);
        Stage.Read(Localization.Say(LocKey.UNLINK_CONFIRM, button.Text));
        Stage.Press(LocKey.YES);
        WaitUntil(() => !button.IsLinked);
        Assert.Equal((1, false), (Server.CountOf(request), LinkWay.IsLinked(Server.Read(Accounts.RECRUIT).accountInfo, platform)));
    }

    /// <summary>
    /// With true, the id is already in the client's record before the lost answer is dealt with, as
    /// if the record had been read again in between.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_link_whose_answer_was_lost_is_there_with_its_diamonds(bool isReadBefore)
    {
        Open(Accounts.RECRUIT);
        Stage.Press(LocKey.ACCOUNT_LINK);
        LinkAccountButton button = Stage.See<LinkAccountButton>(each => each.platform == SocialPlatform.FACEBOOK);
        Server.LoseAnswer("/api/auth/linkWithFacebook");
        Stage.Press(button);
        if (isReadBefore)
            Me.accountInfo.facebookId = "read again while the answer was awaited";
        // The link alone isn't enough to wait for, because in the second case it is set by hand
        // above. The reward flag and the closed spinner show that the client has caught up.
        WaitUntil(() => button.IsLinked && Me.accountInfo.linkRewardGiven && !SpinnerViewController.Instance.IsOpen);
        Assert.Null(Alert);
        Assert.Equal(Server.Read(Accounts.RECRUIT).economyInfo.hardCurrency.Value, Me.economyInfo.hardCurrency.Value);
    }

    [Theory]
    [InlineData(StoreType.GOOGLE_PLAY)]
    [InlineData(StoreType.ITUNES)]
    [InlineData(StoreType.XSOLLA)]
    public void A_subscription_is_managed_where_it_was_bought(StoreType store)
    {
        const StoreProductType PLAN = StoreProductType.VIP_SUBSCRIPTION_3;
        List<string> opened = [];
        // Notes the pages instead of opening a real browser.
        PlatformServices.Browser = new SystemBrowser(page => opened.Add(page.OriginalString));
        // Has to come before Open, which signs in and loads the record with the subscription.
        Server.Change(Accounts.RECRUIT, new
        {
            economyInfo = new { vipSubscriptionActive = true, vipSubscriptionInfo = new { store, productType = PLAN } },
        });
        SettingsAccountView view = Open(Accounts.RECRUIT);
        // The store addresses are set only further down, so until then the button just tells the
        // player to go to the store. A web shop subscription has no such message and skips this
        // step.
        if (store != StoreType.XSOLLA)
        {
            Stage.Press(view.manageButton);
            Stage.Read(LocKey.SUBSCRIPTION_MANAGE_IN_STORE);
            Stage.Press(LocKey.OK);
        }

        ServiceSettings.Current = ServiceSettings.Current with
        {
            STORE_URL = "https://store.example", APP_STORE_SUBSCRIPTIONS_URL = "https://apps.example/subscriptions",
        };
        Stage.Press(view.manageButton);
        WaitUntil(() => opened.Count > 0 && !SpinnerViewController.Instance.IsOpen);

        string plan = $"?sku={GameData.storeProductsMap[PLAN].googlePlayStoreId}&package={Constants.APP_ID}";
        // Both lines compare two truths, so they also fail if a store opens the page of another.
        // For XSOLLA both sides have to be false, and Single demands exactly one page in all
        // cases.
        Assert.Equal(store == StoreType.GOOGLE_PLAY, opened.Single().EndsWith(plan));
        Assert.Equal(store == StoreType.ITUNES, opened.Single() == ServiceSettings.Current.APP_STORE_SUBSCRIPTIONS_URL);
    }

    [Fact]
    public void Without_a_provider_there_is_no_link_button()
    {
        // Replaced before the page is opened, because the button's visibility is checked right
        // after that.
        PlatformServices.SignIn = new SignInProviders();
        Assert.False(Open(Accounts.RECRUIT).linkButton.Active);
    }

    [Fact]
    public void An_invited_player_whose_link_was_made_but_not_answered_isnt_told_of_a_failure()
    {
        Arrive(Accounts.RECRUIT);
        Menu.Present<InviteRewardViewController>();
        Server.LoseAnswer("/api/auth/linkWithFacebook");
        Stage.Press(Screens.Get<InviteRewardViewController>().view.linkButton);
        // This screen has no link button state to ask, so the wait goes by the id in the record.
        WaitUntil(() => !string.IsNullOrEmpty(Me.accountInfo.facebookId) && !SpinnerViewController.Instance.IsOpen);
        Assert.Null(Alert);
        Assert.Equal(Server.Read(Accounts.RECRUIT).economyInfo.hardCurrency.Value, Me.economyInfo.hardCurrency.Value);
    }

    [Fact]
    public void A_link_to_discord_whose_answer_is_lost_is_found_out()
    {
        const string LINK = "/api/discord/linkWithDiscord";
        SettingsAccountView view = Open(Accounts.RECRUIT);
        Server.LoseAnswer(LINK);
        // WaitUntil otherwise lets no game time pass while the socket awaits an answer, so the
        // time-out that a lost answer needs would not come.
        LetsAnswersBeLate = true;
        Stage.Type(view.discordCodeField, "482913");
        Stage.Press(Key.ENTER);
        WaitUntil(() => Me.discordUserId is not null && !view.discordCodeField.Active);
        Assert.Equal(1, Server.CountOf(LINK));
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
        // The copied text is a "#" followed by the encoded id, so the mark is cut off before
        // decoding. The label on the page shows the id without it.
        Assert.Equal([Me.accountInfo.userId], Constants.userIdHash.DecodeLong(TextControl.Clipboard[1..]));
        Assert.True(TextControl.Clipboard[0] == '#' && !view.accountIdLabel.Text.Contains('#'));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_address_is_linked_when_its_letter_is_confirmed_and_forgotten_afterwards(bool isAnswerLost)
    {
        const string ADDRESS = "robin@mail.example", LINK = "/api/auth/linkWithXsolla";
        Arrive(Accounts.RECRUIT);
        Menu.Present<LinkXsollaViewController>();
        if (isAnswerLost)
            Server.LoseAnswer(LINK);
        LinkXsollaViewController modal = Screens.Get<LinkXsollaViewController>();
        Stage.Type(modal.view.formGo.emailInputField, ADDRESS);
        Stage.Type(modal.view.formGo.passwordInputField, "long enough");
        Stage.Press(LocKey.ACCOUNT_LINK);
        WaitUntil(() => Me.accountInfo.xsollaEmail == ADDRESS && !modal.IsOpen());

        // The letter's confirmation arrives after the window has closed itself. It must not leave
        // a spinner open, and the password must be gone from the field by then.
        modal.HandleMessage(new EmailConfirmedMessage());
        Assert.False(SpinnerViewController.Instance.IsOpen);
        Assert.Equal((1, ""), (Server.CountOf(LINK), modal.view.formGo.passwordInputField.Text));
    }

    /// <summary>
    /// Signs in first, since the page shows the data of the connected player, and then goes to the
    /// account tab.
    /// </summary>
    private SettingsAccountView Open(string account)
    {
        Arrive(account);
        Menu.Present<SettingsViewController>();
        Stage.Press(LocKey.SETTINGS_TAB_ACCOUNT);
        return Stage.See<SettingsAccountView>();
    }
}
