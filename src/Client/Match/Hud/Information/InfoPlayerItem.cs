namespace EmberAndOath.Client;

/// <summary>One player's line: what he holds, as far as the viewer can see it, and the cards in his hand.</summary>
public sealed class InfoPlayerItem : Component, IPoolObject<Player>
{
    private const float MEDAL = 710, HANDICAP = 836, NUMBERS = 950, NUMBER_STEP = 210, CARDS = 1620, CARD_STEP = 190;

    private readonly PlayerRow row = new();
    private readonly Medal medalImage = new() { Place = Place.At(Spot.LEFT, MEDAL, 0, 170, 170) };
    private readonly Badge handicapLabel = new() { IsGain = true, Place = Place.At(Spot.TOP_LEFT, HANDICAP, 26) };
    private readonly InfoNumber nationsLabel = new() { Symbol = "Map" }, troopsLabel = new() { Symbol = "Attack" }, energyLabel = new() { Symbol = "Energy" };
    private ObjectPool<InfoPlayerCardItem, Card> cardPool = null!;

    public Player player = null!;

    public static InfoPlayerItem Build()
    {
        var item = new InfoPlayerItem();
        item.row.SceneObject.Add(item);
        item.row.AddChild(item.medalImage);
        item.row.AddChild(item.handicapLabel);
        InfoNumber[] numbers = [item.nationsLabel, item.troopsLabel, item.energyLabel];
        for (int i = 0; i < numbers.Length; i++)
        {
            numbers[i].Place = Place.Left(NUMBER_STEP, NUMBERS + i * NUMBER_STEP);
            item.row.AddChild(numbers[i]);
        }

        item.row.AddChild(new Row { Spacing = CARD_STEP - InfoPlayerCardItem.WIDTH, Place = Place.Fill(CARDS, 0, 0, 16) }.Pool(out item.cardPool, InfoPlayerCardItem.Build));
        return item;
    }

    public void Initialize(Player content)
    {
        player = content;
        row.Show(player);
        medalImage.League = player.League < 0 ? null : player.League;
        handicapLabel.Text = player.Handicap > 0 ? $"+{player.Handicap}" : "";
        ShowNumbers();
        cardPool.Set(player.Cards.Where(card => card.Type != CardType.TRANSFER_TERRITORY));
    }

    private void ShowNumbers()
    {
        Game game = player.game;
        bool isInFog = game.gameSettings.fogType != FogType.NONE;
        List<Nation> seen = game.Map.GetNations(player.NationsOwnedIds).FindAll(nation => nation.IsVisible(null));
        nationsLabel.Show(seen.Count, row, isPartial: isInFog);
        troopsLabel.Show(seen.Sum(nation => nation.Troops), row, isPartial: isInFog);
        energyLabel.Show(player.Energy, row);
    }
}
