/*
 * Passes the player's answer on through two signals, so the view needs no reference to its
 * controller. Build wires each button to a method that invokes a signal, and BindController gives
 * the signals their listeners. Texts and points are fixed here.
 */
namespace EmberAndOath.Client;

public sealed class AskForNotificationView : NoticeView
{
    public Signal OnEnableNotifications = new(), OnCloseView = new();

    public static Modal Build(AskForNotificationView view)
    {
        EmberButton later = Answer(LocKey.LATER, ButtonKind.IRON), enable = Answer(LocKey.YES);
        later.onClick += view.ButtonClick_Close;
        enable.onClick += view.ButtonClick_Enable;
        var points = new Column
        {
            Spacing = ListRow.GAP,
            Children =
            [
                new PointRow("Chest", LocKey.ASK_FOR_NOTIFICATIONS_POINT_1),
                new PointRow("Events", LocKey.ASK_FOR_NOTIFICATIONS_POINT_2),
                new PointRow("Friends", LocKey.ASK_FOR_NOTIFICATIONS_POINT_3),
            ],
        };
        // Creates contentLabel, so the subtitle can only be set after it.
        view.Build(LocKey.ASK_FOR_NOTIFICATIONS_TITLE, StageTone.TEAL, Emblem("Bell"), points, Answers(later, enable));
        view.contentLabel.Text = Localization.Say(LocKey.ASK_FOR_NOTIFICATIONS_SUBTITLE);
        return view.frame;
    }

    /// <summary>
    /// Until this is called, a press on either button reaches no controller.
    /// </summary>
    public void BindController(Action close, Action enable)
    {
        OnCloseView.SetListener(close);
        OnEnableNotifications.SetListener(enable);
    }

    public void ButtonClick_Enable() => OnEnableNotifications.Invoke();

    public void ButtonClick_Close() => OnCloseView.Invoke();
}
