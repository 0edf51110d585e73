namespace EmberAndOath.Server;

/// <summary>Replies to every message to the support with thanks. A client gets the reply with its next initial data.</summary>
public sealed class Support : Area
{
    [Handles("FEEDBACK")]
    private Reply Write(User user, string text)
    {
        Require(text.Length > 0);
        var feedback = new UserFeedback { userId = user.Id, text = text, creationDate = Now };
        user.info.userFeedbacks.Add(feedback);
        InAMoment(() => user.info.userFeedbacks.Add(
            new() { userId = user.Id, text = "Thank you for writing. We are looking into it.", reply = true, creationDate = Now }));
        return Reply.Plain(feedback);
    }
}
