/*
 * Builds a cheating notice with a single answer; okButton is assigned along with the frame, so
 * Build must run before anything connects to it.
 */
namespace EmberAndOath.Client;

public sealed class GameEventWarningView : NoticeView
{
    public EmberButton okButton = null!;

    public static Modal Build(GameEventWarningView view)
    {
        Modal frame = view.Build(
            LocKey.GAME_EVENT_CHEAT_WARNING_TITLE, StageTone.OCHRE, Emblem("Scales"), Answers(view.okButton = OnlyAnswer(LocKey.OK)));
        view.contentLabel.Text = Localization.Say(LocKey.GAME_EVENT_CHEAT_WARNING);
        return frame;
    }
}
