namespace EmberAndOath.Client;

/// <summary>Adds the game modes, the queue and the result of the last match to the menu.</summary>
public sealed class MatchmakingMenuArea : MenuArea
{
    public override void Join(MenuViewController menu)
    {
        menu.screens.Add(MenuScreen.GAME_MODES, GameModeViewController.OpenOver);
        Screens.Get<Whereabouts>();   // created now, since a draft may begin at any time
        menu.popUps.Add<MatchResultViewController>(MenuPopUp.MATCH_RESULT, result => result.ShouldShow());
    }
}
