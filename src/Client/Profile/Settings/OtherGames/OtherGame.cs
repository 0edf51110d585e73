/*
 * Lists the recommended games and builds their store links. The store address and the app ids come
 * from the current ServiceSettings at each call, so a game has a link only while both are filled
 * in.
 */
namespace EmberAndOath.Client;

/// <summary>A game that this one recommends.</summary>
public sealed record OtherGame(LocKey Title, LocKey Description, string Picture, StageTone Tone, Func<ServiceSettings, string> AppId)
{
    /// <summary>
    /// Already percent-encoded: %3D stands for = and %26 for &amp;, so the store receives all of it
    /// as the single parameter referrer.
    /// </summary>
    private const string REFERRER = "utm_source%3Dironmarch%26utm_medium%3Dcrosspromo_settings";

    public static readonly IReadOnlyList<OtherGame> ALL =
    [
        new(LocKey.LANTERN_TITLE, LocKey.LANTERN_DESCRIPTION, "Settings_Lantern", StageTone.PLUM, services => services.LANTERN_APP_ID),
        new(LocKey.TIDEWAR_TITLE, LocKey.TIDEWAR_DESCRIPTION, "Settings_Tidewar", StageTone.TEAL, services => services.TIDEWAR_APP_ID),
    ];

    public bool HasLink => ServiceSettings.Current.STORE_URL.Length > 0 && AppId(ServiceSettings.Current).Length > 0;

    /// <summary>
    /// Meaningful only while HasLink is true; otherwise the address or the id in it is empty.
    /// </summary>
    public string Link => $"{ServiceSettings.Current.STORE_URL}/store/apps/details?id={AppId(ServiceSettings.Current)}&referrer={REFERRER}";
}
