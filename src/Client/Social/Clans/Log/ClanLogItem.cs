/*
 * Turns an entry of the clan's history into a row with a symbol, a sentence and a date. Initialize
 * picks the symbol by the type of event, and Sentence builds the text from the entry's loose JSON
 * data. That data may lack a person or a role, so the helpers read it defensively and fall back to
 * a question mark or to no role.
 */
using Newtonsoft.Json.Linq;
using static EmberAndOath.Rules.ClanLogType;

namespace EmberAndOath.Client;

/// <summary>One event of the clan's history, as a sentence with its date.</summary>
public sealed class ClanLogItem : ListRow, IPoolObject<ClanLog>
{
    private const string UNKNOWN_PLAYER = "?";

    public readonly Caption nameLabel = new() { Format = TextStyle.LEAD, LocalizesAlignment = true, Grow = 1, Width = 0 };
    public readonly Label dateLabel = new() { Format = TextStyle.BODY.In(Palette.TEXT_FAINT).AtRight, Width = 400 };

    private readonly SymbolImage symbol = new() { Size = 80 };

    public ClanLogItem()
    {
        Height = 136;
        Touchable = false;
        Cells = [symbol, nameLabel, dateLabel];
    }

    /// <summary>
    /// Inserts the text as it stands into markup, so a player's name has to go through
    /// PlayerText.Quote first, as AliasOf does.
    /// </summary>
    public static string WrapInColor(string text) => $"<color=#a69f8d>{text}</color>";

    /// <summary>
    /// Sets all the parts that vary, since a pooled row still holds those of its last entry. A type
    /// unknown here gets the book symbol and an empty sentence.
    /// </summary>
    public void Initialize(ClanLog clanLog)
    {
        nameLabel.Text = Sentence(clanLog);
        dateLabel.Text = Formats.Date(clanLog.creationDate);
        (symbol.Symbol, symbol.Color) = clanLog.type switch
        {
            CLAN_CREATED => ("Flame", Palette.EMBER.Bright),
            CLAN_UPDATED => ("Edit", Palette.BRASS.Bright),
            USER_JOINED or USER_JOINED_BY_INVITATION => ("Plus", Palette.VERDIGRIS.Bright),
            USER_LEFT or USER_REMOVED => ("Exit", Palette.WAX.Bright),
            USER_ROLE_CHANGED => ("Crown", Palette.BRASS.Bright),
            _ => ("Book", Palette.TEXT_FAINT),
        };
    }

    private static string Sentence(ClanLog entry)
    {
        // Stays null if nobody is named, because the sentence for a joining player depends on
        // that. The question mark is put in only for the text.
        string? actor = AliasOf(entry.data["byUser"]);
        string plainUser = AliasOf(entry.data["user"]) ?? UNKNOWN_PLAYER;
        string user = WrapInColor(plainUser), by = WrapInColor(actor ?? UNKNOWN_PLAYER);
        // The arm for a missing actor must stand before the two for joining, or it would never be
        // reached. Without an actor, both ways of joining read as a plain joining; with one, the
        // sentence names who accepted or invited the player. In a change of role the player's name
        // stays uncoloured, and the colour goes to the role and the actor.
        return entry.type switch
        {
            CLAN_CREATED => Localization.Say(LocKey.CLAN_CREATED, user),
            CLAN_UPDATED => Localization.Say(LocKey.CLAN_UPDATED, user),
            USER_JOINED or USER_JOINED_BY_INVITATION when actor is null => Localization.Say(LocKey.USER_JOINED_CLAN, user),
            USER_JOINED => Localization.Say(LocKey.USER_JOINED_CLAN_ACCEPTED_BY, user, by),
            USER_JOINED_BY_INVITATION => Localization.Say(LocKey.USER_JOINED_CLAN_INVITED_BY, user, by),
            USER_LEFT => Localization.Say(LocKey.USER_LEFT_CLAN, user),
            USER_REMOVED => Localization.Say(LocKey.USER_REMOVED_CLAN, user, by),
            USER_ROLE_CHANGED => Localization.Say(LocKey.USER_ROLE_CHANGED, plainUser, WrapInColor(RoleName(entry.data["clanRole"])), by),
            _ => "",
        };
    }

    /// <summary>
    /// Gives null if the person isn't a JSON object, has no alias or has a JSON null as alias. An
    /// alias of another simple type, such as the number 42, becomes the text 42.
    /// </summary>
    private static string? AliasOf(JToken? person) =>
        (person as JObject)?["alias"] is JValue { Value: { } alias } ? PlayerText.Quote($"{alias}") : null;

    /// <summary>
    /// The role may be the name of an enum member, in exact case, or its number. A missing or
    /// unreadable one becomes NONE, so the sentence still gets a word.
    /// </summary>
    private static string RoleName(JToken? role) =>
        Localization.LocalizeKey((Enum.TryParse($"{role}", out ClanRole known) ? known : ClanRole.NONE).GetNameKey());
}
