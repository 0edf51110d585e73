namespace EmberAndOath.Client;

/// <summary>The choices in the drop-downs of the clans' search and of the form.</summary>
public static class ClanChoices
{
    /// <summary>Players can neither close a clan nor search for closed ones.</summary>
    public static readonly ClanJoinType[] JOIN_TYPES = [ClanJoinType.OPEN, ClanJoinType.INVITE_ONLY];
    public static readonly ClanLanguage[] LANGUAGES =
        [.. Enum.GetValues<ClanLanguage>().Where(language => language > ClanLanguage.UNSUPPORTED)];

    public static Choice[] JoinTypes => [new(Localization.Say(LocKey.OPEN)), new(Localization.Say(LocKey.JOIN_REQUEST))];

    /// <summary>The name of each language is written in that language.</summary>
    public static Choice[] Languages => [.. LANGUAGES.Select(language => new Choice(PlayerText.Line(language.GetName())))];
}
