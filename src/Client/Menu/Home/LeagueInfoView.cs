/*
 * Lays out the battle chest's notice as a picture above three rows of facts; Build sets only the
 * fixed texts, and the controller fills or hides the rows.
 */
namespace EmberAndOath.Client;

public sealed class LeagueInfoView : NoticeView
{
    public PointRow tokensAvailable = new("Attack"), tokenLimit = new("Bag"), chestMultiplier = new("Medal");

    public static Modal Build(LeagueInfoView view)
    {
        var facts = new Column { Spacing = ListRow.GAP, Children = [view.tokensAvailable, view.tokenLimit, view.chestMultiplier] };
        view.Build(LocKey.BATTLE_CHEST_INFO_TITLE, StageTone.OCHRE, new PrizePicture { Chest = ChestType.BATTLE_SILVER }, facts);
        view.contentLabel.Text = Localization.Say(LocKey.BATTLE_CHEST_INFO_TOKENS);
        return view.frame;
    }
}
