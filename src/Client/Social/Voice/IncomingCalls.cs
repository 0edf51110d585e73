using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Chooses the voice calls that the player hears of. Anybody can call, as often as he likes and in any name. So there is one call at a time,
/// none from players whom the player has blocked or just refused, and the name comes from the caller's record.
/// </summary>
/// <param name="quietSeconds">How long a refused caller isn't heard.</param>
public sealed class IncomingCalls(float quietSeconds)
{
    private const float RINGING_SECONDS = 30;

    private readonly Refusals refusals = new(quietSeconds);
    private long caller;
    private string name = "";

    /// <param name="ring">Gets the caller's name. It must lead to <see cref="Accept"/>, <see cref="Refuse"/> or <see cref="End"/>.</param>
    public void Receive(VoiceChatRequest request, Action<string> ring)
    {
        if (caller != 0 || !CanCall(request.userId))
            return;

        caller = request.userId;
        CacheManager.Instance.GetUserInfo(caller, (success, user) =>
        {
            if (!success || !CanCall(caller))
            {
                End();
                return;
            }

            name = user!.accountInfo.alias.Value ?? "";
            ring(name);
        });
    }

    /// <summary>Calls back when the caller has waited for too long, or the player blocks him.</summary>
    public IEnumerator RingUntil(Action silence)
    {
        float end = GameTime.RealNow + RINGING_SECONDS;
        yield return Wait.While(() => GameTime.RealNow < end && CanCall(caller));
        silence();
    }

    public void Accept()
    {
        ChatViewController.Instance.StartVoiceChatWithFriend(caller, name);
        End();
    }

    public void Refuse()
    {
        refusals.Add(caller);
        End();
    }

    /// <summary>Must be called when the menu is left, so that a call that nobody has answered rings on in the match that follows.</summary>
    public void PassOn()
    {
        if (caller != 0 && CanCall(caller))
            WebSocketManager.Instance?.Keep(new VoiceChatRequestMessage(InformationController.LocalUserId, new VoiceChatRequest { userId = caller }));
    }

    /// <summary>Waits for the next call. The last caller may try again.</summary>
    public void End() => caller = 0;

    private bool CanCall(long userId) => InformationController.SignedInUser is { } user && userId != user.accountInfo.userId
        && !user.policyInfo.HasOnlineBan() && !user.policyInfo.blockedUserIds.Contains(userId)
        && !refusals.Contains(userId)
        && ChatViewController.Instance?.Call.IsWith(userId) != true;   // when two call each other at once
}
