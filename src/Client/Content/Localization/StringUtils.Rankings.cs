/*
 * Turns places, round numbers and team ids into localized names, or for teams into the key of one.
 * Places 0 to 2 take the podium names, and later places fall into ever wider groups. Elimination
 * rounds are first expressed as a number of players, a power of two, which GetRoundOf then names.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The names of places, which count from 0, and of rounds and teams.</summary>
public static class RankingTexts
{
    private static readonly LocKey[] PODIUM = [LocKey.WINNER, LocKey.SECOND_PLACE, LocKey.THIRD_PLACE];

    extension(StringUtils)
    {
        public static string GetSeasonPositionText(int position) => position switch
        {
            >= 0 and < 3 => Localization.LocalizeKey(PODIUM[position]),
            < 10 => Localization.Fill(LocKey.TOP_PLAYERS, 10),
            < 100 => Localization.Fill(LocKey.TOP_PLAYERS, 100),
            _ => "",
        };

        // The first matching arm wins, so place 9 is in the top 10, place 10 in the top 50 and
        // place 50 a finalist.
        public static string GetTournamentPositionText(int position) => position switch
        {
            -1 => "",
            >= 0 and < 3 => Localization.LocalizeKey(PODIUM[position]),
            < 10 => Localization.Fill(LocKey.TOP_PLAYERS, 10),
            < 50 => Localization.Fill(LocKey.TOP_PLAYERS, 50),
            _ => Localization.LocalizeKey(LocKey.FINALIST),
        };

        /// <summary>The name of the round that a player has reached in an elimination event.</summary>
        public static string GetEliminationPositionText(int position) => position switch
        {
            -1 => "",
            0 => Localization.LocalizeKey(LocKey.WINNER),
            _ => GetRoundOf((int)BitOperations.RoundUpToPowerOf2((uint)position + 1)),
        };

        // Rounds count from 0: of 3 rounds, round 0 gives 2 << 2 = 8 players and round 2 gives 2.
        // Math.Max keeps a round past the last one at the final.
        public static string GetEliminationRoundName(int round, int roundCount) =>
            GetRoundOf(2 << Math.Max(0, roundCount - round - 1));

        public static LocKey GetTeamName(int teamId) => teamId switch
        {
            0 => LocKey.TEAM_A,
            1 => LocKey.TEAM_B,
            2 => LocKey.TEAM_C,
            _ => throw new ArgumentException($"Non localized teamId name: {teamId}"),
        };
    }

    /// <summary>
    /// Place 1 arrives here as 2, places 2 and 3 as 4, and places 4 to 7 as 8.
    /// </summary>
    private static string GetRoundOf(int players) => players switch
    {
        2 => Localization.LocalizeKey(LocKey.FINAL),
        4 => Localization.LocalizeKey(LocKey.SEMIFINALS),
        8 => Localization.LocalizeKey(LocKey.QUARTERFINALS),
        _ => Localization.Fill(LocKey.ROUND_OF_X, players),
    };
}
