namespace EmberAndOath.Client;

/// <summary>A card that leads from one territory to another. A second tap on the first one undoes that choice.</summary>
public abstract class RouteCardTool : MapCardTool
{
    private readonly List<Nation> offered = [];
    private Nation? selectedNation;

    /// <summary>The territory where the way starts; null before one is chosen.</summary>
    public Nation? SelectedNation
    {
        get => selectedNation;
        protected set
        {
            Arrows.Clear();
            offered.ForEach(nation => ViewOf(nation).Mark = TerritoryMarkType.NONE);
            offered.Clear();
            Choose(ref selectedNation, value);
        }
    }

    private protected TargetArrows Arrows => field ??= new TargetArrows(gameViewController);

    protected abstract LocKey DestinationInstruction { get; }

    protected override string Instruction => SelectedNation is null ? base.Instruction : Localization.Say(DestinationInstruction);

    public override void OnTap(Nation? nation)
    {
        if (nation is null || nation != SelectedNation)
            base.OnTap(nation);
        else
            DropSource();
    }

    /// <summary>Undoes the choice of the first territory or, if there is none, cancels the card.</summary>
    public override bool StepBack()
    {
        if (SelectedNation is null)
            return base.StepBack();

        DropSource();
        return true;
    }

    protected abstract ToolSelectionError? CheckSource(Nation nation);

    protected abstract ToolSelectionError? CheckDestination(Nation from, Nation to);

    protected abstract void PickDestination(Nation from, Nation to);

    /// <summary>Calls <see cref="Offer"/> for each possible destination.</summary>
    protected virtual void ShowDestinations(Nation from) { }

    /// <summary>Draws an arrow to a possible destination, and marks it, as the arrow is hard to see between small territories.</summary>
    protected void Offer(Nation from, Nation to, bool offensive)
    {
        Arrows.Draw(from, to, offensive);
        ViewOf(to).Mark = offensive ? TerritoryMarkType.ATTACKABLE : TerritoryMarkType.ENTERABLE;
        offered.Add(to);
    }

    protected sealed override ToolSelectionError? Check(Nation nation) =>
        SelectedNation is { } from ? CheckDestination(from, nation) : CheckSource(nation);

    protected sealed override void Pick(Nation nation)
    {
        Acknowledge(nation);
        if (SelectedNation is { } from)
        {
            PickDestination(from, nation);
            return;
        }

        SelectedNation = nation;
        ShowDestinations(nation);
        ShowStep();
    }

    protected override void PutAway()
    {
        SelectedNation = null;
        base.PutAway();
    }

    private void DropSource()
    {
        SelectedNation = null;
        ShowStep();
    }

    protected static void Reroute(RouteCardAction action, Nation from, Nation to)
    {
        action.fromNationId = from.NationId;
        action.toNationId = to.NationId;
    }
}
