/*
 * Holds a player's emotes; Looks replaces the deck.
 */
namespace EmberAndOath.Server;

public sealed class UserEmote
{
    public long userId;
    public List<EmoteType> emoteDeck = [], ownedEmotes = [];
}
