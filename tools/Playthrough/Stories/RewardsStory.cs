/*
 * Collects rewards through the menu: a chest, a card upgrade, a daily reward, wheel spins, a step
 * of the league road and steps of the battle pass, with a new deck in between. Play first arranges
 * the account on the server, then runs the steps in order, as the card from OpenAChest is needed
 * by BuildADeck. At the end Describe turns the belongings into text, which is compared with the
 * server's copy and, through the notes, with what FindEverythingKept sees after a restart.
 */
using System.Numerics;

namespace EmberAndOath.Playthrough;

internal sealed class RewardsStory : OnlineStory
{
    public override string Title => "A chest, an upgrade, the new card in a deck, a day, two spins, the road, the pass, a fresh start";

    protected override string Account => Accounts.VETERAN;

    /// <summary>
    /// Looked up at each use, so that a waiting condition sees the data as it is by then.
    /// </summary>
    private static UserInfo Me => InformationController.Instance.UserInfo;

    private static HomeView Home => MenuViewController.Current!.Home.view;

    public override void Play(LiveGame game)
    {
        game.PassPopUpsUntil<RewardView>();
        game.TakePicture("Present");
        game.ReachHome();
        long tomorrow = Me.userWheel.nextRefreshDate + ServerClock.DAY;   // or a midnight during the story would bring a new wheel
        Server.Change(Account, new { userWheel = new { nextRefreshDate = tomorrow } });
        // The change is made on the server and reaches the client later; going on at once would
        // use the old date.
        game.StepUntil(() => Me.userWheel.nextRefreshDate == tomorrow);

        CardType newCard = OpenAChest(game);
        UpgradeACard(game);
        BuildADeck(game, newCard);
        TakeADay(game);
        SpinTwice(game);
        WalkTheRoad(game);
        WalkThePass(game);

        // Kept in the notes because the restart ends this launch, and FindEverythingKept compares
        // with it.
        game.Notes["belongings"] = Describe(Me);
        Check(Describe(Me) == Describe(Server.Read(Account)));
        game.ThenRestart(FindEverythingKept);
    }

    // The next chest has a new card, and in this league there are cards that the player lacks.
    protected override void Arrange() => Server.Change(Account, new
    {
        economyInfo = new { newCardCounter = 99, currentBattleChestType = ChestType.BATTLE_SILVER },
        statsInfo = new { league = 11 },
    });

    /// <summary>
    /// The same belongings must give the same text, whether they come from the client or the
    /// server. The rewards and cards are therefore sorted by key. A reward that should be compared
    /// as well has to be added here.
    /// </summary>
    private static string Describe(UserInfo user) => SharedJson.Write(new
    {
        coins = user.economyInfo.softCurrency.Value,
        diamonds = user.economyInfo.hardCurrency.Value,
        doublers = user.economyInfo.tokenBoostAmount.Value,
        user.economyInfo.battleChestTokens,
        user.economyInfo.dailyRewardsClaimed,
        user.economyInfo.nextDailyRewardAvailableDate,
        road = user.economyInfo.rankedRewards.OrderBy(step => step.Key),
        cards = user.newDeckInfo.cards.OrderBy(card => card.Key),
        passes = user.GetAvailableBattlePasses(),
        user.userWheel,
    });

    /// <summary>
    /// Takes a row of numbered pictures with a pause for each: "Spin" with 12 pictures gives Spin00
    /// to Spin11 over about 6.6 seconds.
    /// </summary>
    private static void Film(LiveGame game, string name, int pictures, double pause)
    {
        for (int picture = 0; picture < pictures; picture++)
            game.TakePicture($"{name}{picture:00}", pause);
    }

    /// <summary>
    /// A claimed reward may or may not be a chest. Without an open one the condition holds already.
    /// </summary>
    private static void PassAnyChest(LiveGame game) => game.PassPopUpsUntil(() => !Screens.Get<ChestRewardViewController>().IsOpen());

