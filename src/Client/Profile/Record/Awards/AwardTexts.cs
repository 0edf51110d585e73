/*
 * Turns the type and metadata of an award into the three strings that its tile shows. Of reads the
 * numbers first and then picks a pattern by type: seasons are named by their number, tournaments
 * and eliminations by event and serie. The metadata counts from 0, so 1 is added to each number
 * written here, while the position goes unchanged to StringUtils.
 */
using Newtonsoft.Json.Linq;
using static EmberAndOath.Rules.AwardType;

namespace EmberAndOath.Client;

/// <summary>The texts of an award, which still have to be prepared for a label. A text that the award doesn't have is empty.</summary>
public readonly record struct AwardTexts(string Title, string Subtitle, string Place)
{
    public static AwardTexts Of(UserAward award)
    {
        int position = NumberOf(award, "position");
        string season = Formats.Write($"{Text(LocKey.SEASON)} {NumberOf(award, "season") + 1}");
        string leagues = Localization.Fill(LocKey.LEAGUES_X_TO_Y, NumberOf(award, "minLeague") + 1, NumberOf(award, "maxLeague") + 1);
        // The elimination ranges rely on the numeric order of AwardType, so a value inserted
        // between two bounds takes the texts of that event. A type without a case gets three empty
        // strings.
        return award.awardType switch
        {
            SEASON => new(season, "", StringUtils.GetSeasonPositionText(position)),
            CLAN_SEASON => new(season, "", $"{Text(LocKey.CLAN)} {StringUtils.GetSeasonPositionText(position)}"),
            TOURNAMENT => Tournament(LocKey.GAME_EVENT_NAME_TOURNAMENT),
            TOURNAMENT_2V2 => Tournament(LocKey.GAME_EVENT_NAME_TOURNAMENT_2V2),
            MAX_CARDS => Tournament(LocKey.GAME_EVENT_NAME_MAX_CARDS),
            >= ELIMINATION_1V1 and <= ELIMINATION_1V1_NOOBS => Elimination(LocKey.GAME_EVENT_NAME_ELIMINATION_1V1, ELIMINATION_1V1),
            >= ELIMINATION_2V2 and <= ELIMINATION_2V2_NOOBS => Elimination(LocKey.GAME_EVENT_NAME_ELIMINATION_2V2, ELIMINATION_2V2),
            >= ELIMINATION_3V3 and <= ELIMINATION_3V3_PRO => Elimination(LocKey.GAME_EVENT_NAME_ELIMINATION_3V3, ELIMINATION_3V3),
            MAX_CARDS_DRAFT => Elimination(LocKey.GAME_EVENT_NAME_MAX_CARDS_DRAFT, MAX_CARDS_DRAFT),
            _ => new("", "", ""),
        };

        // A serie of 4 is written as "#5". Only the number is wrapped, so it keeps its
        // left-to-right order inside a right-to-left title.
        string Numbered(LocKey name) => $"{Text(name)} {Localization.WrapInLtr(Formats.Write($"#{NumberOf(award, "serie") + 1}"))}";

        AwardTexts Tournament(LocKey name) => new(Numbered(name), "", StringUtils.GetTournamentPositionText(position));

        // The type passed as forAllLeagues gets no subtitle. The others in its range show their
        // leagues, so minLeague 0 and maxLeague 2 are given as 1 and 3.
        AwardTexts Elimination(LocKey name, AwardType forAllLeagues) =>
            new(Numbered(name), award.awardType == forAllLeagues ? "" : leagues, StringUtils.GetEliminationPositionText(position));
    }

    /// <summary>Reads a number from the award's metadata. Positions, seasons and series count from 0; a missing number is 0 too.</summary>
    public static int NumberOf(UserAward award, string name) =>
        award.metadata[name] is JValue { Value: long number } ? int.CreateSaturating(number) : 0;

    private static string Text(LocKey key) => Localization.LocalizeKey(key);
}
