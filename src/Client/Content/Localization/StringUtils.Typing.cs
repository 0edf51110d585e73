using System.Globalization;
using System.Net.Mail;

namespace EmberAndOath.Client;

/// <summary>What players may type, and how numbers and names are laid out for them.</summary>
public static class TypedTexts
{
    private const char FIRST_PERSIAN_DIGIT = '\u06F0';

    extension(StringUtils)
    {
        /// <summary>For the fields of names and chats: refuses, with '\0', what a label could take for a tag.</summary>
        public static char ValidateInput(string text, int index, char addedChar) =>
            addedChar is '<' or '>' or '{' or '}' or '\\' ? '\0' : addedChar;

        /// <summary>Two lines of about the same length. The second one is empty for a single word.</summary>
        public static (string First, string Second) SplitSentence(string text)
        {
            string[] words = text.Split(' ');
            int end = 1;                // of the first line
            int start = words.Length;   // of the second line
            string first = words[0];
            string second = "";
            while (end < start)
            {
                if (second.Length < first.Length)
                {
                    start--;
                    second = second.Length == 0 ? words[start] : $"{words[start]} {second}";
                }
                else
                {
                    first += $" {words[end]}";
                    end++;
                }
            }

            return (first, second);
        }

        public static string ToPersianNumber(int value) => string.Concat(value.ToString("#,##0", CultureInfo.CurrentCulture)
            .Select(character => char.IsAsciiDigit(character) ? (char)(FIRST_PERSIAN_DIGIT + character - '0') : character));

        /// <summary>Reads only Persian digits, and ignores all other characters.</summary>
        public static bool TryParsePersianNumber(string text, out int result) => int.TryParse(
            string.Concat(text.Select(character => character - FIRST_PERSIAN_DIGIT).Where(digit => digit is >= 0 and <= 9)),
            NumberStyles.None, CultureInfo.InvariantCulture, out result);

        public static bool IsValidEmail(string text) => MailAddress.TryCreate(text, out MailAddress? address) && address.Address == text;
    }
}
