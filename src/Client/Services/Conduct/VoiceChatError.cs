/*
 * Names the reasons why voice chat can't be joined and maps each to the text shown to the player.
 */
namespace EmberAndOath.Client;

public enum VoiceChatError
{
    CONNECTION_ERROR = 0,
    PERMISSION_REQUIRED = 1,
}

public static class VoiceChatErrorMethods
{
    public static LocKey GetLocKey(this VoiceChatError error)
    {
        if (error == VoiceChatError.CONNECTION_ERROR)
            return LocKey.ERROR_JOINING_VOICE_CHAT;
        if (error == VoiceChatError.PERMISSION_REQUIRED)
            return LocKey.ERROR_JOINING_VOICE_CHAT_PERMISSIONS;
        // Reached by a value without a branch above, which still gets a general text.
        Log.Error($"VoiceChatError enum has unlocalized keys {error}");
        return LocKey.ERROR_UNKNOWN_ERROR;
    }
}
