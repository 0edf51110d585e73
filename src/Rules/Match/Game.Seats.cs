using System.Runtime.Serialization;

namespace EmberAndOath.Rules;

/// <summary>The link between the players of a match and the seats in its settings.</summary>
public sealed partial class Game
{
    /// <summary>Gives every player the name and looks from its seat.</summary>
    public void RefreshPlayerSlotInfo()
    {
        foreach (var player in Players)
            player.TakeSeat(this, gameSettings.GetUserSlot(player.UserId)
                ?? throw new InvalidDataException($"Player {player.UserId} has no seat in the settings of the match"));
    }

    /// <summary>Copies the cards that the players have in the match into their seats.</summary>
    public void UpdateGameSettingsCards()
    {
        foreach (var player in Players)
        {
            if (gameSettings.GetUserSlot(player.UserId) is not { } slot)
                continue;
            slot.cards = player.Cards.ConvertAll(card => card.Type);
            slot.cardLevels = player.Cards.ConvertAll(card => card.Level);
        }
    }

    /// <summary>Marks the players of computer seats, because a saved state doesn't contain the marks.</summary>
    public void MarkComputerPlayers()
    {
        foreach (var player in Players)
            player.isAiControlled = gameSettings.GetUserSlot(player.UserId)?.slotState == SlotState.CPU;
    }

    [OnDeserialized]
    private void Restore(StreamingContext context) => RefreshPlayerSlotInfo();
}
