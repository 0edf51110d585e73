/*
 * Fits the reinforcements card into TutorialToolNode, which gets the tool's key, the playability
 * test and the activation from here.
 */
namespace EmberAndOath.Client;

public sealed class TutorialUseReinforcementsNode : TutorialToolNode<ReinforceTutorialTool, TutorialUseReinforcementsNode>
{
    /// <summary>Any territory of the player's.</summary>
    public const int ANY = -1;

    /// <summary>
    /// Stays at ANY unless a step names a territory.
    /// </summary>
    public int nationId = ANY;

    protected override PlayerTools Kind => PlayerTools.REINFORCEMENTS_TOOL;

    protected override bool IsPossible => CanPlay(CardType.REINFORCEMENTS);

    protected override void ActivateTool() => Match.UseTool(Kind, Player.GetCard(CardType.REINFORCEMENTS));
}
