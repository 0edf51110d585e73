namespace EmberAndOath.Client;

/// <summary>The languages of the interface. The name is stored and sent; in small letters it names the files.</summary>
public enum Language
{
    EN,
    ES,
    FR,
    IT,
    DE,
    AR,
    PT,
    RU,
    TR,
    FA,
    KO,
    ID,
}

public enum LanguageDirection
{
    LeftToRight,
    RightToLeft,
}
