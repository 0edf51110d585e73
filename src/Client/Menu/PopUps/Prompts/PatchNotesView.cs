/*
 * Lists patch notes as five rows with symbols, under the version number, with one button that
 * Enter presses, too.
 */
namespace EmberAndOath.Client;

public sealed class PatchNotesView : NoticeView
{
    public EmberButton continueButton = OnlyAnswer(LocKey.CONTINUE);

    public static Modal Build(PatchNotesView view)
    {
        var notes = new Column
        {
            Spacing = ListRow.GAP,
            Children =
            [
                new PointRow("Attack", LocKey.PATCH_NOTES_RANKED),
                new PointRow("Cards", LocKey.PATCH_NOTES_CARDS),
                new PointRow("Clan", LocKey.PATCH_NOTES_CLANS),
                new PointRow("Events", LocKey.PATCH_NOTES_EVENTS),
                new PointRow("Troops", LocKey.PATCH_NOTES_SKIRMISH),
            ],
        };
        // Takes the place of the emblem that other notices pass as their picture.
        var version = new Label
        {
            Text = VersionUtils.ApplicationVersion, Format = TextStyle.Display(200).Centred.Outlined(8), Width = 1200, Height = 300,
        };
        view.Build(LocKey.NEWS_TITLE_PATCH_NOTES, StageTone.EMBER, version, notes, Answers(view.continueButton));
        // The rows replace the usual text. The label exists only after view.Build.
        view.contentLabel.Active = false;
        return view.frame;
    }
}
