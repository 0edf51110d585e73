using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// What depends on the kind of match: local, online, tutorial, replay and so on. <see cref="GameViewController"/> calls it at each stage of
/// a match. It is a component beside that controller, so its routines and subscriptions end with the match.
/// </summary>
public abstract class MatchMode(GameViewController match) : Component
{
    private const float HINT_TIME = 3;

    /// <summary>Whether the player only watches the match.</summary>
    public virtual bool IsWatched => false;

    /// <summary>Whether the time for planning is limited.</summary>
    public virtual bool HasTimer => false;

    /// <summary>Seconds left for planning; 0 while no time runs.</summary>
    public float OnlineTimer { get; protected set; }

    /// <summary>Whether the player can take back an ended turn while the others are still planning.</summary>
    public virtual bool CanWithdrawTurn => false;

    /// <summary>The key under which each round is saved, so that the player can continue the match later; null if it isn't saved.</summary>
    public virtual string? SaveKey => null;

    /// <summary>Whether a player without an objective is asked to choose one.</summary>
    public virtual bool OffersObjectives => true;

    public virtual bool AnimatesFirstRound => true;

    /// <summary>False hides or disables the button that ends the turn, even if the turn could end.</summary>
    public virtual bool OffersEndTurn => true;

    /// <summary>Whether planned actions can be moved, changed and removed in their list.</summary>
    public virtual bool AllowsChangingPlan => true;

    /// <summary>Whether the result screen follows the celebration of a victory. Otherwise the match is left.</summary>
    public virtual bool HasResultAfterVictory => true;

    /// <summary>Whether the result screen follows the objective that decided the match. Otherwise the match is left.</summary>
    public virtual bool HasResultAfterObjective => true;

    /// <summary>Whether a player who has switched on hints gets them in this round.</summary>
    public virtual bool OffersHints => !IsWatched;

    /// <summary>The round to which the plans belong: the next one while this client still shows the last.</summary>
    internal virtual int PlannedRound => Game.RoundNumber;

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

    /// <summary>Returns the state from which the match starts: the one that it was loaded with, or a saved one.</summary>
    public virtual Game Resume(Game entered) => entered;

    /// <summary>Is called once, when game and map have loaded and nothing is shown yet.</summary>
    public virtual void Init() { }

    /// <summary>
    /// Is called in each frame after the queue of actions, also while a banner or a round is shown, but no longer once the player leaves the
    /// match.
    /// </summary>
    public virtual void Tick() { }

    /// <summary>Runs before the first round, after <see cref="StartMatchAnimation"/>.</summary>
    public virtual IEnumerator Introduce()
    {
        match.ShowObjectiveHint();
        match.ShowYourTeamHint();
        yield return Wait.Seconds(HINT_TIME);
    }

    /// <summary>Is called when the players' new order has been shown, unless the round plays already, and after each resync.</summary>
    public virtual void OnRoundOpened() { }

    /// <summary>Gives the player advice before he plans, unless he has lost.</summary>
    public virtual void Advise() => LetGeneralAdvise(RoundLimit.GetAdvice(Game.gameSettings.maxAttackRounds, Game.AttackRoundNumber));

    /// <summary>The tool that currently replaces the ordinary one of this type; null if there is no such tool.</summary>
    public virtual LocalPlayerTool? GetGuidedTool(PlayerTools type) => null;

    /// <summary>Whether the turn may end. Is asked when the player presses the button for that.</summary>
    public virtual bool AllowsEndTurn() => true;

    /// <summary>Takes back the player's ended turn.</summary>
    public virtual void WithdrawTurn() { }

    /// <summary>Is called when an action was added to this player's plan, moved, changed or removed.</summary>
    public virtual void OnPlanChanged(long userId) { }

    /// <summary>Is called when an action was added to any player's plan.</summary>
    public virtual void OnPlanned(PlayerAction action) { }

    /// <summary>Is called when the plans are dropped, because the round is played or another state replaces that of the match.</summary>
    public virtual void OnPlansDropped() { }

    /// <summary>Is called when the actions of a round have been added to the queue.</summary>
    public virtual void OnRoundPlays() { }

    /// <summary>Is called when another state has replaced that of the match.</summary>
    public virtual void OnResynced(bool showMessage) { }

    /// <summary>Plans the player's surrender, once he has confirmed it. While a round is played, that is for the next one.</summary>
    public virtual void Surrender(Player player)
    {
        match.PlayAction(new SurrenderAction(player.UserId), allowWhileSimulating: true);
        match.EndTurn(player, allowWhileSimulating: true);
    }

    public virtual void OnPlayerWon(Player player, bool hasLocalSideWon)
    {
        if (Game.Finished)
            match.Ending.ShowEnd(hasLocalSideWon);
    }

    public virtual void OnPlayerLost(Player player, bool hasLocalSideWon)
    {
        if (Game.Finished && !hasLocalSideWon)
            match.Ending.ShowEnd(hasWon: false);
    }

    /// <summary>Is called once, just before the menu loads.</summary>
    public virtual void OnLeaving() { }

    public virtual void LoadMenu() => MenuLoader.Load();

    protected void LetGeneralAdvise(string? text)
    {
        if (text != null)
            match.Panels.StartRoutine(LetGeneralSay(text));
    }

    /// <summary>
    /// The general waits until dialogs are closed, and says nothing if the next round has begun or the match has ended meanwhile.
    /// </summary>
    protected IEnumerator LetGeneralSay(string text)
    {
        int round = Game.RoundNumber;
        bool wasFinished = Game.Finished;
        yield return Wait.While(match.IsPresentingModal);
        if (Game.RoundNumber != round || Game.Finished != wasFinished || (match.IsSimulating && !wasFinished))
            yield break;

        GeneralViewController general = GeneralViewController.Instance;
        general.ShowGeneral(text, hideOnClick: true, catchClicks: true);
        try
        {
            yield return Wait.While(general.IsVisible);
        }
        finally
        {
            if (general != null && general.IsVisible())
                general.Hide();   // a resync has ended the round that he speaks of
        }
    }

    /// <summary>Adds the match's computer players. They plan nothing until they are enabled.</summary>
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
