/*
 * A tap on an own territory stores it, then the recipient is found among the teammates who haven't
 * lost. A single teammate gets it at once; otherwise the chooser calls CreateAction later with the
 * chosen one.
 */
namespace EmberAndOath.Client;

/// <summary>Hands a territory over to a teammate. If there are several, the player chooses one.</summary>
public sealed class TransferTerritoryTool : MapCardTool
{
    /// <summary>
    /// Kept in a field because the chooser answers after Pick has returned.
    /// </summary>
    private int selectedNation;

    /// <summary>
    /// This tool needs no card, so the picture can't be read from one as in the base class.
    /// </summary>
    protected override CardType Picture => CardType.TRANSFER_TERRITORY;

    protected override string Instruction => Localization.Say(LocKey.SELECT_TERRITORY_TO_TRANSFER);

    private PlayerChooserViewController Chooser => gameViewController.playerChooserViewController;

    public void CreateAction(Player playerToTransfer)
    {
        // The tool may have been disabled before the chooser answers.
        if (enabled)
        {
            Plan(() => new GiftNationAction(UserId, selectedNation, playerToTransfer.UserId),
                action =>
                {
                    action.targetNationId = selectedNation;
                    action.targetPlayerId = playerToTransfer.UserId;
                });
        }
    }

    protected override ToolSelectionError? Check(Nation nation) => NeedOwn(nation);

    protected override bool IsLit(Nation nation) => IsOwn(nation);

    protected override void Pick(Nation nation)
    {
        selectedNation = nation.NationId;
        Acknowledge(nation);
        List<Player> teammates = Game.Players.FindAll(player => player != LocalPlayer && !player.Lost && Player.SameTeam(player, LocalPlayer));
        // With no teammate left, neither branch runs and nothing is planned.
        if (teammates.Count == 1)
        {
            CreateAction(teammates[0]);
        }
        else if (teammates.Count > 1)
        {
            Chooser.Players = teammates;
            Chooser.LocKey = LocKey.NATION_INFO_GIFT_PLAYER_CHOOSER_TEXT;
            Chooser.OnPlayerSelected.SetListener(CreateAction);
            Present(Chooser);
        }
    }
}