    private static void Leave<TView>(LiveGame game) where TView : View
    {
        game.Press(Key.ESCAPE);
        game.SeeNo<TView>();
    }

    private CardType OpenAChest(LiveGame game)
    {
        game.Press(Home.battleChestView.battleChestButton);
        OpenChestView chest = game.See<OpenChestView>();
        // Taken before the chest is opened, so the new card is known whatever the screens show
        // later.
        RewardInfo reward = Me.economyInfo.lastChestRewardInfo!;
        game.TakePicture("Chest");
        game.Press(chest.nextRewardButtonGo);
        Film(game, "ChestOpens", 12, 0.17);
        // The number of taps depends on what is in the chest, so it taps until the chest counts as
        // claimed. The tap number keeps the picture names apart.
        for (int tap = 0; !chest.ChestClaimed; tap++)
        {
            game.Press(chest.nextRewardButtonGo);
            Film(game, $"ChestTap{tap}_", 3, 0.35);
        }

        // Noted before the purchase: the diamonds must fall below it before the doubling counts as
        // paid.
        int diamonds = Me.economyInfo.hardCurrency.Value;
        game.Press(chest.offer.diamondsButton);
        game.StepUntil(() => Me.economyInfo.hardCurrency.Value < diamonds);
        Film(game, "Doubled", 3, 0.4);
        game.Press(LocKey.CLOSE);
        game.SeeNo<OpenChestView>();
        Check(reward.newCard != CardType.NONE);
        return reward.newCard;
    }

    private void UpgradeACard(LiveGame game)
    {
        game.Press(LocKey.TAB_DECK);
        game.Press(game.See<CardMenuDeckItem>(item => item.CardType == CardType.AIR_RAID).InfoButton);
        game.Press<CardInfoView>(details => details.UpgradeButton);
        // Waits for exactly level 5, so the account's card has to start at level 4.
        game.StepUntil(() => Me.newDeckInfo.cards[CardType.AIR_RAID].level == 5);
        Film(game, "Upgrade", 6, 0.18);
        Check(Screens.Get<CardInfoViewController>().CardUpgraded);
        Leave<CardInfoView>(game);
    }

    private void BuildADeck(LiveGame game, CardType newCard)
    {
        DeckViewController decks = Screens.Get<DeckViewController>();
        // Chooses the second deck; the name and the cards below are changed in this one, and
        // Play's last check expects it to stay selected.
        game.Press(decks.view.deckSelectorView.deckButtons[1]);
        DeckNameField name = decks.view.deckSelectorView.deckInputFields[1];
        game.Press(name.editButton);
        game.Type(name.field, "Fortress");
        game.Press(Key.ENTER);

        // Takes out a card first, so that the deck has a free place for the new one.
        game.Press(decks.GetDeckCardItem(DeckUtils.GetBattleDeckCards()[0])!.removeButton);
        // The card may lie outside the visible part of the list, where it couldn't be pressed.
        decks.view.scrollRect.Reveal(decks.GetCardCollectionItem(newCard)!);
        game.TakePicture("NewCardInCollection");
        game.Press(decks.GetCardCollectionItem(newCard)!.AddButton);
        game.StepUntil(() => decks.GetDeckCardItem(newCard) is not null);
        game.TakePicture("NewCardInDeck");

        game.Press(LocKey.TAB_BATTLE);
        // The tab is left first, then the server is asked until selection, name and card are all
        // there. The pattern wants "Fortress" at index 1, whatever the first deck is called and
        // however many follow.
        game.StepUntil(() => Server.Read(Account).newDeckInfo is { selectedDeck: 1, deckNames: [_, "Fortress", ..] } kept
            && kept.decks[1].Contains(newCard));
    }

    private static void TakeADay(LiveGame game)
    {
        game.Press(Home.dailyRewardsButtonView);
        game.Press(LocKey.CLAIM);
        // The account must begin with four days claimed, so that this claim makes it five.
        game.StepUntil(() => Me.economyInfo.dailyRewardsClaimed == 5);
        game.TakePicture("DayTaken", afterSeconds: 1.2);
        Leave<DailyRewardsView>(game);
    }

