/*
 * Walks a recruit through the menu by doing only what the guide asks for, and records what gets
 * covered on the way. FollowUntil is the motor: on each pass it answers the general, goes on with
 * an open chest or presses the one button that is enabled. Listen and Press report to the shared
 * watch before they act, and the test judges the watch at the end. SUBJECTS links a message to its
 * widget and also sets the order in which the messages must come.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>The general guides a new player through the menu, and must not cover the things that he speaks of.</summary>
public sealed class MenuGuideTests : MenuTest
{
    private readonly GuideWatch watch = new();

    // The widget that each message is about.
    private static readonly Dictionary<LocKey, Func<Component?>> SUBJECTS = new()
    {
        [LocKey.ONBOARDING_TRAINING_COMPLETE_OPEN_CHEST] = () => Menu.Home.view.battleChestView.battleChestButton,
        [LocKey.TUTORIAL_MENU_UPGRADE_REINFORCEMENTS] = () => Screens.Get<DeckViewController>().GetDeckCardItem(CardType.REINFORCEMENTS),
        [LocKey.TUTORIAL_MENU_REINFORCEMENTS_UPGRADED] = () => Screens.Get<CardInfoViewController>().CardInfoView.cardView,
        [LocKey.TUTORIAL_MENU_END] = () => Menu.Home.PlayButton,
        [LocKey.TUTORIAL_MENU_BATTLE_OPTIONS] = () => Screens.Get<GameModeViewController>().view.battle.playButton,
    };

    /// <summary>
    /// Nine cases: two sizes of 16:9 and one of 4:3, each in three languages. Text length changes
    /// with the language, and Arabic also runs from right to left.
    /// </summary>
    public static TheoryData<int, int, Language> Windows
    {
        get
        {
            var windows = new TheoryData<int, int, Language>();
            foreach (Language language in new[] { Language.EN, Language.DE, Language.AR })
            {
                windows.Add(1920, 1080, language);
                windows.Add(1440, 1080, language);
                windows.Add(1280, 720, language);
            }

            return windows;
        }
    }

    [Theory]
    [MemberData(nameof(Windows))]
    public void The_general_and_his_hand_cover_nothing_on_the_way_to_the_first_battle(int width, int height, Language language)
    {
        Screen.SetSize(width, height);
        Localization.SelectedLanguage = language;
        // The server must know the money and the cards too, or it would not agree to the upgrade
        // that the guide asks for.
        Server.Change(Accounts.RECRUIT, new
        {
            economyInfo = new { softCurrency = 5000 },
            newDeckInfo = new { cards = new { REINFORCEMENTS = new { level = 1, quantity = 9 } } },
        });
        Load(Accounts.RECRUIT, user =>
        {
            user.statsInfo.tutorialComplete = false;
            user.newDeckInfo.cards.Remove(CardType.PARATROOPERS);
            user.newDeckInfo.cards[CardType.REINFORCEMENTS] = new CardInfo { level = 1, quantity = 9 };
        });
        FollowUntil(() => Me.statsInfo.tutorialComplete);
        // From here on the test starts the last message itself: it opens the panel and calls for
        // the battle options directly.
        PersistentData.SetBool(Variables.GAMEMODE_AVAILABLE_SHOWN, true);
        Menu.Home.OpenPlayPanel();
        Screens.Get<TutorialController>().ShowBattleOptionsInfo();
        FollowUntil(() => watch.Situations.Contains(nameof(LocKey.TUTORIAL_MENU_BATTLE_OPTIONS)));

        // Compares whole sequences, so a message that is missing, repeated or out of order fails.
        // The hand's entries are taken out first, as their number isn't fixed here.
        Assert.Equal(SUBJECTS.Keys.Select(key => key.ToString()), watch.Situations.Where(situation => situation != "the hand points"));
        Assert.True(watch.Covered == "", watch.Covered);
    }

    /// <summary>
    /// Takes at most one step per pass and then asks whether the goal is reached. The general comes
    /// first, because he may speak while a button is already enabled. Nothing is pressed while the
    /// spinner is open.
    /// </summary>
    private void FollowUntil(Func<bool> isThere) => WaitUntil(() =>
    {
        if (GeneralViewController.Instance.IsVisible())
            Listen();
        else if (Screens.Get<ChestRewardViewController>() is var chest && chest.IsOpen())
            chest.OpenChestView.ButtonClick_NextRewardOrClose();
        else if (CustomInputModule.Instance.onlyInteractableObject?.Get<Button>() is { } only && !SpinnerViewController.Instance.IsOpen)
            Press(only);
        return isThere();
    });

    private void Listen()
    {
        // Gives the general time to settle in his final place, since a check during his entrance
        // would measure the wrong position. He may also have left meanwhile, hence the second
        // look.
        Stage.StepSeconds(1.5);
        if (!GeneralViewController.Instance.IsVisible())
            return;   // he was already disappearing

        // Finds the message by its text in the selected language. Spaces, digits and punctuation
        // drop out on both sides, so the messages must differ in their letters.
        string said = Letters(Eyes.All<GuideView>().Single().textLabel.Text);
        LocKey words = SUBJECTS.Keys.FirstOrDefault(key => Letters(Localization.Say(key)) == said);
        Assert.True(words != default, $"Nobody knows what he speaks of: {said}");
        watch.Begin(words.ToString());
        // The widget is looked up only now, when its screen is there, and before the click that
        // ends the message.
        watch.Check("what he speaks of", SUBJECTS[words]()!);
        GeneralViewController.Instance.ButtonClick_General();
    }

    // Without white space, since line breaks may differ.
    private static string Letters(string text) => string.Concat(text.Where(char.IsLetter));

    private void Press(Button only)
    {
        // Lets the hand arrive, and checks before Submit, which may take the button away.
        Stage.StepSeconds(1);
        watch.Begin("the hand points");
        watch.Check("the button that goes on", only);
        only.Submit();
    }
}
