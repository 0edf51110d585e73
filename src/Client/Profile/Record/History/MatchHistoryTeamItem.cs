/*
 * Heads the rows of one team. TeamId is kept so that MatchHistoryItem can place the header before
 * the first player of that team.
 */
namespace EmberAndOath.Client;

public sealed class MatchHistoryTeamItem : Widget, IPoolObject<int>
{
    private readonly Caption nameLabel = new() { Format = TextStyle.Display(48).In(Palette.BRASS.Bright), Place = Place.Fill(16, 0, 0, 0) };

    public MatchHistoryTeamItem()
    {
        Height = 58;
        AddChild(nameLabel);
    }

    public int TeamId { get; private set; }

    public void Initialize(int teamId)
    {
        TeamId = teamId;
        nameLabel.Text = Localization.Say(StringUtils.GetTeamName(teamId));
    }
}
