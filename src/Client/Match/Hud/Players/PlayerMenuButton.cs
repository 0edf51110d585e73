namespace EmberAndOath.Client;

/// <summary>Opens the menu of another player in a match on the server, for example to add him as a friend or to report him.</summary>
public sealed class PlayerMenuButton : DotsButton
{
    public void Show(Player player, bool showProfile, bool allowAddFriend)
    {
        long userId = player.UserId;
        Active = Data.Instance.gameContext is GameContext.ONLINE or GameContext.REPLAY or GameContext.LIVE
            && userId != InformationController.LocalUserId;
        onClick.SetListener(() =>
            TooltipManager.Instance.ShowUserTooltip(userId, Rect, showProfile: showProfile, allowAddFriend: allowAddFriend));
    }
}
