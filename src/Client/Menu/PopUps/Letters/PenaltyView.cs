/*
 * Lays out the penalty notice with an emblem and one iron button that Enter presses, too.
 */
namespace EmberAndOath.Client;

public sealed class PenaltyView : NoticeView
{
    public EmberButton dismissButton = OnlyAnswer(LocKey.NOTIFICATION_DISMISS, ButtonKind.IRON);

    public static Modal Build(PenaltyView view) =>
        view.Build(LocKey.NOTIFICATION_TITLE_PENALTY, StageTone.SOOT, Emblem("Scales"), Answers(view.dismissButton));
}
