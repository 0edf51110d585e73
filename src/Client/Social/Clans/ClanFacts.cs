/*
 * Shows a clan's description on a paper above a strip of four figures. The constructor builds both
 * parts; Show fills them and sets the widget's height, which depends on whether there is a
 * description.
 */
namespace EmberAndOath.Client;

/// <summary>A clan's description, its members and language, and what it asks of new members.</summary>
public sealed class ClanFacts : Widget
{
    /// <summary>
    /// HEIGHT applies with the paper, FIGURES is the height of the strip, and WORDS is the text
    /// size for values that are words.
    /// </summary>
    private const float HEIGHT = 690, FIGURES = 256, WORDS = 60;

    private readonly Caption clanDescriptionLabel = new()
    {
        Format = TextStyle.PARAGRAPH.In(Palette.PAPER_INK).Centred, Place = Place.Fill(60, 24, 290, 24),
    };

    private readonly Figure membersLabel = new(LocKey.MEMBERS, "Players"), requiredTrophiesLabel = new(LocKey.REQUIRED_TROPHIES, "Trophy");
    private readonly Figure languageLabel = new(LocKey.LANGUAGE, "Online") { ValueSize = WORDS };
    private readonly Figure joinTypeLabel = new(LocKey.JOIN_TYPE, "Key") { ValueSize = WORDS };
    private readonly Paper paper;

    public ClanFacts()
    {
        var seal = new Seal { Kind = SealKind.SWORN, Symbol = "Flame", Touchable = false, Place = Place.At(Spot.RIGHT, 50) };
        // The strip takes 256 + 40 = 296 from the bottom and the paper ends at 256 + 90 = 346,
        // which leaves a gap of 50.
        paper = new Paper { Place = Place.Fill(0, 8, 0, FIGURES + 90), Children = [clanDescriptionLabel, seal] };
        AddChild(paper);
        AddChild(new FigureStrip(membersLabel, languageLabel, requiredTrophiesLabel, joinTypeLabel)
        {
            Place = Place.Bottom(FIGURES, -20, 40, -20),
        });
    }

    public void Show(Clan clan)
    {
        // A description that is null, empty or only blanks hides the paper, and the height drops
        // from 690 to 256 + 70 = 326.
        paper.Active = !string.IsNullOrWhiteSpace(clan.description);
        Height = paper.Active ? HEIGHT : FIGURES + 70;
        clanDescriptionLabel.Written = clan.description;
        // Keeps the member count in front of the maximum in languages written from right to left.
        membersLabel.Value = Localization.WrapInLtr(clan.Seats);
        languageLabel.Value = PlayerText.Quote(clan.language.GetName());
        requiredTrophiesLabel.Number = clan.requiredPoints;
        joinTypeLabel.Value = Localization.LocalizeKey(clan.joinType.GetNameKey());
    }
}
