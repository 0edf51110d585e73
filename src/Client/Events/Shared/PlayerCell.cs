/*
 * Shows one player as a clickable cell that rows and boxes can reuse for different players. The
 * public Show overloads and Clear all end in the private Show, which stores the id and updates
 * portrait, name and touchability together. The sign of the id decides the behaviour: only a
 * positive id can be clicked, highlighted or given dots. Draw reads the id, the control state and
 * the name's colour, so a change to one of them has to ask for a redraw.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A player in a row or a box: portrait and name. A click opens the menu for this player.</summary>
public class PlayerCell : Button
{
    private const float DOTS_ROOM = 64, DOTS_FROM_WIDTH = 420;

    public readonly AvatarHexagon avatarView;
    public readonly Caption playerNameLabel;

    private readonly bool showsDots;
    private long userId;

    /// <param name="showsDots">Shows dots as a hint at the menu, if the cell is wide enough.</param>
    public PlayerCell(float portrait, TextFormat format, bool showsDots = false)
    {
        this.showsDots = showsDots;
        avatarView = new AvatarHexagon { Size = portrait, Place = Place.At(Spot.LEFT, 8) };
        playerNameLabel = new Caption { Format = format with { MinSize = 32 } };
        AddChild(avatarView);
        AddChild(playerNameLabel);
        // Starting from no width of its own, the cell grows into the space its row has left.
        Width = 0;
        Height = portrait + 14;
        Grow = 1;
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.SOFT });
        onClick += ButtonClick_User;
        // Comes last because it writes to the portrait and the label, which must exist by then.
        Clear();
    }

    public SKColor TextColor
    {
        set
        {
            // The dots take their colour from this format, so the cell is redrawn along with the
            // label.
            playerNameLabel.Format = playerNameLabel.Format.In(value);
            Redraw();
        }
    }

    private bool HasDots => showsDots && Width >= DOTS_FROM_WIDTH;

    public void Show(NamedUser user) => Show(user.userId, user.alias, user.avatarType, user.country);

    public void Show(UserInfo user)
    {
        AccountInfo account = user.accountInfo;
        Show(account.userId, account.alias.Value, account.avatarType.Value, account.displayCountry.Value);
        avatarView.PlayerColor = account.colorType.Value;
    }

    /// <summary>Shows a player of a bracket.</summary>
    /// <param name="id">Negative for a computer player, 0 for a free place.</param>
    /// <param name="user">Null if nothing is known about the player.</param>
    public void Show(long id, NamedUser? user)
    {
        // An id of -3 gives the computer player's name and portrait. An id of 0, or a positive id
        // without a user, gives an empty name and no portrait; the positive one can still be
        // clicked, since the menu needs only the id.
        if (id < 0)
            Show(id, Localization.LocalizeKey(LocKey.CPU), AvatarType.AVATAR_0, Country.INTERNATIONAL);
        else if (id > 0 && user is not null)
            Show(user);
        else
            Show(id, "", AvatarType.NONE, Country.NONE);
    }

    public void Clear() => Show(0, null);

    public void ButtonClick_User()
    {
        if (userId > 0)
            TooltipManager.Instance.ShowUserTooltip(userId, avatarView.Rect);
    }

    protected override void OnResized() => playerNameLabel.Place = Place.Fill(avatarView.Width + 26, 0, HasDots ? DOTS_ROOM : 0, 0);

    protected override void StateChanged(ControlState state) => Redraw();

    protected override void Draw(SKCanvas canvas)
    {
        // Stands in for a missing portrait. It is drawn before the check of the id, so free places
        // get it too.
        if (!avatarView.Active)
            canvas.Outline(Shapes.Hexagon(new SKPoint(8 + avatarView.Width / 2, Height / 2), avatarView.Height * 0.9f), Palette.BRASS.Dark, 4);
        if (userId <= 0)
            return;

        if (State is ControlState.HOVER or ControlState.PRESSED or ControlState.FOCUSED)
            canvas.Fill(Shapes.Plate(Width, Height, 14), Palette.BRASS.Bright.Fade(0.2f));
        // The dots are 16 apart around the middle of their room: in a cell 500 wide they are at
        // 452, 468 and 484.
        for (int dot = -1; HasDots && dot <= 1; dot++)
            canvas.Fill(Shapes.Disc(new SKPoint(Width - DOTS_ROOM / 2 + dot * 16, Height / 2), 5.5f),
                ((SKColor)playerNameLabel.Format.Color).Fade(0.55f));
    }

    private void Show(long id, string? name, AvatarType avatar, Country country)
    {
        userId = id;
        avatarView.Active = avatar != AvatarType.NONE;
        Redraw();
        Touchable = id > 0;
        playerNameLabel.Written = name;
        avatarView.Show(id, avatar, country);
    }
}
