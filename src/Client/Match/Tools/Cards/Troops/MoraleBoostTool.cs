namespace EmberAndOath.Client;

/// <summary>A card without a target: the plate says how many troops it would bring, and waits for the confirmation.</summary>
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
