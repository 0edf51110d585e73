using EmberAndOath.Rules;

namespace EmberAndOath.Client;

public static class AIPlayerNames
{
    /// <summary>The character's name in the player's language.</summary>
    public static string GetName(this AIPlayer type) => Localization.LocalizeKey(type.GetNameKey());
}
