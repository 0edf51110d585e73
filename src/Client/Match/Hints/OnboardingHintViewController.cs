/*
 * Keeps a queue of hints for the local player's round and shows them one at a time in the shared
 * balloon. PrepareHints fills the queue through HintFinder; each accepted tap takes one hint out,
 * writes its text and starts a routine that blinks the territories concerned. EndHint undoes these
 * marks, whether the balloon closes, another hint follows, the hints are cleared or the button is
 * destroyed. UpdateUI brings the button, its glow and its count in line with the match and the
 * queue.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A button for beginners. While they plan, it glows when it has suggestions for the round, and tells one with each tap.</summary>
public sealed class OnboardingHintViewController : Component
{
    private const float READING_SECONDS = 5, BALLOON_WIDTH = 1500, BLINK_PAUSE = 2.4f, GLOW = 330, BELOW_HANDLE = 190;
    private const int BLINKS = 3;

    public readonly ToolButton hintButton = new() { Symbol = "Help", Place = Place.At(Spot.CENTRE) };

    private readonly ReadyGlow glow = new() { Touchable = false, Place = Place.Centre(GLOW, GLOW) };
    private Box view = null!;
    private Queue<Hint> hints = [];
    /// <summary>
    /// The hint whose marks may still be on the map. EndHint needs it to find the continent tag to
    /// hide, and then sets it to null.
    /// </summary>
    private Hint? showingHint;

    public required GameViewController gameViewController;

    private static UIBalloonHelpViewController Balloon => UIBalloonHelpViewController.Instance;

    private MapViewController Map => gameViewController.mapViewController;

    public static OnboardingHintViewController Build(SceneObject parent, GameViewController match)
    {
        var controller = new OnboardingHintViewController { gameViewController = match };
        // UpdateUI switches this inner box. The controller sits on the outer one, so hiding the
        // button doesn't deactivate the controller too.
        controller.view = new Box { Place = Place.Fill(), Active = false, Children = [controller.glow, controller.hintButton] };
        float lowered = SettingsController.NewInGameUI ? 0 : BELOW_HANDLE;   // the older deck has a button in the middle of that side
        parent.AddChild(new Box
        {
            Name = "Hints", Place = Place.At(Spot.LEFT, 55, lowered, ToolButton.HEIGHT, ToolButton.HEIGHT), Behaviours = [controller],
            Children = [controller.view],
        });
        return controller;
    }

    public void PrepareHints()
    {
        // Comes before the conditions, so that hints of an earlier round disappear even if no new
        // ones may be given.
        Clear();
        if (gameViewController.HasGameAssistance && gameViewController.Game.GetLocalPlayer() is { } player && gameViewController.CanMakeActions(player))
            hints = new(new HintFinder(gameViewController.Game, player, gameViewController.GetTurnActionsForLocalPlayer()).FindAll());
        UpdateUI();
    }

    public void Clear()
    {
        hints.Clear();
        EndHint();
        UpdateUI();
    }

    public void ButtonClick_ShowHint()
    {
        // The balloon is shared, so an open one blocks the tap only while a hint of this button is
        // showing. Otherwise a tap during reading would use up the next hint.
        if (hints.Count > 0 && (showingHint is null || !Balloon.IsOpen()))
            ShowHint();
    }

    public void UpdateUI()
    {
        // Doesn't depend on the queue: without hints the button stays visible, but loses its glow.
        view.Active = gameViewController.HasGameAssistance && !gameViewController.ObjectiveInfoMode
            && gameViewController.Game.GetLocalPlayer() is { Lost: false };
        glow.Active = hints.Count > 0;
        hintButton.Count = hints.Count;
    }

    protected override void Awake()
    {
        hintButton.onClick += ButtonClick_ShowHint;
        WhileAlive.Listen(gameViewController.GameReplaced, UpdateUI);
        WhileAlive.Listen(gameViewController.MapModeChanged, UpdateUI);
        // Suggestions are of no use once the local player has ended the turn; the end of another
        // player's turn leaves them alone.
        WhileAlive.Listen(EventsManager.Instance.OnActionQueued, (_, action) =>
        {
            if (action is EndTurnAction && gameViewController.IsLocal(action))
                Clear();
        });
    }

    // The continent that it has marked belongs to the map, which outlasts this button.
    protected override void OnDestroy() => EndHint();

    private void ShowHint()
    {
        // Must run before showingHint is replaced, or the tag of the previous continent would stay
        // and its blinking would go on.
        EndHint();
        Hint hint = hints.Dequeue();
        showingHint = hint;
        // With EndHint as onClose, closing the balloon also stops the blinking and hides the tag.
        Balloon.Display(Write(hint), hintButton.Rect, TooltipSide.TOP_RIGHT, Vector2.Zero, READING_SECONDS, BALLOON_WIDTH,
            dismissWithTap: true, onClose: EndHint);
        StartRoutine(PointOut(hint));
        UpdateUI();
    }

    /// <summary>
    /// May be called repeatedly: once showingHint is null, it just stops routines. In map info mode
    /// the continent's tag is left as it is.
    /// </summary>
    private void EndHint()
    {
        StopAllRoutines();
        if (showingHint is ContinentHint shown && !gameViewController.MapInfoMode && Map != null)
            gameViewController.GetContinentViewController(shown.continentId).HideTag();
        showingHint = null;
    }

    /// <summary>
    /// The values must come in the order that the localized sentences expect: for a steal hint the
    /// card, the territory, then its continent.
    /// </summary>
    private string Write(Hint hint) => hint switch
    {
        ContinentHint conquest => Localization.Say(hint.locKey, Map.GetContinentName(conquest.continentId)),
        StealContinentHint strike => Localization.Say(hint.locKey,
            Localization.LocalizeKey(strike.card.GetNameKey()), Map.GetNationName(strike.nationId),
            Map.GetContinentName(gameViewController.Game.Map.GetNationWithId(strike.nationId).Continent.ContinentId)),
        _ => Localization.Say(hint.locKey),
    };

    private IEnumerator PointOut(Hint hint)
    {
        // A text hint has no places, so the loop below marks nothing for it.
        IEnumerable<int> places = hint is StealContinentHint strike ? [strike.nationId] : [];
        if (hint is ContinentHint conquest)
        {
            gameViewController.GetContinentViewController(conquest.continentId).ShowTag();
            places = gameViewController.Game.Map.GetContinentWithId(conquest.continentId).Nations.Select(nation => nation.NationId);
        }

        // The blinks start at 0, 2.4 and 4.8 seconds, so the last still falls within the 5 seconds
        // given to the balloon.
        for (int blink = 0; blink < BLINKS; blink++)
        {
            foreach (NationViewController territory in places.Select(id => Map.GetNationViewController(id)!))
            {
                territory.BlinkLight(looped: false, fast: false);
                if (hint is StealContinentHint)
                    territory.PulseTroopLabel();
            }

            yield return Wait.Seconds(BLINK_PAUSE);
        }
    }
}
