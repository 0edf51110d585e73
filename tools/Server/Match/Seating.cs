namespace EmberAndOath.Server;

/// <summary>Puts users on the seats of a match, as their accounts look.</summary>
public sealed class Seating : Area
{
    private static readonly ColorType[] PLAIN_COLORS =
        [ColorType.RED, ColorType.BLUE, ColorType.GREEN, ColorType.ORANGE, ColorType.PURPLE, ColorType.CYAN, ColorType.MAGENTA];

    /// <summary>In the first of their colours that none of the other seats has.</summary>
    /// <param name="deck">Null for the deck that the user has selected.</param>
    public SlotInfo SlotFor(User user, int teamId, IEnumerable<SlotInfo> others, IEnumerable<CardType>? deck = null)
    {
        AccountInfo account = user.Account;
        DeckInfo decks = user.info.newDeckInfo;
        var slot = new SlotInfo
        {
            slotState = SlotState.HUMAN, userId = user.Id, teamId = teamId, alias = user.Alias, clanName = World.ClanOf(user)?.name ?? "",
            avatarType = account.avatarType, frameType = account.frameType, country = account.displayCountry,
            colorType = FreeColor(others, account.colorType, account.secondaryColorType),
            skinType = account.skinType, skinTypeVariant = account.skinTypeVariant, league = user.Stats.league, vip = user.IsVip,
        };
        Deal(slot, user, deck ?? decks.decks.ElementAtOrDefault(decks.selectedDeck) ?? []);
        return slot;
    }

    public static ColorType FreeColor(IEnumerable<SlotInfo> others, params ColorType[] wishes) =>
        wishes.Concat(PLAIN_COLORS).Except(others.Select(slot => slot.colorType)).First();

    /// <summary>Gives a seat those of the cards that the user owns, at their levels.</summary>
    public static void Deal(SlotInfo slot, User user, IEnumerable<CardType> deck)
    {
        slot.cards = [.. deck.Where(user.Cards.ContainsKey).Distinct().Take(Card.DECK_SLOTS)];
        slot.cardLevels = slot.cards.ConvertAll(card => user.Cards[card].level);
    }
}
