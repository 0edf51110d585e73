using System.Numerics;

namespace EmberAndOath.Playthrough;

/// <summary>Plays as somebody who has never seen the game: reads what the general says, and clicks where the hand points.</summary>
internal sealed class PupilHand
{
    private const double PAUSE = 0.35;
    private const int MOST_LOOKS = 1500;

    private readonly LiveGame game;
    private readonly Random chance = new(1);
    private string lastSeen = "";
    private int pictures;
    private bool hasLookedUpCard;

    public PupilHand(LiveGame game)
    {
        this.game = game;

        // Each match starts with the same random numbers, so that a training match is never lost. Without this they would depend on
        // the menu, where a card's demonstration draws more of them the longer the server takes to answer.
        ChangeSceneController.Instance.startSceneChange += _ => RulesHost.Random = new Random(1);
    }

    /// <summary>True to also click elsewhere, press Escape and resize the window, between the clicks that the tutorial asks for.</summary>
    public bool IsRestless { get; set; }

    /// <summary>If set, takes a picture of this name whenever the tutorial says something new.</summary>
    public string? Album { get; set; }

    public int HintsRead { get; private set; }

    private static Vector2 Middle => new(Screen.Width / 2f, Screen.Height / 2f);

    private static TutorialNode? Step => Scenes.FindFirst<TutorialViewController>()?.PeekTutorialNode();

    // How long this lasts depends on the machine, so it must neither count as looks nor use up random numbers.
    private static bool IsKeptWaiting => ChangeSceneController.Instance.ChangingScene || SpinnerViewController.Instance.IsOpen;

    private static bool IsFree => Step is null or { LeavesPlayerFree: true } && !GeneralViewController.Instance.IsVisible();

    /// <param name="otherwise">Called while the tutorial doesn't say what to do.</param>
    public void FollowUntil(Func<bool> isThere, Action? otherwise = null)
    {
        for (int looks = 0; !isThere(); looks++)
        {
            if (looks == MOST_LOOKS)
                throw new TimeoutException($"Nobody shows the way on (step {Step?.GetType().Name}, {Step?.stepName})");

            if (IsRestless)
                Fidget();
            if (isThere())
                return;   // a random click has led there, and the next one could lead on

            if (!hasLookedUpCard && FindCard() is { } card)
                LookUp(card);
            else if (!FollowOnce())
                otherwise?.Invoke();
            game.StepSeconds(PAUSE);
            game.StepUntil(() => isThere() || !IsKeptWaiting, 120);
        }
    }

    /// <summary>Plays a match until the menu is back: as the tutorial says, and otherwise on his own.</summary>
    public void PlayMatch()
    {
        game.ArriveIn(Constants.GAME_SCENE);
        FollowUntil(() => MenuViewController.Current != null, PlayByHimself);
        game.ArriveIn(Constants.MENU_SCENE);
    }

    public void PlayByHimself()
    {
        if (Scenes.FindFirst<GameViewController>() is not { Game: not null } match || ChangeSceneController.Instance.ChangingScene)
            return;

        if (match.Game.Finished || match.ObjectiveInfoMode || match.IsPresentingModal())
            Dismiss();
        else if (match.startTurnViewController is { IsOpen: true } news && game.CanClick(news.dismissButton))
            game.Click(news.dismissButton);
        else if (match.Opening.IsRunning || match.IsSimulating || !match.CanMakeActions(game.Hand.Player))
            return;
        else if (match.ActiveTool is ReinforceTool)
            game.Hand.Tap(match.Game.Map.GetNationWithId(game.Hand.Player.NationsOwnedIds[^1]));
        else if (IsFree && match.onboardingHintViewController.hintButton is { Count: > 0 } hints && HintsRead < 2)
            ReadHint(hints);
        else if (IsFree)
            PlayTurn(match);
    }

    public void TapThroughChest()
    {
        if (Screens.Get<ChestRewardViewController>() is var chest && chest.IsOpen())
        {
            Remember();
            game.PassPopUpsUntil(() => !chest.IsOpen());
        }
    }

