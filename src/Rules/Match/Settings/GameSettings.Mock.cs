/*
 * Builds ready-made settings for a team match with two seats, a human in team 0 against a computer
 * player in team 1. Each call creates new objects, so a caller can change the result without
 * touching another one. Fields that aren't set keep their defaults: luckModifier stays 0, which
 * HasPossibleLuck accepts, and initialTerritories stays 0, which deals the whole map.
 */
namespace EmberAndOath.Rules;

public sealed partial class GameSettings
{
    /// <summary>A small match to start the match screen with while developing it.</summary>
    public static GameSettings CreateMockGameSettings() => new()
    {
        gameName = "Mock Game",
        mapType = MapType.EUROPEAN_THEATER,
        initialReinforcementCount = 8,
        initialTroopCountPerNation = 1,
        troopsPerNation = 0.5f,
        minReinforcementCount = 2,
        maxAttackRounds = 10,
        turnDuration = 75,
        difficulty = (int)AIDifficulty.HARD,
        objectives = true,
        teamGame = true,
        teamAmount = 2,
        teamPlayerAmount = 2,
        slotInfos =
        [
            new SlotInfo
            {
                // The two seats need different user ids, since GetUserSlot returns the first match
                // and RoundMerge looks up planned actions by user id. In each seat cardLevels runs
                // parallel to cards, so a card added in the middle needs its level at the same
                // position.
                slotState = SlotState.HUMAN,
                userId = 1,
                alias = "Player 1",
                teamId = 0,
                avatarType = AvatarType.WINTER,
                colorType = ColorType.WINTER,
                skinType = SkinType.WINTER,
                skinTypeVariant = "CB_ES",
                cards =
                [
                    CardType.BUNKER, CardType.DEFENSE_BONUS, CardType.MEDIC, CardType.ROCKETS,
                    CardType.PARATROOPERS, CardType.BLITZKRIEG, CardType.AIR_TRANSPORT, CardType.KAMIKAZE,
                ],
                cardLevels = [1, 1, 1, 1, 1, 1, 1, 1],
            },
            new SlotInfo
            {
                slotState = SlotState.CPU,
                userId = -1,
                alias = "change me",
                teamId = 1,
                avatarType = AvatarType.AK47,
                colorType = ColorType.ORCS,
                skinType = SkinType.UK,
                cards =
                [
                    CardType.AIR_RAID, CardType.KILL_THE_GENERAL, CardType.REINFORCEMENTS,
                    CardType.FORCED_ALIANCE, CardType.KAMIKAZE, CardType.PARATROOPERS,
                ],
                cardLevels = [1, 1, 1, 1, 1, 1],
            },
        ],
    };
}
