/*
 * Decides what the menu of a match offers and carries out leaving and surrendering. Open shows or
 * hides the home and surrender buttons by the context and by whether the local player still plays.
 * Both actions normally go through Ask, which keeps its alert in openQuestion so that Close can
 * dismiss it. Quit closes the menu before it hands over to Exit, while Surrender marks the player
 * and informs Ending and Mode before closing.
 */
namespace EmberAndOath.Client;

/// <summary>The menu of a match: settings, manual, leaving and surrendering.</summary>
public sealed class GameMenuViewController() : UIModalViewController<GameMenuView>(GameMenuLayout.Build)
{
    /// <summary>
    /// Stays set after the answer, so Close may pass on null or an alert that is already answered.
    /// </summary>
    private Alert? openQuestion;

    public required GameViewController gameViewController;

    // Null until the match has loaded.
    private Game? Game => gameViewController.Game;

    private static GameContext Context => Data.Instance.gameContext;

    public override void Open()
    {
        base.Open();
        // Opening goes on without a game: there is no local player then, so he counts as not
        // playing and no context offers surrendering.
        if (Game == null)
            Log.Error("null game instance!");
        // Online and fixed matches show just one of the two buttons: surrender while he plays,
        // home afterwards. Local matches and challenges offer home at any time. A context that
        // isn't listed leaves both buttons as they were.
        bool isPlaying = IsPlaying(Game?.GetLocalPlayer());
        (view.homeButton.Active, view.surrenderButton.Active) = Context switch
        {
            GameContext.TUTORIAL or GameContext.REPLAY or GameContext.LIVE => (true, false),
            GameContext.LOCAL or GameContext.CHALLENGE => (true, isPlaying),
            GameContext.ONLINE or GameContext.FIXED => (!isPlaying, isPlaying),
            _ => (view.homeButton.Active, view.surrenderButton.Active),
        };
    }

    // The match closes the menu when it shows the results. A question about leaving or surrendering has to go, too.
    public override void Close(Action? OnFinish)
    {
        AlertViewController.Instance.Close(openQuestion);
        base.Close(OnFinish);
    }

    public void ButtonClick_Home()
    {
        // Who has already lost online has nothing to give up and leaves without a question.
        if (Context == GameContext.ONLINE && Game?.GetLocalPlayer() is { Lost: true })
            Quit();
        else
            Ask(Context == GameContext.ONLINE ? Localization.LocalizeKey(LocKey.WANT_TO_QUIT_MATCH) : WriteQuestionAboutLeaving(), Quit);
    }

    public void ButtonClick_Surrender()
    {
        if (IsPlaying(Game?.GetLocalPlayer()))
            Ask(Localization.LocalizeKey(LocKey.WANT_TO_SURRENDER_MATCH), Surrender);
    }

    public void ButtonClick_Settings() => Present<SettingsViewController>();

    public void ButtonClick_Help() => Present<ManualViewController>();

    public void Quit()
    {
        Close(null);
        gameViewController.Exit.Quit();
    }

    protected override void Connect()
    {
        view.continueButton.onClick += () => Close(null);
        view.homeButton.onClick += ButtonClick_Home;
        view.surrenderButton.onClick += ButtonClick_Surrender;
        view.settingsButton.onClick += ButtonClick_Settings;
        view.manualButton.onClick += ButtonClick_Help;
    }

    /// <summary>
    /// Null doesn't match the pattern, so a missing player counts as not playing.
    /// </summary>
    private static bool IsPlaying(Player? player) => player is { Surrendered: false, Lost: false, Won: false };

    private void Ask(string text, Action yes) => openQuestion = AlertViewController.Instance.Ask(Localization.Prepare(text), yes);

    private string WriteQuestionAboutLeaving()
    {
        string text = Localization.LocalizeKey(LocKey.WANT_TO_GO_BACK_TO_MENU);
        // Only a player who still plays is told what becomes of the match. The tutorial is tested
        // first, so its text wins even if the mode has a save key.
        LocKey? result = !IsPlaying(Game?.GetLocalPlayer()) ? null
            : Context == GameContext.TUTORIAL ? LocKey.TUTORIAL_ENDS_HERE
            : gameViewController.Mode.SaveKey != null ? LocKey.BATTLE_IS_KEPT
            : null;
        return result is { } told ? $"{text}\n<size=72%>{Localization.LocalizeKey(told)}</size>" : text;
    }

    // The surrender takes effect when the round is played. The player may have lost or won while the question was open.
    private void Surrender()
    {
        if (Game?.GetLocalPlayer() is not { } player || !IsPlaying(player))
            return;

        // Without teams the position follows from the players still alive: with 4 alive it is 3. A
        // team match gives 1, however many are alive.
        player.Position = player.game.gameSettings.teamGame ? 1 : player.game.GetPlayersAlive().Count - 1;
        player.SurrenderNextTurn = true;
        gameViewController.Ending.TellOfSurrender(player);
        gameViewController.Mode.Surrender(player);
        Close(null);
    }
}
