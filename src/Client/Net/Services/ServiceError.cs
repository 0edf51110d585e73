/*
 * Turns a failed response into a member of the service's own result enum. Read decides by the HTTP
 * status, and only for 400 and 404 does ReadCode look into the body.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

/// <summary>Reads from a reply why a service refused: every service numbers its own reasons, and the reply names one of them.</summary>
public static class ServiceError<TResult> where TResult : struct, Enum
{
    /// <summary>
    /// Enum.Parse throws if the name is absent, so a TResult without CONNECTION_FAILED or
    /// UNKNOWN_ERROR makes this class unusable for that type.
    /// </summary>
    private static readonly TResult CONNECTION_FAILED = Enum.Parse<TResult>(nameof(CONNECTION_FAILED));
    /// <summary>
    /// Must stay above AUTHENTICATION_FAILED, which falls back to it: static fields are initialised
    /// in the order of the text, and the fallback would otherwise be the enum's zero value.
    /// </summary>
    private static readonly TResult UNKNOWN_ERROR = Enum.Parse<TResult>(nameof(UNKNOWN_ERROR));

    // Only some services tell it apart.
    private static readonly TResult AUTHENTICATION_FAILED =
        Enum.TryParse(nameof(AUTHENTICATION_FAILED), out TResult result) ? result : UNKNOWN_ERROR;

    /// <summary>
    /// Meant for failures only, as a status of 200 would end as UNKNOWN_ERROR.
    /// </summary>
    public static TResult Read(RequestResponse? response) => response?.statusCode switch
    {
        null or 0 or 500 => CONNECTION_FAILED,
        400 or 404 => ReadCode(response),
        401 => AUTHENTICATION_FAILED,
        _ => UNKNOWN_ERROR,
    };

    private static TResult ReadCode(RequestResponse response)
    {
        try
        {
            // An empty body makes Parse throw and ends in the catch, while an object without the
            // member gives null.
            JToken? code = JObject.Parse(response.text ?? "")["resultCode"];
            // For MapServiceResult, a code of 3 becomes MAP_TOO_BIG; a number the enum lacks is
            // kept as an unnamed value.
            return code == null ? UNKNOWN_ERROR : (TResult)Enum.ToObject(typeof(TResult), int.Parse(code.ToString(), CultureInfo.InvariantCulture));
        }
        catch (Exception error) when (error is JsonException or FormatException or OverflowException)
        {
            Log.Error($"Could not parse error of status {response.statusCode}, {response.text?.Length} characters");
            return UNKNOWN_ERROR;
        }
    }
}
