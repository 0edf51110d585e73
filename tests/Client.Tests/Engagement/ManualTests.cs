/*
 * Tries out the manual's pages as a player does, by typing, pressing, pointing and tabbing on a
 * stage. The constructor opens the manual at the attacks tab and keeps that page, and tests about
 * the cards switch to the round order first. Fights draw on the static RulesHost.Random, which is
 * seeded anew before each test, so their results can be repeated.
 */
namespace EmberAndOath.Client.Tests;

public sealed class ManualTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly ManualAttacksView page;

    public ManualTests()
    {
        ManualSamples.Open(stage, ManualTab.ATTACKS);
        page = stage.See<ManualAttacksView>();
        RulesHost.Random = new Random(1);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Three attackers meet the two defenders that the page starts with. The set keeps different
    /// results only, and both outcomes must occur in it. A conquest means that the defenders lost 2
    /// and the attackers fewer than 3; without one, the attackers have lost all 3. The texts use
    /// the real minus sign, not a hyphen.
    /// </summary>
    [Fact]
    public void Fights_differ_and_are_a_conquest_just_when_all_defenders_fall()
    {
        page.attackersInputField.Text = "3";
        HashSet<(string Attackers, string Defenders, bool IsConquest)> results = [];
        for (int i = 0; i < 100; i++)
        {
            page.ButtonClick_Simulate();
            results.Add((page.attackersLost.Text, page.defendersLost.Text, page.conqueredLabelGo.Active));
        }

        Assert.Equal([false, true], results.Select(result => result.IsConquest).Distinct().Order());
        Assert.All(results, result => Assert.Equal((result.Defenders == "−2", result.Attackers != "−3"), (result.IsConquest, result.IsConquest)));
    }

    /// <summary>
    /// The input fields filter what is typed: of 2147483647 four digits stay, "-1" loses its sign,
    /// "1e0" becomes 10, and Arabic digits turn into 99. Without an attacker or without a number of
    /// defenders there is no fight, and the losses stay blank. Zero defenders is a fight, won at
    /// once. Where one takes place here, the attackers are strong enough to conquer.
    /// </summary>
    [Theory]
    [InlineData("5", "0", "5", "0")]
    [InlineData("2147483647", "-1", "2147", "−1")]
    [InlineData("٩٩", "1e0", "99", "−10")]
    [InlineData("0", "2", "0", "")]
    [InlineData("5", "", "5", "")]
    public void Only_numbers_that_a_match_could_have_are_fought_out(string attackers, string defenders, string taken, string defendersLost)
    {
        stage.Type(page.attackersInputField, attackers);
        stage.Type(page.defendersInputField, defenders);
        stage.Press(LocKey.MANUAL_SIMULATE);

        Assert.Equal((taken, defendersLost, defendersLost != ""), (page.attackersInputField.Text, page.defendersLost.Text, page.conqueredLabelGo.Active));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void The_pointer_finds_out_the_name_of_each_card()
    {
        stage.Press(LocKey.MANUAL_ROUND_ORDER);
        Component steps = stage.See<ManualRoundOrderView>();
        HandCard[] cards = [.. Eyes.All<HandCard>(steps)];
        Assert.NotEmpty(cards);
        foreach (HandCard card in cards)
        {
            // The balloon needs a moment to appear. Finding exactly one also shows that the
            // previous card's balloon is gone.
            stage.PointAt(card);
            stage.StepSeconds(0.5);
            HelpBalloon tip = Assert.Single(Eyes.All<HelpBalloon>());
            Assert.Contains(Localization.LocalizeKey(card.Type.GetNameKey()), tip.Text);
            Assert.True(OnScreen.Whole.Contains(OnScreen.Find(tip.Rect)));
        }
    }

    /// <summary>
    /// Twenty steps are a limit against an endless loop. If no card has the focus by then, reading
    /// its type below fails the test.
    /// </summary>
    [Fact]
    public void The_keyboard_finds_out_the_names_too()
    {
        stage.Press(LocKey.MANUAL_ROUND_ORDER);
        stage.See<ManualRoundOrderView>();
        for (int keys = 0; keys < 20 && Pointers.Focused is not HandCard; keys++)
            stage.Press(Key.TAB);
        stage.StepSeconds(0.5);
        Assert.Contains(Localization.LocalizeKey(((HandCard)Pointers.Focused!).Type.GetNameKey()), Assert.Single(Eyes.All<HelpBalloon>()).Text);
    }

    /// <summary>
    /// Closes and reopens the manual on the same stage. It must start at the round order again, not
    /// at the tab used last, and the last line reads the page found in the constructor, so the
    /// reset has to reach that very object.
    /// </summary>
    [Fact]
    public void It_begins_anew_each_time()
    {
        stage.Type(page.attackersInputField, "80");
        stage.Press(LocKey.MANUAL_SIMULATE);
        stage.Press<ModalPanel>(panel => panel.closeButton);
        stage.SeeNo<ManualView>();

        stage.See<OfflineHomeViewController>().Present<ManualViewController>();
        stage.See<ManualRoundOrderView>();
        stage.Press(LocKey.MANUAL_ATTACKS);
        stage.See<ManualAttacksView>();

        Assert.Equal(("5", "2", false), (page.attackersInputField.Text, page.defendersInputField.Text, page.conqueredLabelGo.Active));
    }
}
