/*
 * Shows a clan's colours, shield, name and trophies on a hanging cloth. The constructor builds the
 * widgets once, and the Show methods only change their contents, so one banner can show different
 * clans in turn.
 */
namespace EmberAndOath.Client;

/// <summary>A clan's banner, with its shield, name and trophies.</summary>
public sealed class ClanBanner : Widget
{
    public const float WIDTH = 1040;

    /// <summary>
    /// How far the rod and the name's ribbon reach past the cloth on each side; the ribbon is 1040
    /// + 2 * 60 = 1160 wide.
    /// </summary>
    private const float OVERHANG = 60;

    public readonly ClanShieldView clanShieldView = new() { Size = 640, Place = Place.At(Spot.CENTRE) };

    private readonly Pennant cloth;
    private readonly Ribbon clanNameLabel = new() { IsOwn = true, Width = WIDTH + 2 * OVERHANG, Height = 170, TextSize = 88 };
    private readonly PictureCount trophiesLabel = new(112);

    public ClanBanner()
    {
        var laurels = new SymbolImage
        {
            Symbol = "Laurels", Color = Palette.BRASS.Light.Fade(0.24f), Place = Place.At(Spot.CENTRE, 0, 30, 900, 900),
        };
        trophiesLabel.label.Format = trophiesLabel.label.Format.Outlined(7);
        cloth = new Pennant { Place = Place.Fill(0, 20, 0, 0) };
        AddChild(cloth);
        AddChild(new Rod { Place = Place.Top(54, -OVERHANG, 0, -OVERHANG) });
        AddChild(new Column
        {
            Place = Place.Fill(-OVERHANG, 80, -OVERHANG, 200), Along = Align.CENTRE, Spacing = 40,
            Children = [new Box { Width = 900, Height = 820, Children = [laurels, clanShieldView] }, clanNameLabel, trophiesLabel],
        });
    }

    public void Show(Clan clan)
    {
        // Has to come first, because this overload hides the trophies that the next lines show.
        Show(clan.shieldColor, clan.shieldAvatarType, clan.name);
        trophiesLabel.Active = true;
        trophiesLabel.Count = clan.points;
    }

    /// <summary>For the clan's form, which shows no trophies.</summary>
    public void Show(int shieldColor, AvatarType emblem, string name)
    {
        // Shield 7 gives (7 - 1) / 5 = 1, the blue cloth. Numbers outside the table are clamped to
        // its first or last entry.
        cloth.Tone = ClanExtensions.TinctureOf(shieldColor).Cloth;
        clanShieldView.Initialize(shieldColor, emblem);
        // An empty name, as in a form not yet filled in, is replaced by a localized label. The
        // name must not be null.
        clanNameLabel.Text = name.Length > 0 ? PlayerText.Line(name) : Localization.Say(LocKey.CLAN_NAME);
        trophiesLabel.Active = false;
    }
}
