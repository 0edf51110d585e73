namespace EmberAndOath.Client;

/// <summary>What the drop-downs of the search and of the form offer.</summary>
public static class ClanChoices
{
    /// <summary>No clan can be closed, or be searched for as closed.</summary>
    public static readonly ClanJoinType[] JOIN_TYPES = [ClanJoinType.OPEN, ClanJoinType.INVITE_ONLY];
    public static readonly ClanLanguage[] LANGUAGES =
        [.. Enum.GetValues<ClanLanguage>().Where(language => language > ClanLanguage.UNSUPPORTED)];

    public static Choice[] JoinTypes => [new(Localization.Say(LocKey.OPEN)), new(Localization.Say(LocKey.JOIN_REQUEST))];

    /// <summary>Each in its own script and direction.</summary>
    public static Choice[] Languages => [.. LANGUAGES.Select(language => new Choice(PlayerText.Line(language.GetName())))];
}
