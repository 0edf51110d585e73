namespace EmberAndOath.Client;

/// <summary>Shows how many troops a factory will bring in each of the next rounds.</summary>
public sealed class WarProductionActionViewController : GainViewController<WarProductionAction>
{
    private static readonly SoundClip warProductionAudioClip = ActionStage.Sound("WAR_PRODUCTION");

    protected override SoundClip AudioClip => warProductionAudioClip;

    protected override string Amount => Localization.Prepare(string.Join('\n',
        Enumerable.Range(0, Card.WAR_PRODUCTION_ROUNDS).Skip(NewTroops.IsIncomeFixed(Actor) ? 1 : 0).Select(WriteRound)));

    private string WriteRound(int index) =>
        $"{Localization.Fill(LocKey.ROUND, Game.AttackRoundNumber + index)}: {WarProductionAction.GetTroops(Card.Level, index)}";
}
