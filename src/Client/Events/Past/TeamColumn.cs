/*
 * Shows a title and up to three players in fixed slots. Show blanks the slots, fills in the local
 * user from memory at once and asks the cache for the others, whose records may come later. Fill
 * finds the slot of each user by the place of his id in the list last asked for.
 */
namespace EmberAndOath.Client;

/// <summary>A heading above the players of a team. Players are blank until their records are loaded.</summary>
public sealed class TeamColumn : Widget
{
    public const int MOST = 3;
    public const float LINE = 210;

    private const float HEAD = 110;

    public readonly Heading heading = new() { Place = Place.Top(88) };
    /// <summary>
    /// The slots start at 110, 320 and 530 from the top.
    /// </summary>
    public readonly PlayerCell[] slots =
    [
        .. Enumerable.Range(0, MOST).Select(slot =>
            new PlayerCell(170, TextStyle.Display(68)) { Place = Place.Top(LINE, 0, HEAD + slot * LINE) }),
    ];

    /// <summary>
    /// The ids of the latest Show. The list object itself also identifies the request: an answer
    /// for an older list is dropped.
    /// </summary>
    private List<long> shown = [];

    public TeamColumn() => Children = [heading, .. slots];

    public void Show(string title, IEnumerable<long> userIds, int size)
    {
        List<long> asked = [.. userIds.Take(size)];
        shown = asked;
        heading.Text = title;
        foreach ((int place, PlayerCell slot) in slots.Index())
        {
            slot.Active = place < size;
            slot.Clear();
        }

        // If the local user isn't in the team, IndexOf gives -1, ElementAtOrDefault gives null,
        // and nothing is shown for him.
        Fill([InformationController.Instance.UserInfo]);
        CacheManager.Instance.GetUserInfos(asked.Except([InformationController.LocalUserId]), (_, userInfos) =>
        {
            if (asked == shown && !IsDestroyed)   // the row may show another serie by now
                Fill(userInfos ?? []);
        });
    }

    private void Fill(List<UserInfo> userInfos) =>
        userInfos.ForEach(user => slots.ElementAtOrDefault(shown.IndexOf(user.accountInfo.userId))?.Show(user));
}
