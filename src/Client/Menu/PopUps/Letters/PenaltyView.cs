namespace EmberAndOath.Client;

public sealed class PenaltyView : NoticeView
{
    public EmberButton dismissButton = Answer(LocKey.NOTIFICATION_DISMISS, ButtonKind.IRON);

    public static Modal Build(PenaltyView view) =>
        view.Build(LocKey.NOTIFICATION_TITLE_PENALTY, StageTone.SOOT, Emblem("Scales"), Answers(view.dismissButton));

    protected override void Update() => EnterKey.Press(dismissButton);
}
