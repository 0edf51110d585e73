/*
 * Links and unlinks a Discord account by posting forms, the way Service sends whatever concerns
 * signing in. The form's fields are made from the object's properties as texts, and the reply to a
 * link is reduced to the account's id.
 */
using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

public enum DiscordServiceResult
{
    SUCESS = 0,
    AUTHENTICATION_FAILED = 1,
    INVALID_DATA = 2,
    SOCIAL_ID_ALREADY_IN_USE = 3,
    FAILED = 4,
    NO_CODE_FOUND = 5,
    NO_LINK_FOUND = 6,
    CONNECTION_FAILED = 7,
    UNKNOWN_ERROR = 8,
}

/// <summary>Links the player's account with one on Discord.</summary>
public static class DiscordService
{
    /// <summary>Gives the id of the Discord account.</summary>
    public static void LinkWithDiscord(string code, Action<DiscordServiceResult, string?> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/discord/linkWithDiscord", new { code },
            Answer.To(callback, reply => reply.Data.As<DiscordLink>().discordUserId), cancelWithObject);

    /// <summary>
    /// Null fields give an empty form. PostForm has no overload for a bare callback, hence the
    /// explicit Answer.To.
    /// </summary>
    public static void UnlinkDiscord(Action<DiscordServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/discord/unlinkDiscord", null, Answer.To(callback), cancelWithObject);

    public static LocKey GetLocKey(this DiscordServiceResult result) => ResultTexts.Of(result);
}
