using System.Net;

namespace EmberAndOath.Client;

public static class HttpUtils
{
    /// <summary>"?key=value&amp;…", escaped as in a form; empty without parameters.</summary>
    public static string GetQueryString(IReadOnlyDictionary<string, string>? parameters) => parameters is null or { Count: 0 }
        ? ""
        : "?" + string.Join('&', parameters.Select(pair => $"{WebUtility.UrlEncode(pair.Key)}={WebUtility.UrlEncode(pair.Value)}"));
}
