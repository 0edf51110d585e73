namespace EmberAndOath.Client;

/// <summary>Has nothing to aim at: it says what the card would bring, and waits for the seal.</summary>
public sealed class MoraleBoostTool : CardTool
{
    public required MoraleBoostToolView toolView;

    public void ButtonClick_Confirm()
    {
        if (enabled)
            gameViewController.PlayAction(new MoraleBoostAction(UserId, CardId));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        toolView.Initialize(card!.Type, gameViewController.CancelCardUsage, ButtonClick_Confirm);
        toolView.SetDescription(Localization.Say(LocKey.ATTACK_BONUS_LOST_TERRITORIES, LocalPlayer.PreviousLostTerritoriesByConquest),
            Localization.Say(LocKey.ATTACK_BONUS_TROOPS, MoraleBoostAction.GetTroops(Game, UserId, CardId)));
        toolView.Show();
    }

    protected override void PutAway()
    {
        base.PutAway();
        toolView.Hide(null);
    }
}
