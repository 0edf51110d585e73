/*
 * Shows one conquest target of an ObjectiveItem as a row with a mark and a text. Build ties the
 * item to its row and to the objective, and Initialize then writes the text once and sets the
 * mark. While the item is enabled, the mark is worked out again after each executed action. The
 * player is read from the objective item each time, so that item needs its player before
 * Initialize runs.
 */
namespace EmberAndOath.Client;

/// <summary>One condition of an objective, with a check mark once it is met.</summary>
public sealed class SubObjectiveItem : Component, IPoolObject<Objective.ConquestTarget>
{
    public const float HEIGHT = 90;

    private const float MARK = 60;

    private readonly SymbolImage checkMarkGo = new() { Size = MARK };
    private readonly Caption descriptionLabel = new() { Format = TextStyle.LEAD, Height = HEIGHT };
    private ObjectiveItem objectiveItem = null!;
    private Objective.ConquestTarget conquestTarget = null!;

    public static SubObjectiveItem Build(ObjectiveItem objective)
    {
        var item = new SubObjectiveItem { objectiveItem = objective };
        _ = new Row { Spacing = 20, Height = HEIGHT, Behaviours = [item], Children = [item.checkMarkGo, item.descriptionLabel] };
        return item;
    }

    public void Initialize(Objective.ConquestTarget target)
    {
        conquestTarget = target;
        descriptionLabel.Text = Describe();
        UpdateCheckMark();
    }

    public void UpdateCheckMark()
    {
        // ContinentId 0 stands for no continent: such a target gets neither a symbol nor the done
        // state here, and no continent is looked up for it.
        bool isDone = conquestTarget.ContinentId != 0 && IsConquered(objectiveItem.Player);
        checkMarkGo.Symbol = isDone ? "Accept" : conquestTarget.ContinentId != 0 ? "Target" : null;
        checkMarkGo.Color = isDone ? Palette.VERDIGRIS.Bright : Palette.TEXT_FAINT;
    }

    protected override void OnEnable() => WhileEnabled.Listen(EventsManager.Instance.OnActionExecuted, (_, _, _) => UpdateCheckMark());

    private bool IsConquered(Player player)
    {
        Continent continent = player.game.Map.GetContinentWithId(conquestTarget.ContinentId);
        // A TerritoryCount of 0 asks for the whole continent. Without the check for more than 0, a
        // player with no territory there would pass, as 0 >= 0. With a count of 3, three owned
        // territories are enough.
        return continent.IsOwnedBy(player)
            || (conquestTarget.TerritoryCount > 0 && continent.GetNationCountOwnedBy(player) >= conquestTarget.TerritoryCount);
    }

    private string Describe()
    {
        // Only the player has to hold out in the challenge.
        bool mustHoldOut = Data.Instance.gameContext == GameContext.CHALLENGE && objectiveItem.Player.game.IsPlayerLocal(objectiveItem.Player);
        if (conquestTarget.ContinentId == 0)
            return Localization.Say(mustHoldOut ? LocKey.CHALLENGE_STALINGRAD_OBJECTIVE : LocKey.GAME_SETTINGS_DESTROY_ENEMIES);

        string continent = objectiveItem.gameViewController.mapViewController.GetContinentName(conquestTarget.ContinentId);
        return Localization.Prepare(ObjectiveTexts.Write(continent, conquestTarget.TerritoryCount));
    }
}
