/*
 * Keeps the menu's buttons, which GameMenuLayout.Build creates and GameMenuViewController
 * connects.
 */
namespace EmberAndOath.Client;

public sealed class GameMenuView : View
{
    public EmberButton continueButton = null!, settingsButton = null!, manualButton = null!, homeButton = null!, surrenderButton = null!;
}
