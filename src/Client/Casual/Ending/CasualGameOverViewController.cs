/*
 * Builds a modal with a result caption and a home button, and sets the caption whenever it opens.
 * The home button closes the modal and passes the game controller's Quit to Close.
 */
namespace EmberAndOath.Client;

/// <summary>Shows only the result of a casual game, without rewards.</summary>
public sealed class CasualGameOverViewController() : UIModalViewController<CasualGameOverView>(BuildLayout)
{
    public required CasualGameViewController gameViewController;

    public override void Open()
    {
        base.Open();
        // The state is null without a game or a local player, as when only bots play. A state
        // other than WON, even NORMAL, reads as a defeat.
        view.resultLabel.Text = Localization.Say(gameViewController.Game?.LocalPlayer?.State switch
        {
            null => LocKey.GAME_OVER_MATCH_FINISHED,
            CasualPlayerState.WON => LocKey.GAME_OVER_VICTORY,
            _ => LocKey.GAME_OVER_DEFEAT,
        });
    }

    /// <summary>
    /// Does nothing, in line with CanClose = false, so the player leaves through the home button.
    /// </summary>
    public override void HandleNavigationBack() { }

    public void ButtonClick_Home() => Close(gameViewController.Quit);

    protected override void Connect() => view.homeButton.onClick += ButtonClick_Home;

    private static Modal BuildLayout(CasualGameOverView view) => new(view, emblem: "Flame")
    {
        CanClose = false,
        Content =
        [
            view.resultLabel = new Caption { Format = TextStyle.SCREEN_TITLE.Centred, Width = 1500, Height = 160 },
            view.homeButton = new EmberButton { Text = Localization.Say(LocKey.HOME), Width = 640, Height = 168 },
        ],
    };
}
