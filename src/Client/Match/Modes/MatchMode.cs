using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// All that depends on how a match is played: here, online, as a lesson, as a replay. The controller calls it at each turning point
/// and never asks for the context itself. It is a component beside the controller, so its routines and subscriptions end with the match.
/// </summary>
public abstract class MatchMode(GameViewController match) : Component
{
    private const float HINT_TIME = 3;

    /// <summary>The viewer plans nothing.</summary>
    public virtual bool IsWatched => false;

    /// <summary>Time for planning is limited.</summary>
    public virtual bool HasTimer => false;

    /// <summary>Seconds left for planning; 0 while no time runs.</summary>
    public float OnlineTimer { get; protected set; }

    /// <summary>A sealed turn can be opened again while the others are still planning.</summary>
    public virtual bool CanWithdrawTurn => false;

    /// <summary>Where the match is kept between two runs of the program; none if it isn't.</summary>
    public virtual string? SaveKey => null;

    /// <summary>A player without a mission is asked to choose one.</summary>
    public virtual bool OffersObjectives => true;

    public virtual bool AnimatesFirstRound => true;

    /// <summary>False hides the seal, though the turn could end.</summary>
    public virtual bool OffersEndTurn => true;

    /// <summary>What is planned can be moved, changed and taken back in its list.</summary>
    public virtual bool AllowsChangingPlan => true;

    /// <summary>A beginner who wants hints gets them in this round.</summary>
    public virtual bool OffersHints => !IsWatched;

    protected GameViewController Match => match;

    protected Game Game => match.Game;

    public static MatchMode For(GameContext context, GameViewController match) => context switch
    {
        GameContext.ONLINE => new OnlineMatch(match),
        GameContext.LIVE => new LiveMatch(match),
        GameContext.REPLAY => new ReplayMatch(match),
        GameContext.TUTORIAL => new TutorialMatch(match),
        GameContext.FIXED => new FixedMatch(match),
        GameContext.CHALLENGE => new ChallengeMatch(match),
        _ => new LocalMatch(match),
    };

    /// <summary>The state to begin with, given the one that the match was entered with.</summary>
    public virtual Game Resume(Game entered) => entered;

    /// <summary>Once, when game and map are there and before anything is shown.</summary>
    public virtual void Init() { }

    /// <summary>In each frame after the queue, also while a banner or a round plays; never once the match is being left.</summary>
    public virtual void Tick() { }

    /// <summary>Before the first round, after the player has been shown who he is.</summary>
    public virtual IEnumerator Introduce()
    {
        match.ShowObjectiveHint();
        match.ShowYourTeamHint();
        yield return Wait.Seconds(HINT_TIME);
    }

    /// <summary>The order of the new round has been shown.</summary>
    public virtual void OnPlanningBegins() { }

    /// <summary>The last word before a round, to a player who is still in it.</summary>
    public virtual void Advise() => LetGeneralAdvise(RoundLimit.GetAdvice(Game.gameSettings.maxAttackRounds, Game.AttackRoundNumber));

    /// <summary>The tool that takes the place of the ordinary one of that kind for now.</summary>
    public virtual LocalPlayerTool? GetGuidedTool(PlayerTools type) => null;

    /// <summary>The player has pressed the seal.</summary>
    public virtual bool AllowsEndTurn() => true;

    /// <summary>The player wants his sealed turn back.</summary>
    public virtual void WithdrawTurn() { }

    /// <summary>An action of this player was added, moved, changed or taken back.</summary>
    public virtual void OnPlanChanged(long userId) { }

    /// <summary>An action was added to somebody's plan.</summary>
    public virtual void OnPlanned(PlayerAction action) { }

    /// <summary>What was planned counts no more: the round plays, or another state of the match takes over.</summary>
    public virtual void OnPlansDropped() { }

    /// <summary>The actions of a round are in the queue.</summary>
    public virtual void OnRoundPlays() { }

    /// <summary>Another state of the match has taken over.</summary>
    public virtual void OnResynced(bool showMessage) { }

    /// <summary>The player has confirmed that he gives up. While a round plays, that is planned for the next one.</summary>
    public virtual void Surrender(Player player)
    {
        match.PlayAction(new SurrenderAction(player.UserId), allowWhileSimulating: true);
        match.EndTurn(player, allowWhileSimulating: true);
    }

    public virtual void OnPlayerWon(Player player, bool hasLocalSideWon)
    {
        if (Game.Finished && hasLocalSideWon)
            match.Ending.Celebrate();
        else if (Game.Finished)
            match.Ending.ShowDefeat();
    }

    public virtual void OnPlayerLost(Player player, bool hasLocalSideWon)
    {
        if (Game.Finished && !hasLocalSideWon)
            match.Ending.ShowDefeat();
    }

    /// <summary>The celebration has closed.</summary>
    public virtual void AfterVictory() => match.PresentGameOver();

    /// <summary>The mission that decided the match has been shown.</summary>
    public virtual void AfterObjective() => match.PresentGameOver();

    /// <summary>Once, just before the menu loads.</summary>
    public virtual void OnLeaving() { }

    /// <summary>The last thing that a match does.</summary>
    public virtual void LoadMenu() => MenuLoader.Load();

    protected void LetGeneralAdvise(string? words)
    {
        if (words != null)
            StartRoutine(LetGeneralSay(words));
    }

    /// <summary>He waits until the player has closed the menu, and says nothing that has been overtaken meanwhile.</summary>
    protected IEnumerator LetGeneralSay(string words)
    {
        int round = Game.RoundNumber;
        yield return Wait.While(match.IsPresentingModal);
        if (Game.RoundNumber != round || (match.IsSimulating && !Game.Finished))
            yield break;

        GeneralViewController.Instance.ShowGeneral(words, hideOnClick: true, catchClicks: true);
        yield return Wait.While(GeneralViewController.Instance.IsVisible);
    }

    /// <summary>They sit still until they are enabled.</summary>
    protected void SeatComputerPlayers()
    {
        foreach (SlotInfo slot in Game.gameSettings.slotInfos.Where(slot => slot.slotState == SlotState.CPU))
        {
            match.CpuPlayerControllers.Add(SceneObject.Add(new CPUPlayerController
            {
                GameViewController = match,
                Player = Game.GetPlayerWithId(slot.userId)!,
                Difficulty = (AIDifficulty)Game.gameSettings.difficulty,
            }));
        }
    }
}
