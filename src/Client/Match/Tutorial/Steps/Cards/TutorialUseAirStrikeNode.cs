/*
 * Supplies TutorialToolNode with what an air raid step needs: the tool's key, the test whether the
 * card can be played, and the activation with the player's own card.
 */
using System.Numerics;

namespace EmberAndOath.Client;

public sealed class TutorialUseAirStrikeNode : TutorialToolNode<AirStrikeTutorialTool, TutorialUseAirStrikeNode>
{
    public int nationId;
    public bool useCutout, showTooltip = true;
    public Vector2 cutoutWorldPosition, cutoutSize;

    protected override PlayerTools Kind => PlayerTools.AIR_RAID_TOOL;

    protected override bool IsPossible => CanPlay(CardType.AIR_RAID);

    protected override void Prepare()
    {
        // Without useCutout, the position and size are ignored.
        if (useCutout)
            LightUp(cutoutWorldPosition, cutoutSize);
    }

    protected override void ActivateTool() => Match.UseTool(Kind, Player.GetCard(CardType.AIR_RAID));
}
