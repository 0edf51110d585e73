namespace EmberAndOath.Client;

public sealed class UserEmote
{
    public long userId;

    /// <summary>Those on the player's wheel.</summary>
    public List<EmoteType> emoteDeck = [];
    public List<EmoteType> ownedEmotes = [];
}
