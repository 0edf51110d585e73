/*
 * Shows a clan in a reusable list row, with its shield, name, details, seats, trophies and the
 * actions that apply. The constructor lays out the cells once, and Initialize refills them for
 * each clan. An invitation changes the row's look, which decides the wash and several colours. The
 * buttons are left to ClanActions, which gets the same clan and request.
 */
namespace EmberAndOath.Client;

/// <param name="clanRequestType">The player's request to join, or the clan's invitation; null without either.</param>
public sealed record ClanItemData(Clan clan, ClanRequestType? clanRequestType);

/// <summary>A clan in a list. Clans that have invited the player are highlighted.</summary>
public sealed class ClanItem : ListRow, IPoolObject<ClanItemData>
{
    public readonly ClanActions actions = new(472, 120, Align.END);

    private readonly ClanShieldView clanShieldView = new() { Size = 190 };
    private readonly Caption nameLabel = new() { Height = 96 }, languageLabel = new(), requiredTrophiesLabel = new();
    private readonly SymbolImage membersSymbol = new() { Symbol = "Players", Size = 76 };
    private readonly Label membersLabel = new() { Width = 280 };
    private readonly PictureCount trophyLabel = new(72) { Width = 420, Along = Align.START };

    public ClanItem()
    {
        Height = 210;
        var details = new Row { Height = 64, Spacing = 48, Children = [languageLabel, requiredTrophiesLabel] };
        var words = new Column { Grow = 1, Width = 0, Across = Align.STRETCH, Children = [nameLabel, details] };
        Cells = [clanShieldView, words, membersSymbol, membersLabel, trophyLabel, actions];
    }

    /// <summary>
    /// Null until the first Initialize, despite its type.
    /// </summary>
    public ClanItemData Data { get; private set; } = null!;

    /// <summary>
    /// Sets the look anew each time, even where it is the default, since a pooled row still carries
    /// that of the previous clan: its wash would otherwise stay under an invitation.
    /// </summary>
    public void Initialize(ClanItemData data)
    {
        Data = data;
        Clan clan = data.clan;
        // True for an invitation here, not for the player's own clan. It has to come first,
        // because the wash and the colours below depend on it.
        IsOwn = data.clanRequestType == ClanRequestType.INVITATION;
        Wash = IsOwn ? null : ClanExtensions.TinctureOf(clan.shieldColor).Wash;
        nameLabel.Format = TextStyle.Display(74).In(TextColor);
        languageLabel.Format = requiredTrophiesLabel.Format = TextStyle.Body(46).In(IsOwn ? Palette.PAPER_QUIET : Palette.TEXT_QUIET);
        membersLabel.Format = TextStyle.PANEL_TITLE.In(TextColor);
        membersSymbol.Color = IsOwn ? Palette.PAPER_QUIET : Palette.BRASS.Bright;

        clanShieldView.Initialize(clan);
        nameLabel.Written = clan.name;
        languageLabel.Written = clan.language.GetName();
        requiredTrophiesLabel.Text =
            Localization.Prepare($"{Localization.LocalizeKey(LocKey.REQUIRED_TROPHIES_SHORT)}: {Formats.Number(clan.requiredPoints)}");
        membersLabel.Text = clan.Seats;
        trophyLabel.Count = clan.points;
        trophyLabel.TextColor = TextColor;
        actions.Show(clan, data.clanRequestType);
    }
}
