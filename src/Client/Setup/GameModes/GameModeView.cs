/*
 * Holds the changeable widgets of the game mode page, and makes the two changes that touch several
 * of them at once. GameModeLayout assigns the fields, so both methods need the page to be built.
 * GameModeViewController calls ShowTeamOptions when the team battle is chosen or has to be closed,
 * and ShowEvent with each update.
 */
namespace EmberAndOath.Client;

public sealed class GameModeView : View
{
    private const float DOUBLE_CLICK_SECONDS = 0.5f;

    public QueueEntry battle = null!, duel = null!, teamBattle = null!, unlimitedBattle = null!;
    public Widget TeamBattleOptionsGo = null!, teamMates = null!;
    public AnimController teamBattleOptionsAnimController = null!;
    public Group teamBattleOptionsGroup = null!;
    public EmberButton teamBattleWithRandomButton = null!, teamBattleWithFriendButton = null!, TeamBattleWithClanButton = null!;
    public GameModeTile practiceButton = null!, friendlyButton = null!, challengeButton = null!, casualGameButton = null!;
    public DayWinSun winOfDay = null!;
    public Ribbon eventRibbon = null!;
    public Caption eventLabel = null!, eventTimeLabel = null!;

    public void ShowTeamOptions(bool areShown)
    {
        teamBattle.Active = teamMates.Active = !areShown;
        TeamBattleOptionsGo.Active = areShown;
        if (!areShown)
            return;

        // They appear under the pointer. The second half of a double click would invite the whole clan.
        teamBattleOptionsGroup.IsLeaving = true;
        // Lifts the block after half a second, so that the options can be chosen.
        StartRoutine(Routines.After(DOUBLE_CLICK_SECONDS, () => teamBattleOptionsGroup.IsLeaving = false));
        teamBattleOptionsAnimController.Play(AnimConstants.OpenKey);
    }

    /// <summary>Announces the running event if it changes all battles. Only two events do.</summary>
    public void ShowEvent(GameEvent? running)
    {
        // Without an event the type is null and matches neither constant, so the ribbon is hidden.
        // Past the return below, the event can't be null.
        eventRibbon.Active = running?.type is GameEventType.TOKEN_MADNESS or GameEventType.FOG_OF_WAR;
        if (!eventRibbon.Active)
            return;

        // IsGain also selects the time text below: fog is described by PlayArea, the other event
        // by the seconds left in its phase.
        eventRibbon.IsGain = running!.type == GameEventType.FOG_OF_WAR;
        eventLabel.Text = Localization.Say(running.type.GetName());
        eventTimeLabel.Text = eventRibbon.IsGain
            ? Localization.Prepare(PlayArea.DescribeFog(running))
            : Localization.Say(LocKey.GAME_EVENT_ENDS_IN_TIME, Countdown.Plain(running.GetSecondsToEndOfPhase()));
    }
}
