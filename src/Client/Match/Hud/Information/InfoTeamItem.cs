/*
 * Shows a team's name as a heading between the player rows. The pool passes a team id to
 * Initialize, which keeps it so that InfoViewController can match players to the heading.
 */
namespace EmberAndOath.Client;

/// <summary>The name of a team, over its players.</summary>
public sealed class InfoTeamItem : Component, IPoolObject<int>
{
    private const float HEIGHT = 70;

    private readonly Heading nameLabel = new() { Height = HEIGHT };

    public int TeamId { get; private set; }

    public static InfoTeamItem Build()
    {
        var item = new InfoTeamItem();
        item.nameLabel.SceneObject.Add(item);
        return item;
    }

    public void Initialize(int teamId)
    {
        TeamId = teamId;
        nameLabel.Text = Localization.Say(StringUtils.GetTeamName(teamId));
    }
}
