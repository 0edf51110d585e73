namespace EmberAndOath.Client;

/// <summary>Fresh troops gather around a territory. What sabotage took of them stands in red behind their number.</summary>
public sealed class ReinforcementsActionViewController : NewTroopsViewController<ReinforcementsAction>
{
    protected override (Sprite? Picture, int Count) Brings => (Actor.SkinType.GetTroopIcon(1), Move.PlacedTroops);

    protected override (int Troops, int Deducted) Gain =>
        (ReinforcementsAction.GetReinforcements(Card), ReinforcementsAction.GetReinforcements(Card) - Move.PlacedTroops);
}
