/*
 * Fills in the clan's form, both to found a clan as a guest and to change one as its leader.
 * Guests start with ArriveAsGuest and CreateClan, while changes run through Edit, which opens the
 * form, submits it and expects it to be gone. Results are checked against the server, by counting
 * createClan calls, by fetching the clan anew in Saved or by reading the account.
 */
using static EmberAndOath.Rules.LocKey;

namespace EmberAndOath.Client.Tests;

public sealed class ClanFormTests : ClanTest
{
    /// <summary>
    /// Blanks and signs do not help to reach the minimum of 4: four blanks are refused, and so is
    /// the last case, which has eight characters but only three letters.
    /// </summary>
    [Theory]
    [InlineData("abc")]
    [InlineData("    ")]
    [InlineData("<a>{b}\\c")]
    public void A_name_that_is_too_short_is_not_sent(string typed)
    {
        ArriveAsGuest();
        ClanScreen.CreateClan();
        ClanForm form = Stage.See<ClanForm>();
        Stage.Type(form.nameInputField, typed);
        Stage.Press(form.submitButton);

        Stage.Read(Localization.Say(ERROR_TEXT_LENGTH, 4, 25));
        Assert.Equal(0, Server.CountOf(API + "createClan"));
    }

    [Fact]
    public void Who_lacks_the_coins_is_offered_some_and_then_founds_the_clan_without_asking_again()
    {
        // The account is changed before arrival, so the player logs in without coins but with
        // diamonds to buy them.
        Server.Change(Accounts.RECRUIT, new { economyInfo = new { softCurrency = 0, hardCurrency = 500 } });
        ArriveAsGuest();
        ClanScreen.CreateClan();
        Stage.Type(Stage.See<ClanForm>().nameInputField, "Paupers");
        Stage.Press<ClanForm>(form => form.submitButton);

        var coins = WaitFor<PurchaseSoftCurrencyViewController>();
        Assert.Equal(0, Server.CountOf(API + "createClan"));

        coins.view.tiles[1].ButtonClick_Buy();
        WaitFor<PurchaseConfirmationViewController>().view.acceptButton.Submit();
        // The form is not submitted a second time. The purchase alone has to carry the founding
        // through.
        WaitUntil(() => OwnClan.Info.clan.name == "Paupers");
        Stage.See<ClanInfoView>();
    }

    [Fact]
    public void Values_that_the_form_does_not_offer_stay_until_their_control_is_used()
    {
        ArriveAsMember();
        Clan clan = OwnClan.Info.clan;
        // These values are set only in the client's copy of the clan. Saved reads the server's, so
        // the form has to send them along although only the description is typed.
        clan.joinType = ClanJoinType.CLOSED;
        clan.requiredPoints = 300;
        clan.language = ClanLanguage.NONE;
        int diamonds = Me.economyInfo.hardCurrency.Value;

        Edit(form => Stage.Type(form.descriptionInputField, "New words"));
        Assert.True(Saved() is { description: "New words", joinType: ClanJoinType.CLOSED, requiredPoints: 300, language: ClanLanguage.NONE });

        Edit(form =>
        {
            Stage.Choose(form.joinTypeDropdown, Localization.Say(JOIN_REQUEST));
            Stage.Choose(form.languageDropdown, "Español");
            // One press on the arrow goes down a step, from 300 to 250.
            Stage.Press(form.requiredTrophies.prevArrow);
        });
        Assert.True(Saved() is { joinType: ClanJoinType.INVITE_ONLY, requiredPoints: 250, language: ClanLanguage.ES });
        // The name was not touched in either edit, so no diamonds may be gone.
        Assert.Equal(diamonds, Me.economyInfo.hardCurrency.Value);
    }

    [Fact]
    public void A_new_name_is_asked_about_and_paid_once()
    {
        ArriveAsMember();
        // Worked out before the edit. A second charge would leave the balance one more
        // clanNameChangeCost below this, on the client or on the server.
        int left = Me.economyInfo.hardCurrency.Value - GameData.clanNameChangeCost;

        // Pressing the cost label only explains the price. The OK given as then answers the
        // question that follows the submit.
        Edit(then: OK, change: form =>
        {
            Stage.Press(form.nameChangeCostLabel);
            Stage.Read(Localization.Say(UPDATE_CLAN_NAME_COST, GameData.clanNameChangeCost));
            Stage.Type(form.nameInputField, "ember guard");
        });

        Stage.Read("ember guard", within: Stage.See<ClanInfoView>());
        Assert.Equal((left, left), (Me.economyInfo.hardCurrency.Value, Server.Read(Accounts.VETERAN).economyInfo.hardCurrency.Value));
    }

    private void Edit(Action<ClanForm> change, LocKey? then = null)
    {
        Stage.Press<ClanInfoView>(view => view.settingsButton);
        Stage.Press(UPDATE_CLAN);
        change(Stage.See<ClanForm>());
        Stage.Press<ClanForm>(form => form.submitButton);
        // Without an answer no question is expected, and the form has to close by itself.
        if (then is { } answer)
            Stage.Press(answer);
        Stage.SeeNo<ClanForm>();
    }

    /// <summary>
    /// Goes to the server instead of OwnClan, so it shows what was stored and not what the client
    /// assumes. A failed fetch brings no clan and ends in an exception.
    /// </summary>
    private Clan Saved() => Ask<ClanServiceResult, ClanInfo?>(done => ClanService.GetClan(OwnClan.Info.clan.id, done)).Item2!.clan;
}
