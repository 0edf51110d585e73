/*
 * Asks the server for the waiting matches every three seconds while the screen is open. Connect
 * shows the loading state and connects the view's signals; creating or joining a match pushes a
 * further screen onto the PlayViewController.
 */
namespace EmberAndOath.Client;

/// <summary>The list of friendly matches that wait for players. The player joins one of them, or creates his own.</summary>
public sealed class CustomMatchListViewController() : UIViewController<CustomMatchListView>(CustomMatchListLayout.Build), ITitleProvider
{
    private const float REFRESH_SECONDS = 3;

    private static PlayViewController Panel => Screens.Get<PlayViewController>();

    public override void Open()
    {
        base.Open();
        StartRoutine(Routines.Every(REFRESH_SECONDS, Refresh));
        // Without this, refreshing would go on after closing, and each opening would add another
        // routine.
        WhileOpen.AtEnd(StopAllRoutines);
    }

    public string GetTitle() => Localization.LocalizeKey(LocKey.CUSTOM_MATCHES_PANEL_HEADER);

    public void CreateGame()
    {
        CreateMatchViewController creation = Screens.Get<CreateMatchViewController>();
        creation.Online = true;
        Panel.Push(creation);
    }

    public void JoinMatch(long matchId) => OnlineLobbyViewController.Join(matchId, this, Panel.Push);

    protected override void Connect()
    {
        view.matches.ShowLoading();
        view.OnCreate += CreateGame;
        view.OnJoin += JoinMatch;
    }

    private void Refresh() => UserModule.GetMatchList((result, matches) =>
    {
        // After a failure the rows from the last answer stay, and the next refresh tries again.
        // The answer can also arrive when the screen is already destroyed.
        if (result == UserModuleResult.SUCCESS && !IsDestroyed)
            view.SetMatchesPool(matches!);
    });
}
