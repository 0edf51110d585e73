/*
 * Shows one of the three best entries as a coloured cloth with portraits or a shield, a name and a
 * score. The constructor builds all widgets once and leaves the place empty. Both public Show
 * methods go through the private one, which fills the shared parts and chooses between portraits
 * and shield, and then add their own pictures.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>One cloth of the podium, with a player, a team or a clan on it.</summary>
public sealed class PodiumPlace : Widget
{
    private const int LARGEST_TEAM = 3;

    /// <summary>
    /// Indexed by rank - 1, so a place needs a rank from 1 to 3.
    /// </summary>
    private static readonly ColorType[] CLOTHS = [ColorType.RED, ColorType.PURPLE, ColorType.GREEN];

    /// <summary>Added by the <see cref="Podium"/>, because it is in front of the rod.</summary>
    public readonly PlaceMark mark;
    public readonly PictureCount score;

    private readonly SeatCloth cloth = new() { Place = Place.Fill() };
    private readonly AvatarHexagon[] portraits = [.. Enumerable.Range(0, LARGEST_TEAM).Select(_ => new AvatarHexagon())];
    private readonly ClanShieldView shield = new();
    private readonly Ribbon nameRibbon = new();
    private readonly Column holder;
    private readonly float portraitSize;

    /// <param name="x">From the middle of the podium.</param>
    /// <param name="length">As a share of the podium's height.</param>
    public PodiumPlace(int rank, float x, float width, float length)
    {
        // A length of 0.87 puts the lower anchor at 0.13 of the height, so the cloth hangs from
        // the top and ends above the floor.
        Place = Place.Middle(width) with { AnchorMin = new Vector2(0.5f, 1 - length), Position = new Vector2(x, 0) };
        mark = new PlaceMark { Rank = rank, Place = Place.At(Spot.TOP, x, -56, 180, rank == 1 ? 164 : 148) };
        score = new PictureCount(width * 0.15f);
        score.label.Format = score.label.Format.Outlined(6);
        portraitSize = width * 0.62f;
        shield.Size = portraitSize * 1.15f;
        (nameRibbon.Width, nameRibbon.Height) = (width + 32, width * 0.23f);

        holder = new Column
        {
            Place = Place.Fill(-16, 100, -16, width * 0.24f), Along = Align.CENTRE, Spacing = 50,
            Children = [new Row { Spacing = -50, Children = [.. portraits, shield] }, nameRibbon, score],
        };
        Children = [cloth, holder];
        Clear();
    }

    /// <summary>
    /// The mark is a child of the podium and is not touched, so a free place still shows its rank.
    /// </summary>
    public void Clear()
    {
        cloth.PlayerColor = null;
        holder.Active = false;
    }

    public void Show(UserLeaderboardEntry entry)
    {
        List<UserLeaderboardUser> users = entry.users;
        Show(string.Join(" & ", users.Select(user => user.alias)), entry.score, users.Count);
        foreach ((AvatarHexagon portrait, UserLeaderboardUser user) in portraits.Zip(users))
        {
            portrait.Show(user);
            // Portraits shrink as the team grows: a single player gets the full size, two get 0.7
            // of it each and three about 0.47.
            portrait.Size = portraitSize * (users.Count == 1 ? 1 : 1.4f / users.Count);
        }
    }

    public void Show(ClanLeaderboardEntry entry)
    {
        // No players means a clan: every portrait is hidden and the shield is shown.
        Show(entry.name, entry.score, players: 0);
        shield.Initialize(entry.shieldColor, entry.shieldAvatarType);
    }

    private void Show(string name, int points, int players)
    {
        cloth.PlayerColor = CLOTHS[mark.Rank - 1];
        holder.Active = true;
        shield.Active = players == 0;
        nameRibbon.Written = name;
        score.Count = points;
        foreach ((int place, AvatarHexagon portrait) in portraits.Index())
            portrait.Active = place < players;
    }
}
