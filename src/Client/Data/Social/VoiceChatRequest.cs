/*
 * Carries the id and alias of the player a voice chat request concerns.
 */
namespace EmberAndOath.Client;

public sealed class VoiceChatRequest
{
    public long userId;
    public string alias = "";
}
