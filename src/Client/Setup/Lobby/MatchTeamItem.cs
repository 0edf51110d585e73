namespace EmberAndOath.Client;

/// <summary>The rod above the seats of a team, with the name of the team.</summary>
public sealed class MatchTeamItem : Widget, IPoolObject<int>
{
    private readonly Rod rod;

    public MatchTeamItem() => AddChild(rod = new Rod { Place = Place.Top(54) });

    public int TeamId { get; private set; }

    public void Initialize(int content)
    {
        TeamId = content;
        rod.Text = Localization.Say(StringUtils.GetTeamName(content));
    }
}
