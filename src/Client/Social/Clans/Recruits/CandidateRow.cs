namespace EmberAndOath.Client;

/// <summary>The row of a player who might become a member. A click opens the player's menu.</summary>
public abstract class CandidateRow : ListRow
{
    private readonly AvatarHexagon avatarView = new() { Size = 128 };
    private readonly Caption playerNameLabel = new() { Format = TextStyle.PANEL_TITLE, Grow = 1, Width = 0 };
    private readonly PictureCount pointsLabel = new() { Width = 340, Along = Align.START };

    protected CandidateRow()
    {
        Height = 160;
        onClick += ButtonClick_User;
    }

    public long UserId { get; private set; }

    public void ButtonClick_User() => TooltipManager.Instance.ShowUserTooltip(UserId, avatarView.Rect);

    /// <param name="ending">The widgets after the player's name and trophies.</param>
    protected void Arrange(params Widget[] ending) => AddChild(new Row
    {
        Place = Place.Fill(), Spacing = 28, Padding = new Edges(32, 0), Children = [avatarView, playerNameLabel, pointsLabel, .. ending],
    });

    protected void Show(NamedUser user, int points)
    {
        UserId = user.userId;
        avatarView.Show(user);
        playerNameLabel.Written = user.alias;
        pointsLabel.Count = points;
    }
}
