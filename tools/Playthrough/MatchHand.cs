using System.Globalization;
using System.Numerics;
using EmberAndOath.Tools.Match;

namespace EmberAndOath.Playthrough;

/// <summary>
/// Plays a running match as a player does: taps territories, turns the wheel and seals turns. It only touches what can be
/// reached, moves the map if it has to, and closes notices that are in the way.
/// </summary>
public sealed class MatchHand(Hands stage)
{
    private const float GRID = 24, LONG_PRESS = 0.6f, STEP = 0.1f;

    public GameViewController Match => Scenes.FindFirst<GameViewController>()!;

    public Game Game => Match.Game;

    public Player Player => Game.GetLocalPlayer()!;

    public CardHand Cards => new(stage, this);

    private Vector2 Middle => new(Screen.Width / 2f, Screen.Height / 2f);

    /// <summary>Closes notices until the player can plan.</summary>
    /// <returns>False if the player has lost or the match is over.</returns>
    public bool WaitForTurn(double seconds = 600)
    {
        for (double left = seconds; left > 0; left -= STEP)
        {
            if (Game is not null && (Game.Finished || Player.Lost))
                return false;
            if (Game is not null && !ReadNotice() && Match.CanMakeActions(Player) && !Match.Opening.IsRunning && !Match.IsSimulating)
                return true;
            stage.Step(seconds: STEP);
        }

        throw new TimeoutException($"No turn in round {Game?.RoundNumber}, {Match.Queue.Count} actions to play");
    }

    public void Tap(Nation nation) => stage.Click(Find(nation));

    /// <summary>Presses a button as soon as it can be reached.</summary>
    public void Press(Control button)
    {
        stage.StepUntil(() => stage.CanClick(button), 3);
        stage.Click(button);
    }

    /// <summary>A long press.</summary>
    public void Hold(Nation nation)
    {
        stage.Input.MoveMouse(Find(nation));
        stage.Step();
        stage.Input.Press(MouseButton.LEFT);
        stage.StepSeconds(LONG_PRESS);
        stage.Input.Release(MouseButton.LEFT);
        stage.Step();
    }

    /// <summary>Places troops with the wheel.</summary>
    public void Place(Nation nation, int troops)
    {
        Hold(nation);
        Choose(troops);
    }

    /// <summary>Attacks, or moves troops to an own territory.</summary>
    public void Send(Nation from, Nation to, int troops)
    {
        if (Find(from).Y > Middle.Y)
            stage.StepSeconds(0.5);   // after the last order the cards are still sliding back in, perhaps over this territory
        Tap(from);
        Tap(to);
        Choose(troops);
    }

    /// <summary>Turns the open wheel to a number by typing it, and confirms it.</summary>
    public void Choose(int troops)
    {
        foreach (char digit in troops.ToString(CultureInfo.InvariantCulture))
            stage.Press(Key.DIGIT_0 + (digit - '0'));
        TroopAmountSelectorController wheel = Scenes.FindFirst<TroopAmountSelectorController>()!;
        Press(wheel.confirmButton);
        if (wheel.IsOpen)
            stage.Click(wheel.confirmButton);   // the first attack with a low chance must be confirmed
    }

    /// <summary>Picks a territory, for a start or as headquarters, and seals the choice.</summary>
    public void Pick(Nation nation)
    {
        Tap(nation);
        Press(((TerritoryChoiceTool)Match.ActiveTool!).toolPlate.confirmButton);
    }

    /// <summary>Does by hand what a computer player would plan, and seals the turn.</summary>
    public void PlayTurn()
    {
        if (Match.ActiveTool is SelectObjectiveTool missions)
            Press(missions.choice.choices.SceneObject.GetAllBelow<EmberButton>()[0]);

        List<PlayerAction> wanted = new ComputerPlanner().PlanTurn(Game, Player);
        List<PlayerAction> impossible = new PlanCheck(Game, Player.UserId).Check(wanted);   // computers also count on troops that come later
        foreach (PlayerAction action in wanted.Except(impossible).OrderBy(GetStep))
            Do(action);
        EndTurn();
    }

