/*
 * Names clan languages; except for NONE and UNSUPPORTED, each constant needs one of the same name
 * in Language, because Enum.Parse throws when it finds none.
 */
namespace EmberAndOath.Client;

public static class ClanLanguageExtensions
{
    extension(ClanLanguage type)
    {
        /// <summary>The language's name in that language itself.</summary>
        public string GetName() => type switch
        {
            ClanLanguage.NONE => Localization.LocalizeKey(LocKey.CLAN_LANGUAGE_ANY),
            ClanLanguage.UNSUPPORTED => Localization.LocalizeKey(LocKey.CLAN_LANGUAGE_UNSUPPORTED),
            _ => Localization.GetStringIn(Enum.Parse<Language>(type.ToString()), nameof(LocKey.LANGUAGE_NAME_LOCALIZED)),
        };
    }
}
