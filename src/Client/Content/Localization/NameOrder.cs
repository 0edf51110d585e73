namespace EmberAndOath.Client;

/// <summary>
/// Sorts names as a dictionary of the player's language does: <c>OrderBy(friend => friend.alias, NameOrder.Current)</c>.
/// Accents only decide between names that are otherwise alike. Case doesn't count.
/// </summary>
public sealed class NameOrder(Language language) : IComparer<string?>
{
    private const string ACCENTED = "àáâãäåāąçćčďèéêëēęěğìíîïıłñńňòóôõöøőřśşšßťùúûüůűýÿźżžёіأإآيك";
    private const string PLAIN = "aaaaaaaacccdeeeeeeegiiiiilnnnooooooorsssstuuuuuuyyzzzеиااایک";

    private const string PERSIAN = "بپجچزژقکقگوهوی";

    /// <summary>Pairs of letters. The second one has its own place in the alphabet, right after the first one.</summary>
    private readonly string following = language switch
    {
        Language.ES => "nñ",
        Language.TR => "cçgğhıoösşuü",
        Language.FA => PERSIAN,
        _ => "",
    };

    public static NameOrder Current => new(Localization.SelectedLanguage);

    public int Compare(string? x, string? y)
    {
        x ??= "";
        y ??= "";
        for (int i = 0; i < Math.Min(x.Length, y.Length); i++)
        {
            int difference = PlaceOf(x[i]) - PlaceOf(y[i]);
            if (difference != 0)
                return difference;
        }

        return x.Length != y.Length ? x.Length - y.Length : string.Compare(x, y, StringComparison.OrdinalIgnoreCase);
    }

    private int PlaceOf(char letter)
    {
        letter = letter == 'İ' ? 'i' : letter == 'I' && language == Language.TR ? 'ı' : char.ToLowerInvariant(letter);
        for (int i = 1; i < following.Length; i += 2)
        {
            if (following[i] == letter)
                return following[i - 1] * 32 + i;
        }

        int accented = ACCENTED.IndexOf(letter);
        return (accented >= 0 ? PLAIN[accented] : letter) * 32;
    }
}
