using SDL;

namespace EmberAndOath.Engine;

/// <summary>The language that the player reads elsewhere on this machine.</summary>
public static unsafe class SystemLanguage
{
    /// <summary>Two or three small letters ("fr"); "en" when the system doesn't say. A test sets it.</summary>
    public static string Code
    {
        get => field ??= Ask();
        set;
    }

    private static string Ask()
    {
        int count;
        SDL_Locale** locales = SDL3.SDL_GetPreferredLocales(&count);
        if (locales == null)
            return "en";
        try
        {
            return count > 0 ? SDL3.PtrToStringUTF8(locales[0]->language) ?? "en" : "en";
        }
        finally
        {
            SDL3.SDL_free(locales);
        }
    }
}
