/*
 * Plans a rocket attack in two taps, first the launcher and then the target, and waits for the
 * confirm button. The step isn't stored: it follows from which of fromNation and toNation is still
 * null, and the instruction, Check, IsLit and Pick all branch on that pair. OnEnable may fill in
 * the launcher beforehand, and PutAway empties both fields and removes the arrows.
 */
namespace EmberAndOath.Client;

/// <summary>Fires a rocket at a territory up to three borders away. If there is only one launcher, the player needn't choose it.</summary>
public sealed class RocketAttackTool : MapCardTool
{
    private Nation? fromNation, toNation;

    protected override CardType Picture => CardType.ROCKETS;

    protected override string Instruction => Localization.Say(
        fromNation is null ? LocKey.SELECT_ROCKET_LAUNCHER : toNation is null ? LocKey.SELECT_TARGET : LocKey.CONFIRM_TO_LAUNCH);

    private TargetArrows Arrows => field ??= new TargetArrows(gameViewController);

    public override void ButtonClick_Confirm()
    {
        // Does nothing until both territories are chosen. The ids are copied here, so the two
        // callbacks don't depend on the fields, which PutAway sets back to null.
        if (enabled && fromNation is { NationId: var from } && toNation is { NationId: var to })
            Plan(() => new RocketAttackAction(Game, UserId, from, to), action =>
            {
                action.nationId = from;
                action.targetId = to;
            });
    }

    protected override void OnEnable()
    {
        List<int> launchers = [];
        // A single launcher is taken without a tap. With none or several, the launcher of the
        // previous rocket attack is used; if there is no such action, the id stays null and the
        // player starts by choosing a launcher.
        int? launcher = PlayerUtils.GetRockets(Game, Planned, UserId, launchers) == 1
            ? launchers[0]
            : (previousAction as RocketAttackAction)?.nationId;
        Choose(ref fromNation, launcher is { } id ? Game.Map.GetNationWithId(id) : null);
        base.OnEnable();
    }

    protected override void PutAway()
    {
        Choose(ref fromNation, null);
        Choose(ref toNation, null);
        Arrows.Clear();
        base.PutAway();
    }

    /// <summary>
    /// The first error wins, as ?? stops there: a territory of someone else is refused for its
    /// owner before its rockets are looked up.
    /// </summary>
    protected override ToolSelectionError? Check(Nation nation) =>
        fromNation is null ? NeedOwn(nation) ?? Need(HasRocket(nation), ToolSelectionError.NATION_NO_ROCKETS)
        : toNation is null ? NeedHostile(nation) ?? Need(RocketAttackAction.IsInRange(fromNation, nation), ToolSelectionError.OUT_OF_REACH)
        : null;

    protected override bool IsLit(Nation nation) =>
        fromNation is null ? IsOwn(nation) && HasRocket(nation)
        : toNation is null ? !IsOfTeam(nation) && RocketAttackAction.IsInRange(fromNation, nation)
        : nation == fromNation || nation == toNation;

    protected override void Pick(Nation nation)
    {
        if (fromNation is null)
        {
            Choose(ref fromNation, nation);
        }
        else if (toNation is null)
        {
            Choose(ref toNation, nation, TerritoryMarkType.TARGET);
            Arrows.Draw(fromNation, nation, offensive: true);
        }

        Acknowledge(nation);
        ShowStep();
    }

    protected override void ShowStep()
    {
        base.ShowStep();
        ((RocketAttackToolView)toolView).SetTargetAndLauncher(
            toNation is null ? null : NameOf(toNation), fromNation is null ? null : NameOf(fromNation));
    }

    private bool HasRocket(Nation nation) => PlayerUtils.HasAvailableRocket(Game, Planned, UserId, nation.NationId);
}
