/*
 * Checks that an open screen redraws its records once in a later frame, however many changes came
 * before, and not at all once it is closed. CountingScreen counts the calls of ShowRecords.
 */
namespace EmberAndOath.Client.Tests;

public sealed class RecordSignalTests : RecordTest
{
    [Fact]
    public void An_open_screen_is_told_once_in_a_frame_whatever_changed_the_record()
    {
        UIManager.Build(Scenes.Active.Root);
        var screen = new CountingScreen();
        Stage.Root.AddChild(new SceneObject("Screen", screen));
        screen.Open();
        Stage.Step();
        int before = screen.Shown;

        // Three changes by different routes, with no frame between them: they make one call, which
        // already sees 150 + 50 = 200 coins.
        Information.SetStatsInfo("{ level: 9 }");
        Information.SetEconomyInfo("{ softCurrency: 150 }");
        Me.AddReward(new RewardInfo { softReward = 50 });
        Assert.Equal(before, screen.Shown);
        Stage.Step(3);
        Assert.Equal((before + 1, 200), (screen.Shown, screen.Coins));

        screen.Close();
        Information.SetStatsInfo("{ level: 10 }");
        Stage.Step();
        Assert.Equal(before + 1, screen.Shown);
    }

    private sealed class CountingScreen : UIViewController
    {
        public int Shown { get; private set; }

        public int Coins { get; private set; }

        protected override void ShowRecords()
        {
            Shown++;
            Coins = Me.economyInfo.softCurrency.Value;
        }
    }
}
