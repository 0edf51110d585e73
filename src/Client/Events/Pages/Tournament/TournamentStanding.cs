/*
 * Draws a panel with a seal that carries the player's place, a heading, a line about qualification
 * and the points. It is filled in two steps: Show sets the points and resets the place to unknown,
 * then ShowPosition fills in the place once it is known. Calling them the other way round would
 * erase the place.
 */
namespace EmberAndOath.Client;

/// <summary>The player's own place in a phase, and whether it qualifies for the next one.</summary>
public sealed class TournamentStanding : Widget
{
    public const float HEIGHT = 240;

    public readonly Label localPlayerPositionLabel = new() { Format = TextStyle.Display(100).Centred.Raised(4), Place = Place.Fill(22) };
    public readonly PictureCount localPlayerPointsLabel = new(88) { TextColor = Palette.PAPER_INK, Along = Align.END };
    public readonly Caption zoneLabel = new() { Format = TextStyle.Body(50) with { Wrap = true }, LocalizesAlignment = true, Height = 96 };

    private readonly Seal seal = new() { Radius = 92, Touchable = false, Place = Place.At(Spot.LEFT, 44) };
    private readonly Caption heading = new() { Format = TextStyle.Display(70).In(Palette.PAPER_INK), LocalizesAlignment = true, Height = 96 };

    public TournamentStanding()
    {
        // As a child of the seal, the label is laid out inside it, with a margin of 22.
        seal.AddChild(localPlayerPositionLabel);
        localPlayerPointsLabel.Place = Place.Right(360, 56);
        Children =
        [
            new Paper { Place = Place.Fill() }, seal, localPlayerPointsLabel,
            new Column { Place = Place.Fill(264, 0, 420, 0), Along = Align.CENTRE, Across = Align.STRETCH, Children = [heading, zoneLabel] },
        ];
    }

    /// <summary>Shows the points. The place follows with <see cref="ShowPosition"/>.</summary>
    public void Show(int points, bool isTeam)
    {
        heading.Text = Localization.Say(isTeam ? LocKey.YOUR_TEAM : LocKey.YOUR_POSITION);
        localPlayerPointsLabel.Count = points;
        // Without this reset, the place and seal of the phase shown before would remain until
        // ShowPosition is called.
        localPlayerPositionLabel.Text = OwnRank.UNKNOWN;
        seal.Kind = SealKind.WAITING;
        zoneLabel.Active = false;
    }

    /// <param name="qualifies">Null in the final.</param>
    public void ShowPosition(long position, bool? qualifies)
    {
        // Positions count from 0, so 0 is shown as 1.
        localPlayerPositionLabel.Text = Formats.Number(position + 1);
        // False and null look the same here; they differ just in whether the zone line below is
        // visible.
        seal.Kind = qualifies == true ? SealKind.CONFIRM : SealKind.SWORN;
        // In the final the line is hidden, so the colour and text that null leads to below are not
        // seen.
        zoneLabel.Active = qualifies is not null;
        zoneLabel.Format = zoneLabel.Format.In(qualifies == true ? Palette.VERDIGRIS.Dark : Palette.WAX.Base);
        zoneLabel.Text = Localization.Say(qualifies == true ? LocKey.IN_QUALIFICATION_ZONE : LocKey.NOT_IN_QUALIFICATION_ZONE);
    }
}
