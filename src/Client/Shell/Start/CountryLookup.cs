/*
 * Asks a geolocation service for the player's country code and saves it in PersistentData, where
 * StartController looks before it starts the lookup. Without a configured address, or when the
 * answer isn't a 200 with a readable country, the routine ends with nothing saved, so the next
 * load asks again.
 */
using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

/// <summary>Finds out in which country the player is, so that a new account starts with the right flag.</summary>
public static class CountryLookup
{
    private const float TIMEOUT = 5;

    public static IEnumerator _FetchCountryCode()
    {
        ServiceSettings settings = ServiceSettings.Current;
        if (settings.GEOLOCATION_URL == "")
            yield break;

        RequestResponse? response = null;
        RequestManager.Instance.Send(WebRequest.Get($"{settings.GEOLOCATION_URL}/json?key={settings.GEOLOCATION_KEY}"),
            answer => response = answer, cancelWithObject: null, TIMEOUT);
        yield return Wait.Until(() => response != null);
        if (response!.statusCode != 200 || ReadCountry(response.text!) is not { } country)
            yield break;
        PersistentData.SetString(Variables.COUNTRY_CODE, country);
        PersistentData.Save();
    }

    private static string? ReadCountry(string json)
    {
        try
        {
            // A missing key gives null through the cast; an object or array in its place throws
            // ArgumentException, which is caught below.
            return (string?)JObject.Parse(json)["countryCode"];
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            Log.Error($"Failed to parse Json with {json.Length} characters");
            return null;
        }
    }
}
