/*
 * Presses the chat button and then the battle button as a banned account, expecting an alert with
 * the matching ban text each time, and finally checks that the server counted no queue or chat
 * request.
 */
namespace EmberAndOath.Playthrough;

internal sealed class BannedStory : OnlineStory
{
    public override string Title => "A banned player is told why the chat and the queues stay shut";

    protected override string Account => Accounts.BANNED;

    public override void Play(LiveGame game)
    {
        game.ReachHome();
        game.Press(MenuViewController.Current!.MenuHeaderView.chatButton);
        Acknowledge(game, LocKey.POLICY_CHAT_BAN);

        GameModeView modes = game.OpenGameModes();
        game.Press(modes.battle.playButton);
        Acknowledge(game, LocKey.POLICY_ONLINE_BAN);
        Check(Server.CountOf("JOIN_QUEUE") == 0 && Server.CountOf("GET_CHAT") == 0);
    }

    private static void Acknowledge(LiveGame game, LocKey ban)
    {
        // Only the fixed words before the first placeholder are compared, as the rest is filled
        // in.
        string beforeTheTime = Localization.LocalizeKey(ban).Split('{')[0];
        Check(game.See<AlertView>().content.Text.StartsWith(beforeTheTime, StringComparison.Ordinal));
        game.TakePicture($"{ban}");
        game.Press(LocKey.OK);
        game.SeeNo<AlertView>();
    }
}
