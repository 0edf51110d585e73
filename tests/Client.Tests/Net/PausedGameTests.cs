/*
 * Sends a friend request during a server outage while GameTime.Scale is 0. The spinner must open
 * and close again all the same, and the connection must return after the outage.
 */
namespace EmberAndOath.Client.Tests;

public sealed class PausedGameTests() : OnlineTest(StartScene.BuildServices)
{
    [Fact]
    public void A_lost_answer_blocks_a_paused_replay_no_longer_than_any_other_screen_and_the_connection_comes_back()
    {
        ConnectAs(Accounts.VETERAN);
        LetsAnswersBeLate = true;
        GameTime.Scale = 0;
        using (new Outage(Server))
        {
            Relations.AddFriend(TooltipManager.Instance, userId: 4711);
            Assert.True(SpinnerViewController.Instance.IsOpen);
            WaitUntil(() => !SpinnerViewController.Instance.IsOpen);
        }

        WaitUntil(() => ConnectionManager.Instance.IsConnected);
    }
}
