/*
 * Has the server push one chat message of 5 << 20 characters to a connected client, which must log
 * it as too long and then become ready again.
 */
namespace EmberAndOath.Client.Tests;

public sealed class LargeFrameTests : OnlineTest
{
    [Fact]
    public void A_frame_beyond_all_measure_breaks_the_link_and_the_game_makes_a_new_one()
    {
        ConnectAs(Accounts.RECRUIT);
        bool isBack = false;
        // Subscribed after ConnectAs, so the flag stands for the second connection and not the
        // first.
        ConnectionManager.Instance.connectionReadyEvent += () => isBack = true;
        Server.Push(Accounts.RECRUIT, new ChatMessage(new string('x', 5 << 20)));
        WaitUntil(() => isBack);

        Assert.Contains(Stage.Errors, line => line.Contains("too long"));
    }
}
