/*
 * Fills the seats in the settings, shows them, and changes them in place as the player clicks.
 * Open seats the player first and then the computers; SetCpu and SetOpen alter one slot and have
 * the view redraw it. StartMatch stores the states of the seats, from which the next Open restores
 * the computers.
 */
namespace EmberAndOath.Client;

/// <summary>The lobby of a match against computer players. At first, it has the same seats as the last time.</summary>
public sealed class OfflineLobbyViewController() : UIViewController<OfflineLobbyView>(LobbyLayout.Build), ITitleProvider
{
    private const int USUAL_PLAYERS = 4;

    /// <summary>The settings of the match. Set them before the lobby opens.</summary>
    public GameSettings GameSettings { get; set; } = null!;

    public override void Open()
    {
        base.Open();
        // The player goes first so that FindFreeColor sees his colour as taken when the computers
        // choose theirs.
        SeatPlayer();
        for (int seat = 1; seat < GameSettings.slotInfos.Length; seat++)
        {
            // With no stored state, seats 1 to 3 get a computer and those from 4 on do not.
            SlotState usual = seat < USUAL_PLAYERS ? SlotState.CPU : SlotState.OPEN;
            if (PersistentData.GetInt(Variables.GAME_OPTIONS_SLOT_STATE + seat, (int)usual) == (int)SlotState.CPU)
                SeatComputer(seat);
        }

        view.Show(GameSettings);
    }

    public string GetTitle() => PlayerText.Quote(GameSettings.gameName);

    public void SetCpu(int slotIndex)
    {
        SeatComputer(slotIndex);
        view.UpdateItem(slotIndex, GameSettings.slotInfos[slotIndex]);
    }

    public void SetOpen(int slotIndex)
    {
        GameSettings.slotInfos[slotIndex].SetOpen();
        view.UpdateItem(slotIndex, GameSettings.slotInfos[slotIndex]);
    }

    public void StartMatch()
    {
        if (!GameSettings.HasOpponents())
            return;

        // Seat 0 is left out since it is the player's. The states are stored only here, so changes
        // in a lobby that is left without a start are not remembered.
        for (int seat = 1; seat < GameSettings.slotInfos.Length; seat++)
            PersistentData.SetInt(Variables.GAME_OPTIONS_SLOT_STATE + seat, (int)GameSettings.slotInfos[seat].slotState);
        PersistentData.Save();
        MatchLoader.LoadOfflineMatch(GameSettings);
    }

    protected override void Connect() => view.BindController(StartMatch, SetOpen, SetCpu);

    private void SeatPlayer()
    {
        SlotInfo seat = GameSettings.slotInfos[0];
        if (InformationController.SignedInUser is { } user)
        {
            seat.SetHuman(user, "", user.accountInfo.colorType.Value, DeckUtils.GetBattleDeckCards(), 0);
            return;
        }

        seat.SetHuman(InformationController.GetPracticeName(), InformationController.GetPracticeAvatar(),
            InformationController.GetPracticeColor(), InformationController.GetPracticeSkin(),
            InformationController.GetPracticeSkinVariant(), DeckUtils.GetOfflineDeck());
        seat.country = InformationController.GetPracticeCountry();
        seat.league = 0;   // the first league, as for the computer players
    }

    private void SeatComputer(int slotIndex)
    {
        // The persona follows from the index, so a seat gets the same one each time. The first
        // argument of SetCpu is a negative number that differs by seat: -2 for seat 1, -4 for seat
        // 3.
        var persona = (AIPlayer)slotIndex;
        List<CardType> deck = persona.GetCardDeck((AIDifficulty)GameSettings.difficulty);
        GameSettings.slotInfos[slotIndex].SetCpu(-(slotIndex + 1), persona.GetName(), persona.GetAvatar(), persona.GetCountry(),
            FindFreeColor(), persona.GetSkin(), league: 0, deck, deck.ConvertAll(card => card.GetMaxLevel()));
    }

    /// <summary>
    /// Takes the lowest colour above NEUTRAL that no occupied seat has. Colours left over in other
    /// seats don't count, and NEUTRAL is the answer when none is free.
    /// </summary>
    private ColorType FindFreeColor()
    {
        IEnumerable<ColorType> taken = GameSettings.slotInfos.Where(slot => slot.slotState is SlotState.HUMAN or SlotState.CPU)
            .Select(slot => slot.colorType);
        return Enum.GetValues<ColorType>().Where(color => color > ColorType.NEUTRAL).Except(taken).FirstOrDefault(ColorType.NEUTRAL);
    }
}
