/*
 * Shows one slot of a match as a row: colour, rank, avatar, names, league, cards and a menu
 * button. Initialize fills in the content, and MatchHistoryItem then sets IsContextPlayer, which
 * decides the highlight and the format of both names. The two steps belong together, because
 * Initialize leaves the highlight of a reused row as it was.
 */
namespace EmberAndOath.Client;

/// <summary>A player of a match in the history, with his position and his cards. Positions count from 0.</summary>
public sealed class MatchHistoryPlayerItem : ListRow, IPoolObject<(int Position, SlotInfo Slot)>
{
    public readonly DotsButton menuButtonGo = new() { Radius = 44, Place = Place.At(Spot.RIGHT, 24) };

    private readonly ColorStrip colorView = new() { Place = Place.Left(44) };
    private readonly PlaceMark positionLabel = new() { Place = Place.At(Spot.LEFT, 76, 0, 110, 76) };
    private readonly AvatarHexagon avatarView = new() { Size = 110, Place = Place.At(Spot.LEFT, 216) };
    /// <summary>
    /// The player's name gets its place in Initialize and its format in IsContextPlayer, so it
    /// needs both.
    /// </summary>
    private readonly Caption playerNameLabel = new(), clanNameLabel = new() { Place = Place.At(Spot.LEFT, 368, 34, 470, 50) };
    private readonly Medal medalImage = new() { Place = Place.At(Spot.LEFT, 846, 0, 116, 116) };
    private readonly ObjectPool<MatchHistoryPlayerCardItem, (CardType, int)> cardPool;

    public MatchHistoryPlayerItem()
    {
        Height = 140;
        Touchable = false;
        Children =
        [
            colorView, positionLabel, avatarView, playerNameLabel, clanNameLabel, medalImage,
            new Row { Place = Place.Fill(980, 0, 120, 0) }.Pool(out cardPool, () => new MatchHistoryPlayerCardItem()), menuButtonGo,
        ];
        menuButtonGo.onClick += ButtonClick_User;
    }

    /// <summary>
    /// Null until Initialize. The menu button reads it on a click, and MatchHistoryItem uses it to
    /// find the row's team and player.
    /// </summary>
    public SlotInfo Slot { get; private set; } = null!;

    /// <summary>Highlights the row of the player whose history is shown.</summary>
    public bool IsContextPlayer
    {
        set
        {
            IsOwn = value;
            // Must be set before the clan name's format, which copies this colour.
            positionLabel.TextColor = value ? Palette.PAPER_QUIET : Palette.TEXT_FAINT;
            playerNameLabel.Format = TextStyle.Display(56).In(TextColor) with { MinSize = 28 };
            clanNameLabel.Format = TextStyle.Body(40).In(positionLabel.TextColor) with { MinSize = 26 };
        }
    }

    public void Initialize((int Position, SlotInfo Slot) player)
    {
        Slot = player.Slot;
        colorView.PlayerColor = avatarView.PlayerColor = Slot.colorType;
        positionLabel.Rank = player.Position + 1;
        avatarView.Avatar = Slot.avatarType;
        avatarView.Country = Slot.country;
        playerNameLabel.Written = Slot.alias;
        clanNameLabel.Written = Slot.clanName;
        // Without a clan the name sits at the row's centre line. With one it shifts by 24 to make
        // room for the clan's name.
        playerNameLabel.Place = Place.At(Spot.LEFT, 368, string.IsNullOrEmpty(Slot.clanName) ? 0 : -24, 470, 72);
        medalImage.Sprite = LeagueUtils.GetLeagueIcon(Slot.league);
        // A card's level is looked up by its index in the slot, so the cards must keep their order
        // here.
        cardPool.Set(Slot.cards.Select((card, index) => (card, Slot.GetCardLevel(index))));
        // The local user gets no menu on his own row. Set each time, since the row may have shown
        // someone else before.
        menuButtonGo.Active = Slot.userId != InformationController.LocalUserId;
    }

    public void ButtonClick_User() => TooltipManager.Instance.ShowUserTooltip(Slot.userId, menuButtonGo.Rect);
}
