/*
 * Draws one team as a row: number on the left, players in the middle, result on the right. Show
 * may be called again for another match, so it sets the colours and texts anew from the given
 * team, and a team that includes the local player gets different colours.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>One team of a match in the list: its number, its players and its result.</summary>
public sealed class EliminationSide : ListRow
{
    /// <summary>
    /// Hides the inherited constant; the match row stacks its two sides by this value.
    /// </summary>
    public new const float HEIGHT = 104;

    public readonly Label positionLabel = new() { Place = Place.Left(84, 10) };
    public readonly Caption resultLabel = new() { Place = Place.Right(320, 24) };
    public readonly ObjectPool<EliminationEventMatchUserItem, (long UserId, NamedUser? Info)> usersPool;

    public EliminationSide()
    {
        Touchable = false;
        // The players start at 100, past the number, which ends at 10 + 84 = 94. They stop 350
        // from the right, clear of the result, which takes 24 + 320 = 344.
        Children =
        [
            positionLabel, new Row { Place = Place.Fill(100, 0, 350, 0) }.Pool(out usersPool, () => new EliminationEventMatchUserItem()),
            resultLabel,
        ];
    }

    public void Show(int number, GameEventEliminationMatch match, List<long> userIds, string result, SKColor color)
    {
        // Comes first, because the background and the colour of the result depend on it.
        IsOwn = userIds.Contains(InformationController.LocalUserId);
        // The own team gets no wash in the team's colour.
        Wash = IsOwn ? null : color.Mix(Palette.INK, 0.45f);
        positionLabel.Format = TextStyle.Display(54).In(TextColor).Centred;
        positionLabel.Text = Formats.Number(number);

        // The cast makes the pairs match the pool's type, which allows a missing user info.
        usersPool.Set(userIds.Select(userId => (userId, (NamedUser?)match.GetUserInfo(userId))));
        // Must follow Set, which decides the active cells.
        usersPool.GetActiveItems().ForEach(player => player.TextColor = TextColor);

        // The colours of the results are made for backgrounds. A text needs more contrast.
        SKColor ink = IsOwn ? color.Mix(Palette.INK, 0.35f) : color.Mix(SKColors.White, 0.4f);
        resultLabel.Format = TextStyle.Body(44, 700).In(ink).AtRight with { MinSize = 30 };
        resultLabel.Text = Localization.Prepare(result);
    }
}
