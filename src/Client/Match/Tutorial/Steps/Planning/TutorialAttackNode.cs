using System.Numerics;

namespace EmberAndOath.Client;

public sealed class TutorialAttackNode : TutorialToolNode<AttackOrTransferTutorialTool, TutorialAttackNode>
{
    /// <summary>Leaves a value open: the target is any hostile neighbour, all troops but one attack, the losses are random.</summary>
    public const int OPEN = -1;

    public int attackFrom, attackTo = OPEN, troops = OPEN;
    public int attackersLost = OPEN, defendersLot = OPEN;
    public bool forceGuideTroops = true, allowTroopSelection = true, showTooltip = true, showProgress, useCutout, customOffset;

    /// <summary>What the general says during the step, in place of balloons on the map.</summary>
    public LocKey? selectFromLocKey, selectToLocKey;
    public Vector2 cutoutSize, offset;

    public bool UsesBalloon => showTooltip && selectFromLocKey is null && selectToLocKey is null;

    protected override PlayerTools Kind => PlayerTools.ATTACK_OR_TRANSFER_TOOL;

    protected override bool IsPossible => NationUtils.GetTroopsAfterActions(Match.Game, Planned, attackFrom) >= 2;

    protected override void Prepare()
    {
        if (!showProgress || Captain.ActiveProgressBar)
            return;

        Captain.ConfigureProgressBar("Attack");
        Captain.UpdateProgressBar(0, AttackOrTransferAction.BASE_ATTACK_COUNT);
        Tool.BindController(Captain.UpdateProgressBar);
    }
}
