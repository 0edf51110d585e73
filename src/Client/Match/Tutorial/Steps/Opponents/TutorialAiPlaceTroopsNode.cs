namespace EmberAndOath.Client;

/// <summary>Lets a computer player place his reinforcements where he likes. His turn stays open for the steps that follow.</summary>
public sealed class TutorialAiPlaceTroopsNode : TutorialNode
{
    public int userId;

    protected override void Act()
    {
        if (Match.CpuPlayerControllers.Find(cpu => cpu.Player.UserId == userId) is { } computer && Match.CanMakeActions(computer.Player))
            new ComputerTurn(Match, computer.Player, computer.Difficulty).PlaceTroops();
    }
}
