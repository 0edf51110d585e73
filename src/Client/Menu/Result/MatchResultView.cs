/*
 * Holds the widgets of the match result screen that change with the result, and resets them.
 * MatchResultLayout.Build fills the fields; then ShowPlace must run before anything else is shown,
 * since it clears what the last result left behind.
 */
namespace EmberAndOath.Client;

public sealed class MatchResultView : View
{
    public PlaceEmblem positionView = null!;
    public TroopFigure[] army = [];
    public Caption contextLabel = null!, eliminationLabel = null!, warningLabel = null!;
    public MatchRewardRow trophies = null!, tokens = null!, xp = null!, conqueredNations = null!, mapItems = null!;
    public AnimController winOfDayAnimController = null!;
    public EmberButton continueButton = null!;

    /// <summary>Shows the player's place and hides everything else.</summary>
    public void ShowPlace(int position, SkinType skin, string? variant, ColorType color)
    {
        positionView.Show(position);
        foreach (TroopFigure figure in army)
        {
            figure.Show(skin, variant);
            figure.PlayerColor = color;
        }
        // A cleared row stays hidden until its CountTo is called, so rewards that don't apply need
        // no further step.
        foreach (MatchRewardRow row in (MatchRewardRow[])[trophies, tokens, xp, conqueredNations, mapItems])
            row.Clear();
        contextLabel.Active = false;
        eliminationLabel.Active = false;
        warningLabel.Active = false;
        winOfDayAnimController.SceneObject.Active = false;
    }

    /// <summary>
    /// Has to follow ShowPlace, which turns this label off.
    /// </summary>
    public void ShowContext(GameEventType gameEvent)
    {
        contextLabel.Active = true;
        contextLabel.Text = Localization.Say(gameEvent.GetName());
    }
}
