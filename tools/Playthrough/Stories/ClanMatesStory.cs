/*
 * Runs two games on one server and checks that one sees the other's presence change. Play goes on
 * in step with ComeAndGo through notes: "here" tells that the second game has signed in, and
 * "seen" allows it to shut down its connection.
 */
namespace EmberAndOath.Playthrough;

internal sealed class ClanMatesStory : OnlineStory
{
    private const int COINS = 777;

    public override string Title => "Two games on one server see each other come and go";

    protected override string Account => Accounts.VETERAN;

    protected override string SecondAccount => Accounts.ADMIN;

    private static InformationController Records => InformationController.Instance;

    public override void Play(LiveGame game)
    {
        Connect(game);
        // Proves that the coins set in Arrange reached this client.
        Check(Records.UserInfo.economyInfo.softCurrency.Value == COINS);
        long mate = Server.Read(SecondAccount).accountInfo.userId;
        Check(Records.UserPresences[mate].state == PresenceState.OFFLINE);

        game.Join(2, ComeAndGo);
        game.WaitForNote("here");
        // The note can arrive before the presence does, so the record is awaited separately.
        game.StepUntil(() => Records.UserPresences[mate].state != PresenceState.OFFLINE);
        Check(Math.Abs(Server.Now - ServerClock.Now) < ServerClock.SECOND);

        game.Notes["seen"] = "yes";
        game.StepUntil(() => Records.UserPresences[mate].state == PresenceState.OFFLINE);
    }

    protected override void Arrange() => Server.Change(Account, new { economyInfo = new { softCurrency = COINS } });

    private static void ComeAndGo(LiveGame game)
    {
        Connect(game);
        game.Notes["here"] = "yes";
        game.WaitForNote("seen");
        ConnectionManager.Instance.Shutdown();
    }

    private static void Connect(LiveGame game)
    {
        game.StepUntil(() => InformationController.SignedInUser != null);
    }
}
