namespace EmberAndOath.Client;

/// <summary>Brings the menu the way into a ranked match, and the result of the last one.</summary>
public sealed class MatchmakingMenuArea : MenuArea
{
    public override void Join(MenuViewController menu)
    {
        menu.screens.Add(MenuScreen.GAME_MODES, GameModeViewController.OpenOver);
        Screens.Get<InQueueViewController>();   // a draft may begin while it is closed
        menu.popUps.Add<MatchResultViewController>(MenuPopUp.MATCH_RESULT, result => result.ShouldShow());
    }
}
