using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Plays any action that has no player of its own: a banner says what it is, and the map shows where and at what cost.</summary>
public sealed class PlainActionViewController : ActionViewController
{
    private const float SECONDS = 1.5f;

    private readonly List<NationViewController> marked = [];

    /// <summary>What concerns no land is known to all; the rest to whoever sees some of it.</summary>
    public override bool IsVisible(Game game, Player? playerPov) =>
        Action.GetNationIds() is not { Count: > 0 } nationIds || game.Map.GetNations(nationIds).Exists(nation => nation.IsVisible(playerPov));

    protected override IEnumerator _Animate(RunParameters runParameters)
    {
        Game game = runParameters.game;
        MapViewController map = runParameters.mapViewController;
        if (!Action.Type.ShowInList() || !IsVisible(game, null))
        {
            ExecuteAction(game);
            if (Action is CardAction)
                map.UpdateAll();   // what it does may reach as far as the viewer sees
            yield break;
        }

        Nation[] places = ActionSentences.IsPlaceSecret(game, Action) ? [] : [.. game.Map.GetNations(Action.GetNationIds()).Where(nation => nation.IsVisible(null))];
        yield return _MoveCamera(runParameters, places);
        List<(Nation Nation, int Troops, Player? Owner)> before = game.Map.Nations.ConvertAll(nation => (nation, nation.Troops, nation.Owner));
        ExecuteAction(game);
        map.UpdateAll();
        // The small map repeats its card for as long as somebody reads.
        if (gameViewController != null)
            CardSounds.Play(Action, Action.GetActionOrigin(game)?.SkinType ?? SkinType.DEFAULT);
        // The list of the round would say the same.
        TurnEventViewController? banner = gameViewController?.roundSimulationView?.IsOpen() == true ? null : gameViewController?.turnEventViewController;
        banner?.Open(new ActionSentences(game, map.GetNationName).WritePlayed(Action), Action.Type.GetCardType(), Action.GetActionOrigin(game));
        foreach ((Nation nation, int troops, Player? owner) in before)
        {
            if (places.Contains(nation) || (nation.Troops != troops && nation.IsVisible(null)))
                Show(map.GetNationViewController(nation.NationId)!, nation.Troops - troops, owner);
        }

        yield return Wait.Seconds(SECONDS);
        banner?.Close();   // the one that it opened, whatever the player has switched on meanwhile
        marked.ForEach(view => view.Mark = TerritoryMarkType.NONE);
    }

    private void Show(NationViewController view, int change, Player? owner)
    {
        view.Mark = change < 0 ? TerritoryMarkType.TARGET : TerritoryMarkType.SELECTED;
        marked.Add(view);
        if (change == 0)
            return;

        TroopChange number = TroopChange.Build();
        SceneObject.AddChild(number.SceneObject).Transform.Position = view.GetTroopPosition();
        number.Animate(change, owner);
    }
}
