namespace EmberAndOath.Client;

public sealed class UserEmote
{
    public long userId;

    /// <summary>The emotes on the wheel in a match.</summary>
    public List<EmoteType> emoteDeck = [];
    public List<EmoteType> ownedEmotes = [];
}
