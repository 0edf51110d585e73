/*
 * Builds a CultureInfo for a language from a small table of separators, date patterns and names. A
 * lookup goes through the cache, which takes the language's row, or the English one if there is
 * none, and writes it over a copy of the invariant culture. Formatting with "d", "f" or "#,##0"
 * then picks up these values.
 */
using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>
/// How each language writes numbers and dates. The program is built without .NET's data of cultures, so this replaces it.
/// </summary>
internal static class LanguageCultures
{
    /// <summary>
    /// The separators are quoted because a bare / or : in a pattern stands for the culture's own
    /// date or time separator.
    /// </summary>
    private const string H24 = "HH':'mm", DMY = "dd'/'MM'/'yyyy", DOTTED = "dd'.'MM'.'yyyy";

    /// <summary>
    /// Has to stay above HABITS: static fields are initialized from top to bottom, and the Arabic
    /// and Persian rows copy this one.
    /// </summary>
    private static readonly Habits ENGLISH = new(",", ".", "M'/'d'/'yyyy", "dddd, MMMM d, yyyy", "h':'mm tt",
        "Sunday Monday Tuesday Wednesday Thursday Friday Saturday",
        "January February March April May June July August September October November December");

    /// <summary>
    /// English has no row and gets ENGLISH by default, as would a new language without a row.
    /// </summary>
    private static readonly Dictionary<Language, Habits> HABITS = new()
    {
        [Language.AR] = ENGLISH with
        {
            Days = "الأحد الاثنين الثلاثاء الأربعاء الخميس الجمعة السبت",
            Months = "يناير فبراير مارس أبريل مايو يونيو يوليو أغسطس سبتمبر أكتوبر نوفمبر ديسمبر",
        },
        [Language.FA] = ENGLISH with
        {
            Days = "یکشنبه دوشنبه سه\u200Cشنبه چهارشنبه پنجشنبه جمعه شنبه",
            Months = "ژانویه فوریه مارس آوریل مه ژوئن ژوئیه اوت سپتامبر اکتبر نوامبر دسامبر",
        },
        [Language.ES] = new(",", ".", DMY, "dddd, d 'de' MMMM 'de' yyyy", H24,
            "domingo lunes martes miércoles jueves viernes sábado",
            "enero febrero marzo abril mayo junio julio agosto septiembre octubre noviembre diciembre"),
        [Language.FR] = new("\u00A0", ",", DMY, "dddd d MMMM yyyy", H24,
            "dimanche lundi mardi mercredi jeudi vendredi samedi",
            "janvier février mars avril mai juin juillet août septembre octobre novembre décembre"),
        [Language.IT] = new(".", ",", DMY, "dddd d MMMM yyyy", H24,
            "domenica lunedì martedì mercoledì giovedì venerdì sabato",
            "gennaio febbraio marzo aprile maggio giugno luglio agosto settembre ottobre novembre dicembre"),
        [Language.DE] = new(".", ",", DOTTED, "dddd, d'.' MMMM yyyy", H24,
            "Sonntag Montag Dienstag Mittwoch Donnerstag Freitag Samstag",
            "Januar Februar März April Mai Juni Juli August September Oktober November Dezember"),
        [Language.PT] = new(".", ",", DMY, "dddd, d 'de' MMMM 'de' yyyy", H24,
            "domingo segunda-feira terça-feira quarta-feira quinta-feira sexta-feira sábado",
            "janeiro fevereiro março abril maio junho julho agosto setembro outubro novembro dezembro"),
        [Language.RU] = new("\u00A0", ",", DOTTED, "dddd, d MMMM yyyy 'г.'", H24,
            "воскресенье понедельник вторник среда четверг пятница суббота",
            "января февраля марта апреля мая июня июля августа сентября октября ноября декабря"),
        [Language.TR] = new(".", ",", "d'.'MM'.'yyyy", "d MMMM yyyy dddd", H24,
            "Pazar Pazartesi Salı Çarşamba Perşembe Cuma Cumartesi",
            "Ocak Şubat Mart Nisan Mayıs Haziran Temmuz Ağustos Eylül Ekim Kasım Aralık"),
        [Language.KO] = new(",", ".", "yyyy'. 'M'. 'd'.'", "yyyy'년' MMMM d'일' dddd", H24,
            "일요일 월요일 화요일 수요일 목요일 금요일 토요일",
            "1월 2월 3월 4월 5월 6월 7월 8월 9월 10월 11월 12월"),
        [Language.ID] = new(".", ",", DMY, "dddd, dd MMMM yyyy", "HH'.'mm",
            "Minggu Senin Selasa Rabu Kamis Jumat Sabtu",
            "Januari Februari Maret April Mei Juni Juli Agustus September Oktober November Desember"),
    };

    private static readonly Cache<Language, CultureInfo> CULTURES = new(12, language => Make(HABITS.GetValueOrDefault(language, ENGLISH)));

    /// <summary>Arabic and Persian write numbers and dates as English does, with their own names of days and months.</summary>
    public static CultureInfo Of(Language language) => CULTURES[language];

    private static CultureInfo Make(Habits habits)
    {
        // The invariant culture is read-only, but its clone can be changed. What isn't set below
        // stays invariant, such as AM and PM and the short names of days and months.
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.NumberFormat.NumberGroupSeparator = habits.Thousands;
        culture.NumberFormat.NumberDecimalSeparator = habits.Decimals;
        // A true minus sign, not a hyphen: -1250 in German becomes "−1.250".
        culture.NumberFormat.NegativeSign = "−";

        DateTimeFormatInfo dates = culture.DateTimeFormat;
        // "d" uses this pattern alone; "f" joins the long date and the short time with a space.
        dates.ShortDatePattern = habits.ShortDate;
        dates.LongDatePattern = habits.LongDate;
        dates.ShortTimePattern = habits.Time;
        dates.DayNames = habits.Days.Split(' ');
        // .NET demands 13 months, for calendars with a leap month, so an empty name follows the
        // twelve.
        dates.MonthNames = [.. habits.Months.Split(' '), ""];
        // .NET takes the month from these names when a pattern also has the day's number, as the
        // long dates here do. Without this line they would show English months.
        dates.MonthGenitiveNames = dates.MonthNames;
        // The cached culture outlives the call, so a caller that tries to change it gets an
        // exception.
        return CultureInfo.ReadOnly(culture);
    }

    /// <summary>
    /// Days holds seven names from Sunday on, Months twelve from January on. They are split at
    /// single spaces, so a name can't contain one, though a hyphen or a non-joiner is fine.
    /// </summary>
    private sealed record Habits(string Thousands, string Decimals, string ShortDate, string LongDate, string Time, string Days, string Months);
}
