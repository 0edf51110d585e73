using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Shows the messages of a channel, with rows only for those in sight. The height of a message is measured when it comes into
/// sight, and until then taken for that of one line. After changes, the rows are updated once, late in the frame.
/// </summary>
public sealed class ChatMessagesListAdapter : Widget, IScrolled
{
    private const float PADDING = 16;

    public readonly ScrollView scrollView;

    private readonly List<ChatInfo> data = [];
    private readonly List<float> heights = [];
    private readonly Dictionary<int, ChatItem> shown = [];
    private readonly Stack<ChatItem> spare = new();
    private readonly Box content = new();
    private readonly ScrollBar scrollBar;
    private readonly Caption emptyLabel = new()
    {
        Text = Localization.Say(LocKey.NO_MESSAGES_YET), Format = TextStyle.LEAD.In(Palette.TEXT_FAINT).Centred,
        Place = Place.Fill(), Active = false,
    };

    // The index of the first message in sight, its distance from the top of the list, and the height of all messages.
    private int first;
    private float firstTop, total;
    private bool isStale, goesToEnd;

    public ChatMessagesListAdapter()
    {
        scrollView = new ScrollView { Content = content, WheelStep = MessageRow.LEAST_HEIGHT, Place = Place.Fill(0, 0, ScrollList.BAR_WIDTH, 0) };
        scrollBar = new ScrollBar(scrollView, this) { Place = Place.Right(ScrollList.BAR_WIDTH, 0, 30, 30), Active = false };
        Children = [scrollView, scrollBar, emptyLabel];
        scrollView.onScrolled += _ => isStale = true;
    }

    public IReadOnlyList<ChatInfo> Data => data;

    float IScrolled.Offset => scrollView.Scrolled.Y;

    float IScrolled.Hidden => scrollView.Range.Y;

    /// <summary>The rows in sight, from the top.</summary>
    public IEnumerable<ChatItem> Rows => shown.OrderBy(entry => entry.Key).Select(entry => entry.Value);

    /// <summary>The index of the message with the mark of new messages; -1 for none.</summary>
    public int idxOfFirstUnread
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            goesToEnd |= scrollView.IsAtBottom();
            ReleaseRows(keepFrom: 0, keepUntil: 0);
        }
    } = -1;

    /// <summary>Replaces all messages, and scrolls to the last one.</summary>
    public void SetItems(List<ChatInfo> items, int idxOfFirstUnread)
    {
        RemoveAll();
        items.ForEach(AddItemAtEnd);
        this.idxOfFirstUnread = idxOfFirstUnread;
        emptyLabel.Active = items.Count == 0;
    }

    /// <summary>Scrolls to the new message only if the list was at its end.</summary>
    public void AddItemAtEnd(ChatInfo item)
    {
        goesToEnd |= scrollView.IsAtBottom();
        data.Add(item);
        heights.Add(MessageRow.LEAST_HEIGHT);
        total += MessageRow.LEAST_HEIGHT;
        isStale = true;
        emptyLabel.Active = false;
    }

    public void RemoveAll()
    {
        ReleaseRows(keepFrom: 0, keepUntil: 0);
        data.Clear();
        heights.Clear();
        first = 0;
        firstTop = 0;
        total = 0;
        idxOfFirstUnread = -1;
        goesToEnd = true;
        emptyLabel.Active = false;
    }

    void IScrolled.ScrollTo(float offset) => scrollView.Scrolled = new Vector2(0, offset);

    protected override void OnResized()
    {
        isStale = true;
        goesToEnd = goesToEnd || scrollView.IsAtBottom();
    }

    protected override void LateUpdate()
    {
        if (!isStale)
            return;

        float top = FindFirstInSight(goesToEnd ? MeasureEnd() : scrollView.Scrolled.Y);
        int next = first;
        float y = firstTop;
        while (next < data.Count && y + PADDING < top + scrollView.Height)
        {
            RowFor(next).Rect.AnchoredPosition = new Vector2(0, -y - PADDING);
            y += heights[next];
            next++;
        }

        ReleaseRows(keepFrom: first, keepUntil: next);
        content.Rect.SetSize(Axis.VERTICAL, total + 2 * PADDING);
        scrollView.Scrolled = new Vector2(0, top);
        scrollBar.Active = scrollView.Range.Y > 1;
        scrollBar.Follow();
        isStale = false;
        goesToEnd = false;
    }

    /// <summary>Measures the last messages, as many as fill the list, and makes the topmost of them the first in sight.</summary>
    /// <returns>The scroll position at the end of the list.</returns>
    private float MeasureEnd()
    {
        scrollView.Velocity = Vector2.Zero;
        first = data.Count;
        firstTop = total;
        while (first > 0 && total - firstTop < scrollView.Height)
            StepUp(measures: true);
        return MathF.Max(0, total + 2 * PADDING - scrollView.Height);
    }

    /// <returns>
    /// The new scroll position. It grows when a row above turns out to be higher than one line, so that the messages in sight
    /// don't move.
    /// </returns>
    private float FindFirstInSight(float top)
    {
        bool isJump = firstTop - top > scrollView.Height;
        while (first > 0 && firstTop + PADDING > top)
            top += StepUp(measures: !isJump);
        for (; first < data.Count - 1 && firstTop + heights[first] + PADDING <= top; first++)
            firstTop += heights[first];
        return top;
    }

    /// <summary>Goes to the message above.</summary>
    /// <returns>By how much that one is higher than expected; 0 if it isn't measured.</returns>
    private float StepUp(bool measures)
    {
        first--;
        float expected = heights[first];
        firstTop -= expected;
        if (measures)
            RowFor(first);
        return heights[first] - expected;
    }

    private ChatItem RowFor(int index)
    {
        if (shown.TryGetValue(index, out ChatItem? row))
            return row;

        row = spare.Count > 0 ? spare.Pop() : CreateViewsHolder();
        shown[index] = row;
        UpdateViewsHolder(row, index);
        total += row.Height - heights[index];
        heights[index] = row.Height;
        return row;
    }

    private ChatItem CreateViewsHolder() => content.AddChild(new ChatItem { Place = Place.Top(0) });

    private void UpdateViewsHolder(ChatItem newOrRecycled, int itemIndex)
    {
        newOrRecycled.Active = true;
        newOrRecycled.Initialize(data[itemIndex]);
        newOrRecycled.ShowNewMarker(itemIndex == idxOfFirstUnread);
    }

    private void ReleaseRows(int keepFrom, int keepUntil)
    {
        foreach ((int index, ChatItem row) in shown)
        {
            if (index >= keepFrom && index < keepUntil)
                continue;

            shown.Remove(index);
            row.Active = false;
            spare.Push(row);
        }
        isStale = true;
    }
}
