namespace EmberAndOath.Client;

/// <summary>The decks that are stored on this device: five for battle, one of them selected, and one for practice.</summary>
public static class StoredDecks
{
    private const string BATTLE_SLOT = "DECK_V4_{0}_{1}";
    private const string BATTLE_NAME = "DECK_NAME_{0}";
    private const string OFFLINE_SLOT = "OFFLINE_DECK_{0}_{1}";

    // Mostly cheap and simple cards for the first rounds, and an expensive one.
    private static readonly CardType[] FIRST_PRACTICE_DECK =
    [
        CardType.AIR_RAID, CardType.REINFORCEMENTS, CardType.ARTILLERY, CardType.MINEFIELD,
        CardType.PARATROOPERS, CardType.FLAK_TOWER, CardType.NUCLEAR_BOMB, CardType.BLITZKRIEG,
    ];

    extension(DeckUtils)
    {
        public static int GetSelectedDeck() => PersistentData.GetInt(Variables.SELECTED_DECK, 0);

        public static void SetSelectedDeck(int deck)
        {
            PersistentData.SetInt(Variables.SELECTED_DECK, deck);
            SaveChange();
        }

        public static List<CardType> GetBattleDeckCards() => Supported(ReadSlots(BATTLE_SLOT, DeckUtils.GetSelectedDeck()));

        public static void SetBattleDeckCards(IReadOnlyList<CardType> cards)
        {
            WriteSlots(BATTLE_SLOT, DeckUtils.GetSelectedDeck(), cards);
            SaveChange();
        }

        /// <summary>Returns false if the selected deck is full or already has the card.</summary>
        public static bool TryAddCardToDeck(CardType card)
        {
            List<CardType> cards = DeckUtils.GetBattleDeckCards();
            if (cards.Count >= Card.DECK_SLOTS || cards.Contains(card))
                return false;
            DeckUtils.SetBattleDeckCards([.. cards, card]);
            return true;
        }

        /// <summary>All slots as they are stored, including empty ones, for comparison with the server's decks.</summary>
        public static List<List<CardType>> GetAllBattleDecksCards() =>
            [.. Enumerable.Range(0, Constants.MAX_DECKS).Select(deck => ReadSlots(BATTLE_SLOT, deck))];

        public static void SetAllBattleDecksCards(IReadOnlyList<IReadOnlyList<CardType>> decks)
        {
            for (int deck = 0; deck < decks.Count; deck++)
                WriteSlots(BATTLE_SLOT, deck, decks[deck]);
            SaveChange();
        }

        /// <summary>Whether decks are stored on this device; the selection alone doesn't count.</summary>
        public static bool HasBattleDecks() =>
            Enumerable.Range(0, Constants.MAX_DECKS).Any(deck => PersistentData.HasKey(string.Format(BATTLE_SLOT, deck, 0)));

        /// <summary>When cards or selection last changed on this device.</summary>
        public static long GetModificationTime() => PersistentData.GetLong(Variables.DECK_CHANGE_TIME, 0);

        /// <summary>The name given on this device, or else on another one, or else the deck's number, counted from 1.</summary>
        public static string GetBattleDeckName(int deck)
        {
            string key = string.Format(BATTLE_NAME, deck);
            string number = (deck + 1).ToString();
            if (PersistentData.HasKey(key))
                return PersistentData.GetString(key, number);

            string? nameOnServer = InformationController.SignedInUser?.newDeckInfo.deckNames.ElementAtOrDefault(deck);
            return string.IsNullOrEmpty(nameOnServer) ? number : nameOnServer;
        }

        public static List<string> GetBattleDeckNames() =>
            [.. Enumerable.Range(0, Constants.MAX_DECKS).Select(DeckUtils.GetBattleDeckName)];

        public static void SetBattleDeckName(int deck, string name)
        {
            PersistentData.SetString(string.Format(BATTLE_NAME, deck), name);
            PersistentData.Save();
        }

        /// <summary>The deck for practice. At first, it is a copy of the selected battle deck, or a fixed deck if that is empty.</summary>
        public static List<CardType> GetOfflineDeck()
        {
            List<CardType> slots = ReadSlots(OFFLINE_SLOT, 0);
            if (slots.Exists(card => card != CardType.NONE))
                return Supported(slots);
            List<CardType> cards = DeckUtils.GetBattleDeckCards() is { Count: > 0 } battleDeck ? battleDeck : [.. FIRST_PRACTICE_DECK];
            DeckUtils.SetOfflineDeck(cards);
            return cards;
        }

        public static void SetOfflineDeck(IReadOnlyList<CardType> cards)
        {
            WriteSlots(OFFLINE_SLOT, 0, cards);
            PersistentData.Save();
        }
    }

    private static List<CardType> Supported(List<CardType> cards) => cards.FindAll(card => !DeckUtils.UNSUPPORTED_CARDS.Contains(card));

    private static List<CardType> ReadSlots(string key, int deck) =>
        [.. Enumerable.Range(0, Card.DECK_SLOTS).Select(slot => (CardType)PersistentData.GetInt(string.Format(key, deck, slot), 0))];

    private static void WriteSlots(string key, int deck, IReadOnlyList<CardType> cards)
    {
        for (int slot = 0; slot < Card.DECK_SLOTS; slot++)
            PersistentData.SetInt(string.Format(key, deck, slot), slot < cards.Count ? (int)cards[slot] : 0);
    }

    private static void SaveChange()
    {
        PersistentData.SetLong(Variables.DECK_CHANGE_TIME, ServerClock.Now);
        PersistentData.Save();
    }
}