    private static void SpinTwice(LiveGame game)
    {
        game.Press(Home.spinWheelView);
        game.Press(LocKey.SPIN);
        Film(game, "Spin", 12, 0.55);
        game.Press(LocKey.CLAIM);
        // The first prize is doubled for a video after it was claimed, and the wheel must know
        // this before the window is closed.
        game.Press(LocKey.DUPLICATE_VIDEO);
        game.StepUntil(() => Me.userWheel.duplicated);
        game.TakePicture("SpinDoubled", afterSeconds: 0.3);
        game.Press(LocKey.CLOSE);

        // The second spin is paid with a video as well. After it no spin may be left for the day,
        // which is why Play moved the wheel's refresh to tomorrow.
        game.Press(LocKey.SPIN_VIDEO);
        game.Press(LocKey.CLAIM);
        game.Press(LocKey.CLOSE);
        game.Read(LocKey.NO_SPINS_LEFT);
        game.TakePicture("NoSpinsLeft");
        Leave<SpinWheelView>(game);
    }

    private static void WalkTheRoad(LiveGame game)
    {
        game.Press(MenuViewController.Current!.MenuHeaderView.LeagueView);
        // The same stand is kept and watched, because a new search for a ready one could find the
        // next step instead.
        ClaimStand step = game.See<ClaimStand>(stand => stand.State == RewardState.READY);
        game.Press(step.claimButton);
        game.StepUntil(() => step.State == RewardState.TAKEN);
        game.TakePicture("RoadTaken", afterSeconds: 0.3);
        PassAnyChest(game);
        Leave<LeagueRoadView>(game);
    }

    private void WalkThePass(LiveGame game)
    {
        // A pass of the season before the latest is added to the account, so that there is a past
        // season to look back at in the end.
        int season = Me.GetAvailableBattlePasses()[^1].season - 1;
        Server.Change(Account, new { userBattlePasses = new Dictionary<int, object> { [season] = new { season, step = 6 } } });
        game.StepUntil(() => Me.userBattlePasses.ContainsKey(season));

        game.Press(Home.battlePassButtonView);
        BattlePassView pass = game.See<BattlePassView>();
        game.TakePicture("PassExplained", afterSeconds: 1);
        game.Click(new Vector2(Screen.Width / 2f, Screen.Height / 2f));
        // Noted before the skip, which has to raise it by exactly one. The rewards claimed below
        // are those of the step noted here.
        int step = Me.GetAvailableBattlePasses()[^1].step;

        game.Press(pass.skipButton);
        game.Press(LocKey.YES);
        game.StepUntil(() => Me.GetAvailableBattlePasses()[^1].step == step + 1);
        game.Press(pass.ticket.buyButton);
        game.Press<PretendPayment>(question => question.payButton);
        // The paid reward and the free one of the same step. The ticket was bought above, as the
        // paid side needs it.
        foreach (bool paid in (bool[])[true, false])
        {
            ClaimStand stand = pass.GetBattlePassItem(step).StandOf(paid);
            game.Press(stand.claimButton);
            game.StepUntil(() => stand.State == RewardState.TAKEN);
            PassAnyChest(game);
        }
        game.TakePicture("PassTaken");

        // Goes back to the season added at the start, which must be shown as ended but still with
        // its items.
        game.Press(pass.prevSeasonButton);
        game.Read(LocKey.SEASON_ENDED);
        game.See<BattlePassItem>();
        game.TakePicture("PassOfLastSeason");
        Leave<BattlePassView>(game);
    }

    private void FindEverythingKept(LiveGame game)
    {
        game.ReachHome();
        // Compares text written before the restart with what the fresh launch has loaded.
        Check(game.Notes["belongings"] == Describe(Me));
        // The deck chosen and its name aren't part of Describe, so they are checked separately.
        Check((DeckUtils.GetSelectedDeck(), DeckUtils.GetBattleDeckName(1)) == (1, "Fortress"));
    }
}
