/*
 * Starts calls with a friend, a match team or a clan by handing Call a description of the partner.
 * Call.OnChanged leads back to UpdateVoiceChat, which brings the strip and the button up to date.
 */
namespace EmberAndOath.Client;

// The voice call: the window starts, shows and ends it.
public sealed partial class ChatViewController
{
    public VoiceCall Call { get; } = new();

    public void StartVoiceChatWithFriend(long friendUserId, string friendAlias) => Call.Begin(new VoiceChatFriendInfo(friendUserId, friendAlias));

    public void StartVoiceChatWithMatchParticipants(long matchId, int team) => Call.Begin(new VoiceChatMatchInfo(matchId, team));

    public void StartVoiceChatWithClan(string clanId, string name) => Call.Begin(new VoiceChatClanInfo(clanId, name));

    public void StopVoiceChat() => VoiceChatManager.Instance.LeaveChannel();

    public void StopVoiceChatWith(long friendUserId) => Call.LeaveFriend(friendUserId);

    public void ButtonClick_VoiceChat()
    {
        if (CurrentSource is { type: ChatMessageSourceType.CLAN, clanId: { } clanId })
        {
            StartVoiceChatWithClan(clanId, InformationController.Instance.ClanInfo?.clan.name ?? "");
        }
        else if (CurrentSource.type == ChatMessageSourceType.USER)
        {
            // The friend is taken from the answer, not from CurrentSource, so changing the channel
            // meanwhile doesn't change who is called.
            CacheManager.Instance.GetUserInfo(CurrentSource.userId, (success, friend) =>
            {
                if (success)
                    StartVoiceChatWithFriend(friend!.accountInfo.userId, friend.accountInfo.alias.Value ?? "");
            });
        }
    }

    public void ButtonClick_HangUp() => Call.HangUp();

    public void UpdateVoiceChat()
    {
        // Changes during a closed window aren't lost: Open calls this again.
        if (!IsOpen())
            return;

        view.ShowCall(Call.IsActive, Call.IsConnected, Call.Partner);
        // The "or" joins the two patterns, not the conditions: during a call the button is off in
        // clan channels too.
        view.voiceChatButton.Interactable = !Call.IsActive && CurrentSource.type is ChatMessageSourceType.USER or ChatMessageSourceType.CLAN;
    }
}
