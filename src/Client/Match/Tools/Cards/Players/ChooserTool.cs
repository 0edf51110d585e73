namespace EmberAndOath.Client;

/// <summary>A card whose target is chosen in a panel that lists the enemies.</summary>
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
    /// Whether the choice is valid. If there is a reason against it, the player reads it and is asked again. The choice arrives only when
    /// the chooser has closed, so the round may have ended and disabled the tool.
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
