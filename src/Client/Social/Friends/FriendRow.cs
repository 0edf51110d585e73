using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The row of a player in the friends' tabs: portrait, name, a second line, and buttons at the right.</summary>
public abstract class FriendRow : ListRow, IPoolObject<UserInfo>
{
    private const float TEXT_LEFT = 290;

    protected readonly Caption statusLabel = new() { Height = 60, Active = false };
    protected readonly Column lines;
    protected readonly Row buttons = new() { Spacing = 32, Along = Align.END, Place = Place.Fill(0, 0, 40, 0) };

    private readonly AvatarHexagon avatarView = new() { Size = 168, Place = Place.At(Spot.LEFT, 48) };
    private readonly Caption nameLabel = new() { Format = TextStyle.Display(68), Height = 88 };
    private DotsButton? menuButton;

    /// <param name="buttonRoom">The width that the name leaves free at the right.</param>
    protected FriendRow(float buttonRoom)
    {
        Height = 220;
        lines = new Column
        {
            Place = Place.Fill(TEXT_LEFT, 0, buttonRoom, 0), Along = Align.CENTRE, Across = Align.STRETCH, Children = [nameLabel, statusLabel],
        };
        Children = [avatarView, lines, buttons];
    }

    public UserInfo UserInfo { get; private set; } = null!;
    public long UserId => UserInfo.accountInfo.userId;

    protected UserFriendship? Friendship => InformationController.Instance.UserInfo.userFriendships.GetValueOrDefault(UserId);

    public void Initialize(UserInfo userInfo)
    {
        UserInfo = userInfo;
        UpdateUI();
    }

    public virtual void UpdateUI()
    {
        nameLabel.Written = UserInfo.accountInfo.alias.Value;
        avatarView.Show(UserInfo.accountInfo);
        Wash = PlayerPaint.Of(UserInfo.accountInfo.colorType.Value).Dark;
    }

    public void ButtonClick_User() => TooltipManager.Instance.ShowUserTooltip(UserId, menuButton!.Rect);

    /// <summary>Adds a button that opens the player's menu. A click on the row does the same.</summary>
    protected void AddMenu()
    {
        menuButton = buttons.AddChild(new DotsButton { Radius = 54 });
        menuButton.onClick += ButtonClick_User;
        onClick += ButtonClick_User;
    }

    /// <summary>Shows in the second line whether the player is a friend, or who has asked whom.</summary>
    protected void ShowFriendship()
    {
        statusLabel.Active = Friendship is not null;
        if (Friendship is not { } friendship)
            return;

        (LocKey text, SKColor color) = friendship.state == FriendshipState.ACCEPTED ? (LocKey.IN_FRIEND_LIST, Palette.VERDIGRIS.Light)
            : FriendRequests.IsIncoming(friendship) ? (LocKey.INCOMING_FRIEND_REQUEST, Palette.EMBER.Bright)
            : (LocKey.OUTGOING_FRIEND_REQUEST, Palette.TEXT_FAINT);
        statusLabel.Text = Localization.Say(text);
        statusLabel.Format = TextStyle.Body(48).In(color);
    }
}
