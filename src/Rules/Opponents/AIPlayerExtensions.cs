/*
 * Describes each computer character in one table and answers questions about it through extension
 * methods on AIPlayer. They all go through Find, so a character without an entry causes an
 * exception. The decks are ordered by preference, and the difficulty decides how many cards from
 * the front are used.
 */
using static EmberAndOath.Rules.CardType;

namespace EmberAndOath.Rules;

/// <summary>Who the characters are, how they look and which cards they like best.</summary>
public static class AIPlayerExtensions
{
    /// <summary>
    /// The cards are the trailing arguments of an entry. The Deck array is shared by all matches,
    /// which is why GetCardDeck copies from it. Every deck has eight cards, as many as the hardest
    /// difficulty takes; a shorter one would simply yield fewer. Moving a card changes who gets it:
    /// GRIMSAW has NUCLEAR_BOMB in last place and so brings it only on HARD, while on VERY_EASY it
    /// has just KILL_THE_GENERAL and AIR_RAID.
    /// </summary>
    private sealed record Persona(LocKey Name, SkinType Skin, AvatarType Avatar, Country Country, params CardType[] Deck);

    // An easier opponent gets fewer cards of its deck, from the front.
    private static readonly Dictionary<AIPlayer, Persona> personas = new()
    {
        [AIPlayer.KARVEN] = new(LocKey.BOT_KARVEN, SkinType.SOVIET, AvatarType.AVATAR_1, Country.RU,
            SABOTAGE, FORCED_ALIANCE, ATTACK_BONUS, WAR_PRODUCTION, SKELETON_ARMY, MEDIC, STEAL_CARD, REINFORCEMENTS),
        [AIPlayer.BELLOND] = new(LocKey.BOT_BELLOND, SkinType.ITALIAN, AvatarType.AVATAR_2, Country.IT,
            AIR_RAID, KILL_THE_GENERAL, REINFORCEMENTS, CHEMICAL_WARFARE, FORCED_ALIANCE, COMMS_HACK, MEDIC, ATTACK_BONUS),
        [AIPlayer.GRIMSAW] = new(LocKey.BOT_GRIMSAW, SkinType.AMERICANS, AvatarType.EAGLE, Country.US,
            KILL_THE_GENERAL, AIR_RAID, REINFORCEMENTS, SABOTAGE, BLITZKRIEG, FLAK_TOWER, WAR_PRODUCTION, NUCLEAR_BOMB),
        [AIPlayer.WENDMORE] = new(LocKey.BOT_WENDMORE, SkinType.UK, AvatarType.BULLDOG, Country.GB,
            CHEMICAL_WARFARE, REINFORCEMENTS, ATTACK_BONUS, DEFENSE_BONUS, COMMS_HACK, MINEFIELD, INSURGENCE, FLAK_TOWER),
        [AIPlayer.RAUVIN] = new(LocKey.BOT_RAUVIN, SkinType.FRENCH, AvatarType.ROOSTER, Country.FR,
            AIR_RAID, KILL_THE_GENERAL, ATTACK_BONUS, WAR_PRODUCTION, POWERPLANT, MINEFIELD, PARATROOPERS, SABOTAGE),
        [AIPlayer.KESHIN] = new(LocKey.BOT_KESHIN, SkinType.JAPANESE, AvatarType.ONI, Country.JP,
            REINFORCEMENTS, KILL_THE_GENERAL, DEFENSE_BONUS, FLAK_TOWER, POWERPLANT, BLITZKRIEG, SABOTAGE, KAMIKAZE),
        [AIPlayer.ORLASK] = new(LocKey.BOT_ORLASK, SkinType.SOVIET, AvatarType.BEAR, Country.RU,
            AIR_RAID, FORCED_ALIANCE, KILL_THE_GENERAL, SABOTAGE, COMMS_HACK, ARTILLERY, KAMIKAZE, REINFORCEMENTS),
        [AIPlayer.HADRELL] = new(LocKey.BOT_HADRELL, SkinType.AMERICANS, AvatarType.AVATAR_8, Country.US,
            AIR_RAID, REINFORCEMENTS, FORCED_ALIANCE, DEFENSE_BONUS, FLAK_TOWER, KAMIKAZE, MINEFIELD, NUCLEAR_BOMB),
        [AIPlayer.LOTHEN] = new(LocKey.BOT_LOTHEN, SkinType.GERMANS, AvatarType.AVATAR_0, Country.DE,
            CHEMICAL_WARFARE, AIR_RAID, ATTACK_BONUS, KILL_THE_GENERAL, POWERPLANT, ARTILLERY, BLITZKRIEG, PARATROOPERS),
    };

    /// <summary>
    /// Like the three methods below, throws for a value that isn't in the table.
    /// </summary>
    public static LocKey GetNameKey(this AIPlayer type) => Find(type).Name;
    public static SkinType GetSkin(this AIPlayer type) => Find(type).Skin;
    public static AvatarType GetAvatar(this AIPlayer type) => Find(type).Avatar;
    public static Country GetCountry(this AIPlayer type) => Find(type).Country;

    /// <summary>A new list of the cards that the character brings to a match of that difficulty.</summary>
    public static List<CardType> GetCardDeck(this AIPlayer type, AIDifficulty difficulty) =>
        [.. Find(type).Deck.Take(difficulty.GetMaxCards())];

    /// <summary>
    /// GetValueOrDefault gives null for a missing key, which becomes an exception that names the
    /// bad value. A new AIPlayer member compiles without an entry and fails only here.
    /// </summary>
    private static Persona Find(AIPlayer type) =>
        personas.GetValueOrDefault(type) ?? throw new ArgumentOutOfRangeException(nameof(type), type, null);
}
