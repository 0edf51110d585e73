/*
 * Holds the parts of the game's overlay, which CasualHudLayout.Build assigns, and moves the hint
 * when a banner needs the room below it.
 */
namespace EmberAndOath.Client;

/// <summary>The widgets over the map of the casual game.</summary>
public sealed class CasualHud
{
    public Group group = null!;
    public CasualPowerBar powerBar = null!;
    public ToolButton settingsButton = null!;
    public EmberButton continueButton = null!, surrenderButton = null!;
    /// <summary>
    /// These two exist before the layout runs, which only puts them into an overlay and a panel.
    /// </summary>
    public readonly View settings = new PlainView(), hintWords = new PlainView();
    public Toast hintToast = null!;

    public bool LeavesRoomForBanner
    {
        set => hintToast.Place = CasualHudLayout.PlaceOfHint(aboveBanner: value);
    }

    private sealed class PlainView : View;
}
