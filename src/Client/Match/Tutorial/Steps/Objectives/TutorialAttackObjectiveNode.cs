namespace EmberAndOath.Client;

/// <summary>From now on the territories that the mission still asks for blink while the player plans attacks.</summary>
public sealed class TutorialAttackObjectiveNode : TutorialNode
{
    protected override void Act() => Tutorial.attackOrTransferTutorialTool.SetNationsAdvised(Player.GetObjectiveNations());
}
