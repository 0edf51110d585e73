using EmberAndOath.Client;

namespace EmberAndOath.Shots;

internal sealed record Options(int Width = 1920, int Height = 1080, Language? Language = null, Share? Share = null)
{
    /// <summary>Null if an argument isn't understood.</summary>
    public static Options? Read(string[] args)
    {
        var options = new Options();
        for (int i = 0; i + 1 < args.Length; i += 2)
        {
            if (args[i] == "--size" && args[i + 1].Split('x') is [string w, string h] && int.TryParse(w, out int width)
                && int.TryParse(h, out int height))
                options = options with { Width = width, Height = height };
            else if (args[i] == "--language" && Enum.TryParse(args[i + 1], ignoreCase: true, out Language language))
                options = options with { Language = language };
            else if (args[i] == Share.OPTION && Share.Read(args[i + 1]) is { } share)
                options = options with { Share = share };
            else
                return null;
        }

        return args.Length % 2 == 0 ? options : null;
    }
}
