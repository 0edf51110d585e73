namespace EmberAndOath.Client;

/// <summary>Brings the menu the way into a ranked match, and the result of the last one.</summary>
public sealed class MatchmakingMenuArea : MenuArea
{
    public override void Join(MenuViewController menu)
    {
        menu.screens.Add(MenuScreen.GAME_MODES, GameModeViewController.OpenOver);
        menu.screens.Rejoin = menu.MatchRejoin;
        menu.screens.TeamQueue = invitation => menu.JoinQueue(new JoinQueueParams
        {
            queueType = QueueType.EMBER_AND_OATH_2V2, clan = invitation.clan, teammateUserIds = invitation.clan ? [] : [invitation.userId],
        });
        menu.matchmakingScreens.AddRange(Screens.Get<InQueueViewController>(), Screens.Get<DraftViewController>());
        menu.popUps.Add<MatchResultViewController>(MenuPopUp.MATCH_RESULT, result => result.ShouldShow());
    }
}
