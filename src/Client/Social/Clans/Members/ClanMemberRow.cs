/*
 * Lays out a clan member as a table row and fills it from the user's records. The constructor
 * fixes the number of figures by its pictures, and Show then expects as many values in the same
 * order. Show can be called again for another member, as with pooled rows, so it sets the colours
 * and the role icon anew each time.
 */
namespace EmberAndOath.Client;

/// <summary>A member in a table: portrait, name, role and presence, then one figure under each <see cref="SortButton"/>.</summary>
public class ClanMemberRow : ListRow
{
    /// <summary>
    /// A figure starts 56 inside its sort button's column, and its width is what remains of the
    /// button's.
    /// </summary>
    private const float FIGURE_INSET = 56, FIGURE_WIDTH = SortButton.WIDTH - FIGURE_INSET;

    protected readonly AvatarHexagon avatarView = new() { Size = 132 };
    protected readonly PresenceView presenceView = new();
    protected readonly PictureCount[] figures;

    private readonly Caption playerNameLabel = new() { Height = 80 };
    private readonly Image roleIcon = new() { KeepsAspect = true, Touchable = false, Width = 76, Height = 76 };

    /// <param name="pictures">One for each figure; null for a number without a picture.</param>
    public ClanMemberRow(params string?[] pictures)
    {
        Height = 160;
        // Keeps the icon at its full width when a long name competes for the same row.
        roleIcon.Sizing.MinWidth = roleIcon.Width;
        figures = [.. pictures.Select(picture => new PictureCount(64, picture) { Along = Align.START, Width = FIGURE_WIDTH })];
        var person = new Column
        {
            Grow = 1, Width = 0, Across = Align.STRETCH,
            Children = [new Row { Spacing = 20, Children = [playerNameLabel, roleIcon] }, presenceView],
        };
        // The gap gives back the inset that the figures' width leaves out: 28 + 56 = 84. Figure
        // and gap together make SortButton.WIDTH + 28, so the figures repeat at the distance of
        // buttons that stand 28 apart.
        var numbers = new Row { Spacing = 28 + FIGURE_INSET, Children = figures };
        AddChild(new Row { Place = Place.Fill(32, 0, 0, 0), Spacing = 28, Children = [avatarView, person, numbers] });
    }

    /// <param name="values">One for each figure; null if it isn't known.</param>
    public void Show(UserInfo member, params int?[] values)
    {
        AccountInfo account = member.accountInfo;
        // Decided first, because the wash and the look of the presence below depend on it.
        IsOwn = account.userId == InformationController.LocalUserId;
        Wash = IsOwn ? null : PlayerPaint.Of(account.colorType.Value).Dark;
        avatarView.Show(account);
        playerNameLabel.Format = TextStyle.PANEL_TITLE.In(TextColor);
        playerNameLabel.Written = account.alias.Value;
        roleIcon.Sprite = member.userClan.role.GetSprite();
        // A role without a sprite hides the icon, which also clears the one left by an earlier
        // member.
        roleIcon.Active = roleIcon.Sprite is not null;
        presenceView.IsOnVellum = IsOwn;
        presenceView.Init(account.userId, hideIfMissing: false);
        // Zip stops at the shorter list, so a figure without a value would keep its old text.
        // Callers must pass a value for each picture, with null for one that isn't known. Null
        // reads as two dashes, while 0 is shown as a number.
        foreach ((PictureCount figure, int? value) in figures.Zip(values))
        {
            figure.label.Text = value is { } number ? Formats.Number(number) : "--";
            figure.TextColor = TextColor;
        }
    }
}
