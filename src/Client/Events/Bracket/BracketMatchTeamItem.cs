/*
 * Draws one side of a bracket match and works out how tall it is. Show picks the colours, sets the
 * height from the number of players and refills the pool of player cells, and Draw then paints
 * from the stored look. BracketMatchItem calls Show for both teams before it places them, because
 * it reads their Height for the places and for its own size.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>One team of a match in the bracket: a strip with its result, and its players below.</summary>
public sealed class BracketMatchTeamItem : Widget
{
    private const float STRIP = 50, LINE = 104, BITE = 14;

    private static readonly Gradient OWN = new(Palette.VELLUM_LIGHT, Palette.VELLUM_DARK), OTHERS = new(Palette.SOOT_3, Palette.SOOT_2);

    public readonly Caption resultLabel = new() { Format = TextStyle.Body(38, 700).Raised(2), Place = Place.Top(STRIP, 30, 0, 60) };
    public readonly ObjectPool<BracketMatchUserItem, (long UserId, NamedUser? Info)> userPool;

    /// <summary>
    /// Kept from Show for Draw: the colour of the result strip, and whether the local player is in
    /// this team.
    /// </summary>
    private (SKColor Result, bool IsOwn) look;

    /// <summary>Whether it is the upper team of the match. Its corners are cut to fit into the frame.</summary>
    public bool IsUpper { private get; init; }

    public BracketMatchTeamItem()
    {
        Touchable = false;
        AddChild(resultLabel);
        AddChild(new Column { Place = Place.Fill(16, STRIP + 2, 44, 2), Across = Align.STRETCH }
            .Pool(out userPool, () => new BracketMatchUserItem()));
    }

    public void Show(GameEventEliminationMatch match, List<long> userIds, string result, SKColor color)
    {
        ChangeLook(ref look, (color, userIds.Contains(InformationController.LocalUserId)));
        resultLabel.Text = Localization.Prepare(result);
        // The strip plus one line for each player, so a team of two is 50 + 2 * 104 = 258 high.
        Height = STRIP + userIds.Count * LINE;

        // Being the player's own team goes before having lost, since the own team has a light
        // background that needs dark ink.
        SKColor ink = look.IsOwn ? Palette.PAPER_INK : color == GameEventEliminationMatch.LOSER_COLOR ? Palette.TEXT_FAINT : Palette.TEXT;
        userPool.Set(userIds.Select(userId => (userId, (NamedUser?)match.GetUserInfo(userId))));
        userPool.GetActiveItems().ForEach(player => player.TextColor = ink);
    }

    protected override void Draw(SKCanvas canvas)
    {
        canvas.Save();
        // The plate is 28 longer than the team and sticks out on the side of the other team. The
        // cut corners there fall outside, so only the outer two show.
        Shape corners = Shapes.Plate(SKRect.Create(0, IsUpper ? 0 : -2 * BITE, Width, Height + 2 * BITE), BITE);
        canvas.ClipPath(corners.Path, antialias: true);
        canvas.Fill(SKRect.Create(Width, Height), (look.IsOwn ? OWN : OTHERS).Down(STRIP, Height + 1));
        canvas.Fill(SKRect.Create(Width, STRIP), look.Result.Mix(Palette.INK, 0.3f));
        canvas.Fill(SKRect.Create(0, STRIP - 2, Width, 4), Palette.INK);
        canvas.Fill(SKRect.Create(0, -2, Width, 4), Palette.INK);
        canvas.Restore();
    }
}
