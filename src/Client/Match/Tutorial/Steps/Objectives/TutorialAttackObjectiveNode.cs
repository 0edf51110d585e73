namespace EmberAndOath.Client;

/// <summary>From now on the territories that the player's objective still asks for blink while he plans attacks.</summary>
public sealed class TutorialAttackObjectiveNode : TutorialNode
{
    protected override void Act() => Tutorial.attackOrTransferTutorialTool.SetNationsAdvised(Player.GetObjectiveNations());
}
