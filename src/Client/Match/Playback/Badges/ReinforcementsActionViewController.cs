namespace EmberAndOath.Client;

/// <summary>Brings troops to a territory. Behind their number, those that are lost to sabotage are shown in red.</summary>
public sealed class ReinforcementsActionViewController : NewTroopsViewController<ReinforcementsAction>
{
    protected override (Sprite? Picture, int Count) Brings => (Actor.SkinType.GetTroopIcon(1), Move.PlacedTroops);

    protected override (int Troops, int Deducted) Gain =>
        (ReinforcementsAction.GetReinforcements(Card), ReinforcementsAction.GetReinforcements(Card) - Move.PlacedTroops);
}
