/*
 * Fills one player's row in the information modal. Build creates the widgets and the card pool
 * once and places them at fixed offsets; Initialize then writes a player into them and can run
 * again for another one. Territories and troops are counted from visible nations only, while
 * energy and cards are taken straight from the player.
 */
namespace EmberAndOath.Client;

/// <summary>One player's row: his territories and troops as far as the viewer can see them, his energy and his cards.</summary>
public sealed class InfoPlayerItem : Component, IPoolObject<Player>
{
    /// <summary>
    /// Left edges of the columns, except CARD_STEP and GAP. A number's width is the distance to the
    /// next column less the gap: for territories 1108 - 886 - 20 = 202.
    /// </summary>
    private const float MEDAL = 705, HANDICAP = 836, NATIONS = 886, TROOPS = 1108, ENERGY = 1374, CARDS = 1570, CARD_STEP = 186, GAP = 20;

    private readonly PlayerRow row = new();
    private readonly Medal medalImage = new() { Place = Place.At(Spot.LEFT, MEDAL, 0, 170, 170) };
    private readonly Badge handicapLabel = new() { IsGain = true, Place = Place.At(Spot.TOP_LEFT, HANDICAP, 26) };
    private readonly InfoNumber nationsLabel = new() { Symbol = "Map", Place = Place.Left(TROOPS - NATIONS - GAP, NATIONS) };
    private readonly InfoNumber troopsLabel = new() { Symbol = "Attack", Place = Place.Left(ENERGY - TROOPS - GAP, TROOPS) };
    private readonly InfoNumber energyLabel = new() { Place = Place.Left(CARDS - ENERGY - GAP, ENERGY) };
    private readonly PlayerMenuButton menuButton = new() { Place = Place.At(Spot.RIGHT, 24, 0) };
    private ObjectPool<InfoPlayerCardItem, Card> cardPool = null!;

    /// <summary>
    /// InfoViewController finds the row of a player by this reference, so it must be the same
    /// object that the pool was given.
    /// </summary>
    public Player player = null!;

    public static InfoPlayerItem Build()
    {
        var item = new InfoPlayerItem();
        item.row.SceneObject.Add(item);
        // Taking the card's width off the step leaves the space between two cards, so their left
        // edges stand CARD_STEP apart whatever the hexagon's width is.
        var cardContainer = new Row { Spacing = CARD_STEP - InfoPlayerCardItem.WIDTH, Place = Place.Fill(CARDS, 0, 0, 16) }
            .Pool(out item.cardPool, InfoPlayerCardItem.Build);
        Widget[] parts =
            [item.medalImage, item.handicapLabel, item.nationsLabel, item.troopsLabel, item.energyLabel, cardContainer, item.menuButton];
        foreach (Widget part in parts)
            item.row.AddChild(part);
        return item;
    }

    public void Initialize(Player content)
    {
        player = content;
        row.Show(player);
        // A negative league means that there is none to show, so the medal gets null.
        medalImage.League = player.League < 0 ? null : player.League;
        // A handicap of 3 reads "+3"; zero or less leaves the badge's text empty, which also
        // clears what a reused row showed before.
        handicapLabel.Text = player.Handicap > 0 ? Formats.Write($"+{player.Handicap}") : "";
        ShowNumbers();
        GameSettings settings = player.game.gameSettings;
        // Adding a friend is offered in team games and in games with exactly two occupied slots.
        menuButton.Show(player, showProfile: false, allowAddFriend: settings.teamGame || settings.GetOccupiedSlots() == 2);
        // Cards that transfer a territory are left out of the hand shown here.
        cardPool.Set(player.Cards.Where(card => card.Type != CardType.TRANSFER_TERRITORY));
    }

    private void ShowNumbers()
    {
        Game game = player.game;
        bool isInFog = game.gameSettings.fogType != FogType.NONE;
        // Both numbers come from this one list, so hidden nations add neither to the territories
        // nor to the troops. With fog, the eye appears even if nothing happens to be hidden, since
        // the row can't tell the viewer otherwise.
        List<Nation> seen = game.Map.GetNations(player.NationsOwnedIds).FindAll(nation => nation.IsVisible(null));
        nationsLabel.Show(seen.Count, row, isPartial: isInFog);
        troopsLabel.Show(seen.Sum(nation => nation.Troops), row, isPartial: isInFog);
        energyLabel.Show(player.Energy, row);
    }
}
