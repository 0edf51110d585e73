/*
 * Shows one player's row in the result list: place, avatar, names, league medal, territories and
 * trophies. Build creates the row once for the pool and attaches this component to it. Initialize
 * then fills it for a player, and ShowPoints must follow, because Initialize leaves the points,
 * the trophy, the bonus and the ribbon untouched. The row's IsOwn, set in Initialize, also decides
 * colours in ShowPoints.
 */
namespace EmberAndOath.Client;

/// <summary>How the match went for one player.</summary>
public sealed class GameOverPlayerItem : Component, IPoolObject<Player>
{
    /// <summary>Where the middles of the columns are.</summary>
    public const float MEDAL = 1350, TERRITORIES = 1650, POINTS = 2050;

    /// <summary>
    /// Names run from 420 to 1250, which leaves 20 before the medal at 1270. Points end at 2064,
    /// the trophy covers 2080 to 2144 and the bonus starts at 2160, so moving POINTS moves all
    /// three.
    /// </summary>
    private const float HEIGHT = 174, NAME = 420, NAME_WIDTH = MEDAL - 100 - NAME, TROPHY = 64, NUMBER_END = POINTS + 14;

    private readonly ListRow row = new() { Height = HEIGHT, Touchable = false };
    private readonly PlaceMark positionLabel = new() { Place = Place.At(Spot.LEFT, 32, 0) };
    private readonly AvatarHexagon avatarView = new() { Size = 150, Place = Place.At(Spot.LEFT, 204, 0) };
    private readonly Caption playerNameLabel = new() { Height = 76 }, clanNameLabel = new() { Height = 54 };
    private readonly Ribbon winOfDay = new() { Width = 428, Height = 80, Active = false };
    private readonly Medal medalImage = new() { Place = Place.At(Spot.LEFT, MEDAL - 80, 0, 160, 160) };
    private readonly Label territoriesLabel = new() { Place = Place.At(Spot.LEFT, TERRITORIES - 120, 0, 240, 100) };
    private readonly Label pointsLabel = new() { Place = Place.At(Spot.LEFT, NUMBER_END - 200, 0, 200, 100) };
    private readonly Image trophy = new()
    {
        Sprite = Artwork.Picture("trophy"), Touchable = false, KeepsAspect = true,
        Place = Place.At(Spot.LEFT, NUMBER_END + 16, 0, TROPHY, TROPHY),
    };
    private readonly Label bonusLabel = new() { Place = Place.At(Spot.LEFT, NUMBER_END + TROPHY + 32, 0, 200, 100) };

    public readonly RoundButton objectiveButtonGo = new() { Symbol = "Objective", Radius = 54, Place = Place.At(Spot.RIGHT, 32, 0) };

    public readonly PlayerMenuButton menuButton = new() { Place = Place.At(Spot.RIGHT, 164, 0) };

    /// <summary>
    /// Null until Initialize has run; the controller's click handler reads it to show the objective
    /// of the player who is then in the row.
    /// </summary>
    public Player player = null!;

    public static GameOverPlayerItem Build()
    {
        var item = new GameOverPlayerItem();
        item.row.SceneObject.Add(item);
        // Keeps the ribbon at its full 428 beside a long name. Of the 830 for names, 382 remain
        // while it is visible, and the labels shorten their text with an ellipsis.
        item.winOfDay.Sizing.MinWidth = item.winOfDay.Width;
        Widget[] parts =
        [
            item.positionLabel, item.avatarView, item.medalImage, item.territoriesLabel, item.pointsLabel, item.trophy, item.bonusLabel,
            item.objectiveButtonGo,
            item.menuButton,
            new Row
            {
                Spacing = 20, Place = Place.Left(NAME_WIDTH, NAME),
                Children = [new Column { Across = Align.START, Children = [item.playerNameLabel, item.clanNameLabel] }, item.winOfDay],
            },
        ];
        foreach (Widget part in parts)
            item.row.AddChild(part);
        return item;
    }

    public void Initialize(Player content)
    {
        player = content;
        // Comes before the colours, which depend on it here and in ShowName.
        row.IsOwn = player.game.GetLocalPlayer() == player;
        positionLabel.TextColor = row.IsOwn ? Palette.PAPER_QUIET : Palette.TEXT_FAINT;
        // Position counts from 0, so the winner's 0 becomes rank 1. Players who still fight have
        // no final place and get 0.
        positionLabel.Rank = IsFinished(player) ? player.Position + 1 : 0;
        avatarView.Show(player);
        ShowName();
        // A negative league means that there is no medal to show.
        medalImage.League = player.League < 0 ? null : player.League;
        territoriesLabel.Format = TextStyle.Display(68).In(row.TextColor).Centred;
        territoriesLabel.Text = Formats.Number(player.NationsOwnedIds.Count);
        menuButton.Show(player, showProfile: true, allowAddFriend: true);
        objectiveButtonGo.Active = !player.game.gameSettings.teamGame;
    }

    /// <param name="points">Null while the player still fights.</param>
    public void ShowPoints(int? points, int bonus, bool isWinOfDay)
    {
        // A comparison with null is false, so the dash of a player who still fights has the normal
        // colour. A loss such as -12 stands out only in the rows of others.
        pointsLabel.Format = TextStyle.Display(68).In(points < 0 && !row.IsOwn ? Palette.WAX.Light : row.TextColor).AtRight;
        pointsLabel.Text = points is { } change ? Formats.Change(change) : "–";
        // Neither the dash nor a zero gets a trophy beside it.
        trophy.Active = points is not (null or 0);
        bonusLabel.Format = TextStyle.Display(68).In(row.IsOwn ? Palette.VERDIGRIS.Dark : Palette.VERDIGRIS.Bright);
        bonusLabel.Text = bonus > 0 ? Formats.Write($"+{bonus}") : "";
        winOfDay.Active = isWinOfDay;
    }

    /// <summary>
    /// The controller uses this too, to sort the rows, place the divider and decide whether points
    /// are known.
    /// </summary>
    public static bool IsFinished(Player player) => player.Lost || player.Won || player.Surrendered;

    private void ShowName()
    {
        playerNameLabel.Format = TextStyle.Display(62).In(row.TextColor) with { Ellipsis = true };
        playerNameLabel.Text = player.LabelName;
        // Tests the name itself, not the label's text, which has been prepared for display.
        clanNameLabel.Active = player.ClanName.Length > 0;
        clanNameLabel.Format = TextStyle.SMALL.In(row.IsOwn ? Palette.PAPER_QUIET : Palette.TEXT_FAINT) with { Ellipsis = true };
        clanNameLabel.Text = player.LabelClan;
        winOfDay.Text = Localization.Prepare($"{Localization.LocalizeKey(LocKey.WIN_OF_DAY)} ×2");
    }
}
