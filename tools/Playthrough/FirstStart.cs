/*
 * Takes the offer to practise on the home screen and waits until the offline menu is there.
 */
using System.Diagnostics;

namespace EmberAndOath.Playthrough;

internal sealed class FirstStart : Chapter
{
    public override string Title => "Without a server a newcomer is offered practice and arrives there";

    public override void Play(LiveGame game)
    {
        game.Press(LocKey.HOME_PRACTICE);
        // Runs after the press, so the time includes the wait for the button.
        Console.WriteLine(FormattableString.Invariant($"  practice was offered {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.0} s after the start of the program"));
        game.ArriveIn(Constants.MENU_OFFLINE_SCENE);
        game.TakePicture("Practice");
    }
}
