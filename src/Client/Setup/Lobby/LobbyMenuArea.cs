namespace EmberAndOath.Client;

/// <summary>Brings the menu the lobby that an accepted invitation leads to.</summary>
public sealed class LobbyMenuArea : MenuArea
{
    public override void Join(MenuViewController menu) => menu.screens.Lobby = (matchId, settings) =>
        Screens.Get<PlayViewController>().Show(OnlineLobbyViewController.For(matchId, settings), menu.Home);
}
