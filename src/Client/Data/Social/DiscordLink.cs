/*
 * Pairs a player's user id with a Discord user id, which may be null.
 */
namespace EmberAndOath.Client;

public sealed class DiscordLink
{
    public string? discordUserId;
    public long userId;
}
