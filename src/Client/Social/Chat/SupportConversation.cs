/*
 * Shows the player's messages to the support with the replies, and sends new ones. Show fills the
 * pooled list from the player's record, remembers the newest reply as seen and scrolls to the end
 * on the next frame. Send adds a message to the record and to the list only after the server has
 * accepted it. The date of the last seen reply is kept in PersistentData, and HasUnreadReply
 * compares with it.
 */
namespace EmberAndOath.Client;

/// <summary>The conversation with the game's staff, in the chat's window. Their replies come with the player's record.</summary>
internal sealed class SupportConversation(ChatViewController chat)
{
    public const int MAX_SUPPORT_COUNT = 100;

    /// <summary>
    /// Without any reply the date is null, and a comparison with null is false. FindLast gives the
    /// newest reply only if the record is in order of date.
    /// </summary>
    public static bool HasUnreadReply => Feedbacks.FindLast(feedback => feedback.reply)?.creationDate > LastReplySeen;

    private static List<UserFeedback> Feedbacks => InformationController.Instance.UserInfo.userFeedbacks;
    private static long LastReplySeen => PersistentData.GetLong(Variables.LAST_FEEDBACK_REPLY_SEEN, 0);

    private PooledList<SupportItem, UserFeedback> List => chat.view.supportList;

    public void Show()
    {
        List<UserFeedback> shown = [.. Feedbacks.TakeLast(MAX_SUPPORT_COUNT)];
        // The rows must exist before MarkReplyAsSeen, which looks for the one to mark among them.
        List.Show(shown);
        if (shown.FindLast(feedback => feedback.reply) is { } newest)
            MarkReplyAsSeen(newest);

        ScrollToEnd();
    }

    public void Send(string text)
    {
        List.Items.ForEach(item => item.ShowNewMarker(false));
        UserModule.Feedback(text, (result, json) =>
        {
            if (result != UserModuleResult.SUCCESS)
            {
                AlertViewController.Instance.Tell(result.GetLocKey());
                // On failure the text goes back to the input, so that the player needn't write it
                // again, but only while the chat is still open.
                if (chat.IsOpen())
                    chat.view.supportInput.GiveBack(text);
            }
            else if (SharedJson.TryRead(json, out UserFeedback? feedback))
            {
                Add(feedback);
            }
            else
            {
                AlertViewController.Instance.Tell(LocKey.ERROR_UNKNOWN_ERROR);
            }
        });
    }

    // The marker stands below the last reply that the player had already seen.
    private void MarkReplyAsSeen(UserFeedback newest)
    {
        // Read before it is overwritten, because the old date decides where the marker goes. With
        // replies at 100, 200 and 300 and 200 seen, 300 is stored and the marker goes to the reply
        // of 200. A stored 0 means that no reply was seen yet, so there is no marker.
        long seen = LastReplySeen;
        PersistentData.SetLong(Variables.LAST_FEEDBACK_REPLY_SEEN, newest.creationDate);
        PersistentData.Save();
        if (seen > 0 && seen < newest.creationDate)
            List.Items.FindLast(item => item.UserFeedback.reply && item.UserFeedback.creationDate <= seen)?.ShowNewMarker(true);
    }

    private void Add(UserFeedback feedback)
    {
        Feedbacks.Add(feedback);
        // Asked before the new row makes the list longer. A player who has scrolled up to read
        // stays there.
        bool wasAtBottom = List.scrollView.IsAtBottom();
        List.pool.Add(feedback);
        List.ShowContent();
        if (wasAtBottom)
            ScrollToEnd();
    }

    // The list has its new height only after the next layout.
    private void ScrollToEnd() => chat.StartRoutine(Routines.NextFrame(() => List.scrollView.VerticalPosition = 0));
}
