using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>How the match went for one player.</summary>
public sealed class GameOverPlayerItem : Component, IPoolObject<Player>
{
    /// <summary>Where the middles of the columns are.</summary>
    public const float MEDAL = 1350, TERRITORIES = 1650, POINTS = 2060;

    private const float HEIGHT = 170, NAME = 420, NAME_WIDTH = 800, TROPHY = 64;

    private readonly ListRow row = new() { Height = HEIGHT, Touchable = false };
    private readonly PlaceMark positionLabel = new() { Place = Place.At(Spot.LEFT, 32, 0) };
    private readonly AvatarHexagon avatarView = new() { Size = 146, Place = Place.At(Spot.LEFT, 206, 0) };
    private readonly Caption playerNameLabel = new(), clanNameLabel = new();
    private readonly Ribbon winOfDay = new() { Height = 80, Active = false };
    private readonly Medal medalImage = new() { Place = Place.At(Spot.LEFT, MEDAL - 80, 0, 160, 160) };
    private readonly Label territoriesLabel = new() { Place = Place.At(Spot.LEFT, TERRITORIES - 120, 0, 240, 100) };
    private readonly Label pointsLabel = new();
    private readonly Image trophy = new() { Sprite = Artwork.Picture("trophy"), Touchable = false, KeepsAspect = true, Width = TROPHY, Height = TROPHY };
    private readonly Label bonusLabel = new();

    public readonly RoundButton objectiveButton = new() { Symbol = "Objective", Radius = 54, Place = Place.At(Spot.RIGHT, 32, 0) };

    public Player player = null!;

    public static GameOverPlayerItem Build()
    {
        var item = new GameOverPlayerItem();
        item.row.SceneObject.Add(item);
        Widget[] parts =
        [
            item.positionLabel, item.avatarView, item.playerNameLabel, item.clanNameLabel, item.winOfDay, item.medalImage, item.territoriesLabel, item.objectiveButton,
            new Row { Along = Align.CENTRE, Spacing = 20, Place = Place.At(Spot.LEFT, POINTS - 250, 0, 500, 100), Children = [item.pointsLabel, item.trophy, item.bonusLabel] },
        ];
        foreach (Widget part in parts)
            item.row.AddChild(part);
        return item;
    }

    public void Initialize(Player content)
    {
        player = content;
        row.IsOwn = player.game.GetLocalPlayer() == player;
        positionLabel.TextColor = row.IsOwn ? Palette.PAPER_QUIET : Palette.TEXT_FAINT;
        positionLabel.Rank = IsFinished(player) ? player.Position + 1 : 0;
        avatarView.Show(player);
        ShowName();
        medalImage.League = player.League < 0 ? null : player.League;
        territoriesLabel.Format = TextStyle.Display(68).In(row.TextColor).Centred;
        territoriesLabel.Text = player.NationsOwnedIds.Count.ToString(CultureInfo.InvariantCulture);
        objectiveButton.Active = !player.game.gameSettings.teamGame;
    }

    /// <param name="points">None while the player still fights.</param>
    public void ShowPoints(int? points, int bonus, bool isWinOfDay)
    {
        pointsLabel.Format = TextStyle.Display(68).In(points < 0 && !row.IsOwn ? Palette.WAX.Light : row.TextColor);
        pointsLabel.Text = points?.ToString("+0;−0;0", CultureInfo.InvariantCulture) ?? "–";
        trophy.Active = points is not (null or 0);
        bonusLabel.Format = TextStyle.Display(68).In(row.IsOwn ? Palette.VERDIGRIS.Dark : Palette.VERDIGRIS.Bright);
        bonusLabel.Text = bonus > 0 ? $"+{bonus}" : "";
        bonusLabel.Active = bonus > 0;
        winOfDay.Active = isWinOfDay;
    }

    public static bool IsFinished(Player player) => player.Lost || player.Won || player.Surrendered;

    private void ShowName()
    {
        bool hasClan = player.ClanName.Length > 0;
        playerNameLabel.Format = TextStyle.Display(62).In(row.TextColor) with { Ellipsis = true };
        playerNameLabel.Place = Place.At(Spot.LEFT, NAME, hasClan ? -26 : 0, NAME_WIDTH, 90);
        playerNameLabel.Text = player.LabelName;
        clanNameLabel.Active = hasClan;
        clanNameLabel.Format = TextStyle.SMALL.In(row.IsOwn ? Palette.PAPER_QUIET : Palette.TEXT_FAINT) with { Ellipsis = true };
        clanNameLabel.Place = Place.At(Spot.LEFT, NAME, 38, NAME_WIDTH, 60);
        clanNameLabel.Text = Localization.Prepare(StringUtils.RemoveTagCharacters(player.ClanName));
        winOfDay.Text = Localization.Prepare(Localization.LocalizeKey(LocKey.WIN_OF_DAY));
        winOfDay.Place = Place.At(Spot.LEFT, NAME + NAME_WIDTH - 400, 0, 400, 80);
    }
}
