using System.Numerics;

namespace EmberAndOath.Client;

public class TutorialPlaceTroopNode : TutorialToolNode<PlaceTroopTutorialTool, TutorialPlaceTroopNode>
{
    public const int ALL = -1;

    /// <summary>Where the troops are to go. An empty list allows all territories of the player.</summary>
    public List<int> nationIds = [];
    public int troops = ALL;
    public bool allowWheel = true, showTooltip = true, showProgress, useCutout, focusCamera = true;
    public Vector2 cutoutWorldPosition, cutoutSize;

    /// <summary>
    /// Whether the step ends when no troops are left. Otherwise it ends when one territory has got the number that the step asks for.
    /// </summary>
    public bool placeAllTroops { get; private set; }

    protected override PlayerTools Kind => PlayerTools.PLACE_TROOP_TOOL;

    protected override void Prepare()
    {
        placeAllTroops = troops == ALL;
        if (placeAllTroops)
            troops = Player.CalculateReinforcements();
        if (!showProgress)
            return;

        Captain.ConfigureProgressBar("Troops");
        Captain.UpdateProgressBar(0, troops);
        Tool.BindController(Captain.UpdateProgressBar);
    }
}
