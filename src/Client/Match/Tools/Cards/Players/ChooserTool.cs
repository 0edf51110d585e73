namespace EmberAndOath.Client;

/// <summary>A card that is aimed at a player, in a chooser.</summary>
public abstract class ChooserTool : CardTool
{
    protected abstract ChooserViewController Chooser { get; }

    protected abstract LocKey Question { get; }

    protected virtual bool IsOffered(Player enemy) => true;

    protected override void OnEnable()
    {
        base.OnEnable();
        Ask();
    }

    /// <summary>
    /// Whether the choice counts. If there is a reason against it, the player is told and asked again. The answer comes when the
    /// chooser has closed, and by then time may have run out.
    /// </summary>
    protected bool Accept(LocKey? refusal)
    {
        if (enabled && refusal is { } reason)
            AlertViewController.Instance.Tell(reason, then: Ask);
        return enabled && refusal is null;
    }

    private void Ask()
    {
        if (!enabled)
            return;

        Chooser.Players = Game.GetRemainingEnemies(LocalPlayer).FindAll(IsOffered);
        Chooser.LocKey = Question;
        Present(Chooser);
    }
}
