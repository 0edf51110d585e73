/*
 * Lays out the notice with one button for visiting the web; its text is set after
 * NoticeView.Build, which creates the label.
 */
namespace EmberAndOath.Client;

public sealed class PcVersionPopUpView : NoticeView
{
    public EmberButton visitButton = Answer(LocKey.VISIT_WEB);

    public static Modal Build(PcVersionPopUpView view)
    {
        view.Build(LocKey.DESKTOP_EDITION_TITLE, StageTone.BLUE, Emblem("Map"), Answers(view.visitButton));
        view.contentLabel.Text = Localization.Say(LocKey.DESKTOP_EDITION_TEXT);
        return view.frame;
    }
}