    // The first card that can be looked up in this lesson, while it waits for the player.
    private CardType? FindCard() =>
        Scenes.FindFirst<GameViewController>() is { Game: not null } match && game.Hand.Player.Cards is [{ Type: var card }, ..]
        && (IsFree || HandIndicatorViewController.Instance.IsOpen())
        && match.CardDeckView.GetCardDeckItemFor(card) is { } slot && game.CanClick(slot.infoButton) ? card : null;

    private void LookUp(CardType card)
    {
        hasLookedUpCard = true;
        game.Hand.Cards.LookUp(card);
        RulesHost.Random = new Random(1);   // the demonstration has used up some of the match's numbers
    }

    private void ReadHint(ToolButton hints)
    {
        game.Press(hints);
        game.StepUntil(UIBalloonHelpViewController.Instance.IsOpen);
        HintsRead++;
        game.TakePicture($"Hint{HintsRead}");
        game.StepUntil(() => !UIBalloonHelpViewController.Instance.IsOpen());
    }

    // Plays no cards, so that there is energy for the one that the tutorial explains.
    private void PlayTurn(GameViewController match)
    {
        game.StepSeconds(3 * PAUSE);   // time for a tutorial step that begins with the round, and for the camera to move back
        if (!IsFree)
            return;

        Player player = game.Hand.Player;
        List<PlayerAction> planned = match.GetTurnActionsForLocalPlayer();
        Game rules = match.Game;
        if (NewTroops.CountLeft(rules, planned, player.UserId) is > 0 and var troops)
            game.Hand.Place(rules.Map.GetNationWithId(AIAlgorithms_PlaySameTime.PlanReinforcements(rules, player.UserId, planned)!.nationId), troops);
        else if (PlayerUtils.GetAttackOrMoveCount(rules, planned, player.UserId) < AttackOrTransferAction.BASE_ATTACK_COUNT
            && AIAlgorithms_PlaySameTime.PlanAttack(rules, player.UserId, planned) is { } attack)
            game.Hand.Send(rules.Map.GetNationWithId(attack.nationFromId), rules.Map.GetNationWithId(attack.nationToId), attack.troops);
        else
            game.Hand.EndTurn();
    }

    private bool FollowOnce()
    {
        if (Step is WaitMatchStart && Eyes.All<MapModeBar>().FirstOrDefault() is { } objective)
        {
            Remember();
            game.Click(objective.closeObjectiveButton);
            return true;
        }

        bool isSpokenTo = GeneralViewController.Instance.IsVisible();
        if (!isSpokenTo && !HandIndicatorViewController.Instance.IsOpen())
            return false;

        Remember();
        if (GeneralViewController.Instance.IsVisible())
            game.Click(Middle);
        else if (HandIndicatorViewController.Instance.IsOpen())
            game.Click(HandIndicatorViewController.Instance.Tip);
        return true;
    }

    private void Remember()
    {
        string seen = $"{Step?.GetHashCode()} {string.Concat(Eyes.Texts().SelectMany(text => text).Where(char.IsLetter))}";
        if (Album is not null && seen != lastSeen)
        {
            pictures++;
            game.TakePicture($"{Album}{pictures:00}");
        }

        lastSeen = seen;
    }

    // Closes whatever this opens, so that no later click can leave the match.
    private void Fidget()
    {
        int whim = chance.Next(20);
        if (whim == 0)
            Screen.SetSize(chance.Next(2) == 0 ? 1440 : 1920, 1080);
        else if (whim < 5)
            game.Press(Key.ESCAPE);
        else
            game.Click(new Vector2(chance.Next(Screen.Width), chance.Next(Screen.Height)));
        for (int tries = 0; tries < 10 && (UIFocusController.Instance.HasModal || AlertViewController.Instance.IsOpen()); tries++)
        {
            UIFocusController.Instance.GoBack();
            game.StepSeconds(PAUSE);
        }
    }

    private void Dismiss()
    {
        if (game.Hand.Player.Lost)
            throw new InvalidOperationException($"The pupil has lost, in round {game.Hand.Game.RoundNumber}");

        Remember();
        if (Eyes.Clickables(Localization.Say(LocKey.HOME)).FirstOrDefault() is { } home)
            game.Click(home);
        else if (UIFocusController.Instance.HasModal)
            game.Press(Key.ESCAPE);
        else
            game.Click(Middle with { Y = Screen.Height * 0.02f });
    }
}