    /// <summary>Seals the turn. The round plays when the others have done the same.</summary>
    public void EndTurn()
    {
        int round = Game.RoundNumber;
        while (Game.RoundNumber == round && !Match.IsSimulating && Match.CanMakeActions(Player))
            Press(Match.endTurnButton);   // a turn without an attack must be confirmed once
    }

    // The tools ask for militia and then for troops, so actions that bring more of them come first.
    private static int GetStep(PlayerAction action) => action switch
    {
        SelectNationAction or SetCommandCenterAction => 0,
        MilitiaSupportAction or MoraleBoostAction or WarProductionAction or PowerplantAction => 1,
        PlaceMilitiaTroopAction => 2,
        PlaceTroopAction => 3,
        _ => 4,
    };

    private void Do(PlayerAction action)
    {
        switch (action)
        {
            case SelectNationAction choice:
                Pick(Game.Map.GetNationWithId(choice.nationId));
                break;
            case SetCommandCenterAction choice:
                Pick(Game.Map.GetNationWithId(choice.nationId));
                break;
            case PlacementAction placement:
                Place(placement.GetTarget(Game), placement.troops);
                break;
            case AttackOrTransferAction move:
                Send(move.GetFromNation(Game), move.GetToNation(Game), move.troops);
                break;
            case SelectCardsAction draft:
                Cards.Draft(draft.cardTypes);
                break;
            case CardAction or RocketAttackAction or GiftNationAction:
                Cards.Play(action);
                stage.StepSeconds(0.5);   // a tap on the same territory right afterwards would be ignored as an accident
                break;
        }
    }

    // Finds a point where a tap means this territory, and not something that lies over it.
    private Vector2 Find(Nation nation)
    {
        CameraController camera = Match.cameraController;
        stage.StepUntil(() => !camera.IsMoving, 5);
        for (int tries = 0; tries < 6; tries++)
        {
            Vector3 place = camera.Camera.WorldToScreen(Match.mapViewController.GetNationViewController(nation.NationId)!.GetNationIconsPosition());
            var troops = new Vector2(place.X, place.Y);
            if (FindFree(nation, troops) is { } free)
                return free;

            if (camera.NormalizedZoom < 0.5f)
                ComeNearer(troops);
            else
                stage.Drag(Middle, Middle + Vector2.Clamp(Middle - troops, -Middle * 0.4f, Middle * 0.4f));
            stage.StepSeconds(1);
        }

        throw new InvalidOperationException($"{Match.mapViewController.GetNationName(nation.NationId)} can't be touched");
    }

    private Vector2? FindFree(Nation nation, Vector2 troops)
    {
        if (IsOn(troops))
            return troops;

        for (float y = GRID; y < Screen.Height; y += GRID)
        {
            for (float x = GRID; x < Screen.Width; x += GRID)
            {
                if (IsOn(new Vector2(x, y)))
                    return new Vector2(x, y);
            }
        }

        return null;

        bool IsOn(Vector2 place)
        {
            stage.Input.MoveMouse(place);
            return Scenes.FindFirst<GameInputViewController>()!.GetOverNation()?.Nation == nation;
        }
    }

    private void ComeNearer(Vector2 place)
    {
        stage.Input.MoveMouse(Vector2.Lerp(Middle, place, 0.5f));
        stage.Input.TurnWheel(new Vector2(0, 3));
        stage.Step();
    }

    private bool ReadNotice()
    {
        if (Match.startTurnViewController is { IsOpen: true } news && stage.CanClick(news.dismissButton))
            stage.Click(news.dismissButton);
        else if (Match.cardDraftViewController is var draft && draft.IsOpen() && stage.CanClick(draft.view.dismissButton))
            stage.Click(draft.view.dismissButton);
        else if (AlertViewController.Instance.IsOpen())
            stage.Press(LocKey.OK);
        else if (Match.playerLostViewController.IsOpen())
            stage.Press(Key.ESCAPE);
        else if (GeneralViewController.Instance.IsVisible())
            stage.Click(Middle);
        else
            return false;
        stage.StepSeconds(0.5);   // while it closes, keys already go to the screen behind it
        return true;
    }
}
