/*
 * Shows one line with the rank, the change in rank, the owner and the points. The owner is set by
 * ShowPlayer or ShowClan, and the rank by the three methods that end in the private Show, so both
 * halves can be updated in either order. The player's cell and the clan's widgets share the same
 * space, and each owner method hides those of the other.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The rank of the player or his clan on a leaderboard, and by how much it has changed since the game was last closed.</summary>
public sealed class OwnRank : Widget
{
    public const float HEIGHT = 250;
    public const string UNKNOWN = "--";

    public readonly Label positionLabel = new() { Format = TextStyle.Display(124).In(Palette.WAX.Base).Centred, Place = Place.Left(210, 32) };
    public readonly Label changeLabel = new() { Place = Place.At(Spot.LEFT, 256, 34, 100, 70) };
    public readonly SymbolImage arrow = new() { Place = Place.At(Spot.LEFT, 274, -32, 64, 64) };
    public readonly PictureCount pointsLabel = new(88) { TextColor = Palette.PAPER_INK, Along = Align.END, Place = Place.Right(440, 50) };
    public readonly BusyFlames positionSpinner = new() { Place = Place.At(Spot.LEFT, 60) };

    private readonly PlayerCell player = new(180, TextStyle.Display(80).In(Palette.PAPER_INK)) { Place = Place.Fill(366, 24, 490, 24) };
    private readonly ClanShieldView shield = new() { Size = 196, Place = Place.At(Spot.LEFT, 384) };
    private readonly Caption clanLabel = new() { Format = TextStyle.Display(76).In(Palette.PAPER_INK), Place = Place.Fill(590, 24, 490, 24) };

    public OwnRank() =>
        Children =
            [new Paper { Place = Place.Fill() }, positionLabel, changeLabel, arrow, player, shield, clanLabel, pointsLabel, positionSpinner];

    public void ShowPlayer(UserInfo user)
    {
        player.Active = true;
        shield.Active = false;
        clanLabel.Active = false;
        player.Show(user);
    }

    /// <param name="name">A localized text, or a name from <see cref="PlayerText.Line"/>.</param>
    public void ShowClan(string name, int shieldColor = 0, AvatarType emblem = AvatarType.NONE)
    {
        player.Active = false;
        // A shield colour of 0, the default, means that no shield is known, and the name stands
        // alone.
        shield.Active = shieldColor > 0;
        clanLabel.Active = true;
        clanLabel.Format = clanLabel.Format with { Ellipsis = true };
        clanLabel.Text = name;
        shield.Initialize(shieldColor, emblem);
    }

    /// <summary>
    /// Null points, unlike an empty text, are what turns the spinner on in Show.
    /// </summary>
    public void ShowPositionLoading() => Show("", null, 0);

    /// <param name="position">Counted from 0.</param>
    /// <param name="change">The number of places gained.</param>
    public void ShowPosition(long position, int score, long change = 0) => Show(Formats.Number(position + 1), Formats.Number(score), change);

    public void ShowNoPosition() => Show(UNKNOWN, UNKNOWN, 0);

    /// <summary>
    /// Sets every part that depends on the rank, so nothing of the previous state remains. For
    /// position 26 and change 4, ShowPosition passes on 27, and the arrow points up beside a 4. A
    /// change of -1234 gives a down arrow beside 1234, as the arrow alone carries the sign. With 0
    /// both are blank.
    /// </summary>
    private void Show(string position, string? points, long change)
    {
        positionLabel.Text = position;
        pointsLabel.label.Text = points ?? "";
        positionSpinner.Active = points is null;
        pointsLabel.Active = points is not null;

        SKColor color = change > 0 ? Palette.VERDIGRIS.Dark : Palette.WAX.Base;
        arrow.Symbol = change > 0 ? "Up" : change < 0 ? "Down" : null;
        arrow.Color = color;
        changeLabel.Format = TextStyle.Body(54, 800).In(color).Centred;
        changeLabel.Text = change == 0 ? "" : Formats.Number(Math.Abs(change));
    }
}
