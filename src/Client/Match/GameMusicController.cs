/*
 * Picks tracks by the round number and hands them to the shared SoundController. The match asks
 * for planning or battle music at once, or queues planning music behind the current track. With
 * LOOP_RANDOM set, these requests return early and Update chooses the tracks instead, alternating
 * between planning and battle.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Chooses the music of a match: one kind of track while players plan, another while their moves are played.</summary>
public sealed class GameMusicController : Component
{
    public enum State { STOPPED = 0, WAITING_FOR_MUSIC_TO_START = 1, PLAYING = 2 }

    private static readonly BGS[] PLANNING = [BGS.BG_PLANNING_1, BGS.BG_PLANNING_3, BGS.BG_PLANNING_2];
    private static readonly BGS[] BATTLE = [BGS.BG_BATTLE_5, BGS.BG_BATTLE_3, BGS.BG_BATTLE_2, BGS.BG_BATTLE_1];

    /// <summary>Plays random tracks one after the other, independent of the match.</summary>
    public bool LOOP_RANDOM;

    public required IMapHost gameViewController;

    /// <summary>
    /// Used in random mode, where Update moves it from STOPPED to WAITING_FOR_MUSIC_TO_START, then
    /// PLAYING, and back.
    /// </summary>
    private State state;
    private bool planning = true;

    private Game Game => gameViewController.Game!;

    private bool IsLastRound => Game.RoundNumber == Game.gameSettings.maxAttackRounds;

    /// <summary>
    /// Round 4 gives index 4 % 3 = 1, so BG_PLANNING_3. Game must be set by now.
    /// </summary>
    public BGS GetBestPlanningMusic() => IsLastRound ? BGS.BG_PLANNING_3 : PLANNING[Game.RoundNumber % PLANNING.Length];

    public BGS GetBestBattleMusic() => IsLastRound ? BGS.BG_BATTLE_4 : BATTLE[Game.RoundNumber % BATTLE.Length];

    /// <summary>Starts when the current track has ended.</summary>
    public void QueuePlanningMusic()
    {
        if (LOOP_RANDOM)
            return;

        StopAllRoutines();
        StartRoutine(PlayPlanningMusicNext());
    }

    public void PlayPlanningMusic() => Play(GetBestPlanningMusic, loop: true);

    public void PlayBattleMusic() => Play(GetBestBattleMusic, loop: false);

    public void PlayRandomLoopMode() => LOOP_RANDOM = true;

    protected override void Update()
    {
        if (!LOOP_RANDOM || gameViewController.Game is null)
            return;

        bool isPlaying = SoundController.Instance.IsMusicPlaying;
        if (state == State.STOPPED)
        {
            BGS first = planning ? BGS.BG_PLANNING_1 : BGS.BG_BATTLE_1;
            // The offset is added to an enum value, so the order of BGS decides which tracks can
            // come up.
            SoundController.Instance.PlayBackgroundMusic(first + Chance.ForLooks.Next(3), loop: false, skipIfAlreadyPlaying: true);
            planning = !planning;
            // The wait for the sound to begin keeps a track that isn't reported as playing yet
            // from counting as ended.
            state = State.WAITING_FOR_MUSIC_TO_START;
        }
        else if (state == State.WAITING_FOR_MUSIC_TO_START && isPlaying)
        {
            state = State.PLAYING;
        }
        else if (state == State.PLAYING && !isPlaying)
        {
            state = State.STOPPED;
        }
    }

    private void Play(Func<BGS> choose, bool loop)
    {
        if (LOOP_RANDOM)
            return;

        // Drops a queued planning track, which would otherwise start as soon as the music pauses.
        StopAllRoutines();
        SoundController.Instance.PlayBackgroundMusic(choose(), loop, skipIfAlreadyPlaying: loop);
    }

    private IEnumerator PlayPlanningMusicNext()
    {
        // Chosen before the wait, so a round that begins meanwhile doesn't change the track.
        BGS track = GetBestPlanningMusic();
        yield return Wait.While(() => SoundController.Instance.IsMusicPlaying);
        SoundController.Instance.PlayBackgroundMusic(track, loop: true, skipIfAlreadyPlaying: true);
    }
}
