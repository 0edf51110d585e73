/*
 * Checks the chat's message list, which keeps row objects only for the messages in sight. Each
 * test starts in the conversation with ADMIN, fills the list by Show, Receive or SetItems, and
 * then compares the rows with the data behind them. Positions are measured relative to the visible
 * area, so that a jump during scrolling shows up as a wrong difference.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

public sealed class MessageListTests : ChatTest
{
    public MessageListTests()
    {
        Arrive();
        Open(ChatSource.OfUser(ADMIN));
    }

    private static ChatMessagesListAdapter List => View.messages;
    private static ScrollView Scroll => List.scrollView;

    [Fact]
    public void A_long_history_has_rows_only_for_what_is_in_sight_and_nothing_jumps_on_the_way_up()
    {
        Show(5000);
        Assert.Same(List.Data[^1], List.Rows.Last().ChatInfo);

        for (int step = 0; step < 60; step++)
        {
            ChatItem row = List.Rows.First();
            float before = PlaceInSight(row);
            // Less scroll offset moves the content down: a row 40 below the upper edge must be
            // found at 340 after the step, even if rows of other heights were added above it.
            Scroll.Scrolled -= new Vector2(0, 300);
            Stage.Step();
            Assert.Equal(before + 300, PlaceInSight(row), 0.5);
        }

        Scroll.VerticalPosition = 1;
        Stage.Step(3);
        Assert.Same(List.Data[0], List.Rows.First().ChatInfo);
        // Each row has to begin where the one before it ends, which rules out gaps and overlaps.
        Assert.All(List.Rows.Zip(List.Rows.Skip(1)), pair => Assert.Equal(PlaceInSight(pair.First) + pair.First.Height, PlaceInSight(pair.Second), 0.5));
        // Inactive rows count too, so hiding thousands of rows instead of reusing them would fail.
        Assert.InRange(List.SceneObject.GetAllBelow<ChatItem>(includeInactive: true).Count, 1, 20);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(2000, false)]
    public void It_follows_new_messages_only_for_somebody_at_its_end(float scrolledUp, bool follows)
    {
        Show(5000);
        Scroll.Scrolled -= new Vector2(0, scrolledUp);
        Stage.Step();
        // Remembered before the messages arrive, because a reader who has scrolled up must still
        // have this one at the bottom.
        ChatInfo last = List.Rows.Last().ChatInfo;

        Receive(Line(ADMIN, text: "one"), Line(ADMIN, text: "two"));

        Assert.Same(follows ? List.Data[^1] : last, List.Rows.Last().ChatInfo);
    }

    [Fact]
    public void Hundreds_of_line_breaks_leave_room_for_other_messages()
    {
        Receive(Line(ADMIN, text: new string('\n', 250)), Line(ADMIN, text: "Hello"));
        Receive(Line(ADMIN, text: new string('W', 500)));
        Assert.All(List.Rows, row => Assert.InRange(row.Height, 1, View.messages.scrollView.Height));
        Assert.False(List.Rows.Last().messageLabel.IsCutOff);
    }

    [Fact]
    public void A_flood_is_reported_as_read_once_a_frame()
    {
        int before = Server.CountOf("UPDATE_CONVERSATION");

        Receive(Enumerable.Range(0, 100).Select(number => Line(ADMIN, text: $"{number}")));
        Settle();

        // All 100 messages arrive before a frame passes, so they may cost only a single request.
        Assert.Equal((100, 1), (List.Data.Count, Server.CountOf("UPDATE_CONVERSATION") - before));
    }

    [Fact]
    public void Whatever_others_write_is_shown_whole_and_stays_inside_its_row()
    {
        string[] pieces =
        [
            "<", ">", "<size=900>", "</noparse>", "<noparse>", "<br>", ">rb<", "</ltr>", "{0}", "مرحبًا", "שלום", "abc", "123", " ", "😀",
            "\ud83d", "\ude00", "\0", "\u202e", "\u0301", "\uffff",
        ];
        // The fixed seed makes every run try the same 400 texts, so a failure can be repeated.
        var chance = new Random(1);
        for (int i = 0; i < 400; i++)
        {
            // The text is so short that it fits into one line, unless a tag in it takes effect.
            string text = string.Concat(chance.GetItems(pieces, 6));
            Assert.InRange(ShowAlone(text).balloon.Height, 1, MessageRow.LEAST_HEIGHT);
        }

        Assert.InRange(ShowAlone(new string('W', 500)).balloon.Width, 1, Scroll.Width - 200);
        Assert.Empty(Stage.Errors);

        ChatItem ShowAlone(string text)
        {
            List.SetItems([Line(ADMIN, text: text)], idxOfFirstUnread: -1);
            Stage.Step(2, 0);
            Assert.False(List.Rows.Single().messageLabel.IsCutOff, text);
            return List.Rows.Single();
        }
    }

    /// <summary>
    /// Rows hang below the top with negative Y. A row at -1000 in a list scrolled by 700 lies 1000
    /// - 700 = 300 below the visible edge.
    /// </summary>
    private static float PlaceInSight(ChatItem row) => -row.Rect.AnchoredPosition.Y - Scroll.Scrolled.Y;

    private void Show(int count)
    {
        // Lengths cycle through 1, 10, 19 and so on up to 55 words, so neighbouring rows differ in
        // height and a wrongly estimated height can't go unnoticed.
        Chat.SetMessages([.. Enumerable.Range(0, count).Select(number => Line(ADMIN, text: string.Join(' ', Enumerable.Repeat("word", number % 7 * 9 + 1))))]);
        Stage.Step(2);
    }
}
