/*
 * Shows the player's messages to the staff with their replies, and sends new ones. OpenSupport
 * fills the list from the player's record, and AddFeedback puts a sent message into both the
 * record and the list. The date of the newest reply shown is saved on the device;
 * CountWhatIsUnread compares later replies with it.
 */
namespace EmberAndOath.Client;

// The conversation with the game's staff. Their replies come with the player's record.
public sealed partial class ChatViewController
{
    /// <summary>
    /// Limits only what OpenSupport shows: of 130 entries, the last 100. The record keeps them all.
    /// </summary>
    public const int MAX_SUPPORT_COUNT = 100;

    private static long LastReplySeen => PersistentData.GetLong(Variables.LAST_FEEDBACK_REPLY_SEEN, 0);

    public void ButtonClick_Support() => OpenSupport();

    public void OpenSupport()
    {
        CloseChatSection();
        CloseFriends();
        view.ShowSupport(true);
        List<UserFeedback> shown = [.. User.userFeedbacks.TakeLast(MAX_SUPPORT_COUNT)];
        view.supportList.Show(shown);
        // Must follow Show, because MarkReplyAsSeen looks through the list's items.
        if (shown.FindLast(feedback => feedback.reply) is { } newest)
            MarkReplyAsSeen(newest);

        ScrollToLastSupportItem();
        view.supportInput.TakeKeyboard();
        ClearAlert(ChatAlerts.SUPPORT);
    }

    public void CloseSupport() => view.ShowSupport(false);

    public void ButtonClick_SendSupport()
    {
        if (view.supportInput.TakeText() is not { } text)
            return;

        view.supportList.Items.ForEach(item => item.ShowNewMarker(false));
        UserModule.Feedback(text, (result, json) =>
        {
            if (result != UserModuleResult.SUCCESS)
                AlertViewController.Instance.Tell(result.GetLocKey());
            else if (SharedJson.TryRead(json, out UserFeedback? feedback))
                AddFeedback(feedback);
            else
                AlertViewController.Instance.Tell(LocKey.ERROR_UNKNOWN_ERROR);
        });
    }

    private void MarkReplyAsSeen(UserFeedback newest)
    {
        // Read before the new date is stored, since LastReplySeen reads the same setting. It is 0
        // if no reply has been seen yet, and then no mark is shown.
        long seen = LastReplySeen;
        PersistentData.SetLong(Variables.LAST_FEEDBACK_REPLY_SEEN, newest.creationDate);
        PersistentData.Save();
        if (seen > 0 && seen < newest.creationDate)
            view.supportList.Items.FindLast(item => item.UserFeedback.reply && item.UserFeedback.creationDate <= seen)?.ShowNewMarker(true);
    }

    private void AddFeedback(UserFeedback feedback)
    {
        User.userFeedbacks.Add(feedback);
        // Asked before the entry is added, because the longer list would no longer be at its
        // bottom. A player who has scrolled up stays where he is.
        bool wasAtBottom = view.supportList.scrollView.IsAtBottom();
        view.supportList.pool.Add(feedback);
        view.supportList.ShowContent();
        if (wasAtBottom)
            ScrollToLastSupportItem();
    }

    // The list has its new height only after the next layout.
    private void ScrollToLastSupportItem() => StartRoutine(Routines.NextFrame(() => view.supportList.scrollView.VerticalPosition = 0));
}
