using EmberAndOath.Rules;

namespace EmberAndOath.Client;

public static class AIPlayerNames
{
    /// <summary>What the character is called in the current language.</summary>
    public static string GetName(this AIPlayer type) => Localization.LocalizeKey(type.GetNameKey());
}
