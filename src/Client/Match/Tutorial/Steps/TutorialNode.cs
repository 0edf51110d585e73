using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

public enum TutorialNodeState { NOT_STARTED = 0, STARTED = 1, FINISHED = 2 }

/// <summary>One step of a guided match. It knows what it shows and what it waits for; the controller takes one after the other.</summary>
public abstract class TutorialNode
{
    public TutorialNodeState state;

    /// <summary>For the statistics; most steps have none.</summary>
    public string? stepName;
    public LocKey? explanationKey;

    /// <summary>The values for the text.</summary>
    public string[] generalArgs = [];

    /// <summary>What the general shows below his words: 0 nothing, 1 placing troops, 2 attacking.</summary>
    public int blackboardStage;
    public bool allowTurnEnding;

    /// <summary>The land that the text speaks of. Whoever says it doesn't stand in front of that.</summary>
    public int[] landSpokenOf = [];

    /// <summary>The same for a button or a gauge.</summary>
    public Func<GameViewController, RectTransform>? widgetSpokenOf;

    /// <summary>The player plans as he likes while this step waits. Otherwise the map takes only what the step asks for.</summary>
    public virtual bool LeavesPlayerFree => false;

    public bool IsStarted => state == TutorialNodeState.STARTED;

    /// <summary>Ready to be read; none for a step without words.</summary>
    public string? Text => explanationKey is { } key ? Localization.Say(key, generalArgs) : null;

    protected static GeneralViewController General => GeneralViewController.Instance;

    protected static CaptainViewController Captain => CaptainViewController.Instance;

    protected static CutoutViewController Cutout => CutoutViewController.Instance;

    protected static HandIndicatorViewController Hand => HandIndicatorViewController.Instance;

    protected TutorialViewController Tutorial { get; private set; } = null!;

    protected GameViewController Match => Tutorial.gameViewController;

    protected Player Player => Match.Game.GetLocalPlayer()!;

    /// <summary>What the text speaks of, where it is on the screen.</summary>
    protected virtual IReadOnlyList<Func<SKRect>> Subjects =>
    [
        .. landSpokenOf.Select(Tutorial.FindOnScreen),
        () => OnScreen.Find(widgetSpokenOf?.Invoke(Match)),
    ];

    protected List<PlayerAction> Planned => Match.GetTurnActionsForLocalPlayer();

    public void Finish() => state = TutorialNodeState.FINISHED;

    internal IEnumerator Perform(TutorialViewController tutorial)
    {
        Tutorial = tutorial;
        state = TutorialNodeState.STARTED;
        Act();
        yield return Run();
        Finish();
    }

    /// <summary>What it does at once.</summary>
    protected virtual void Act() { }

    /// <summary>What takes time. The step is over when this ends.</summary>
    protected virtual IEnumerator Run()
    {
        yield break;
    }

    /// <summary>Until a tool or a button has finished it.</summary>
    protected IWait UntilFinished() => Wait.While(() => IsStarted);

    /// <summary>What a new round has to say comes first, and what the player has opened meanwhile.</summary>
    protected IWait UntilRoundIsOpen() => Wait.While(() => Match.RoundStartAnimating || Match.IsPresentingModal());

    protected void LetGeneralSpeak()
    {
        if (Text is { } text)
            General.ShowGeneral(text, hideOnClick: true, catchClicks: true, Subjects);
    }

    protected bool IsFollowedBy<T>() => Tutorial.tutorialNodes.ElementAtOrDefault(1) is T;

    /// <summary>Until the player has tapped an officer.</summary>
    protected IEnumerator UntilTapped(Signal tapped)
    {
        var listening = new Lifetime();
        listening.Listen(tapped, Finish);
        Tutorial.WhileAlive.AtEnd(listening.End);
        yield return UntilFinished();
        listening.End();
    }

    /// <summary>Points at a button until something is true. The hand leaves while the button is gone or something covers it.</summary>
    /// <param name="withHand">Is told when the hand comes and when it leaves.</param>
    protected IEnumerator PointAt(SceneObject button, HandDirection direction, Func<bool> until, Action<bool>? withHand = null)
    {
        bool isPointing = false;
        while (!until())
        {
            Point(button.ActiveInHierarchy && !Match.IsPresentingModal());
            yield return null;
        }

        Point(false);

        void Point(bool isInSight)
        {
            if (isPointing == isInSight)
                return;

            isPointing = isInSight;
            if (isPointing)
                Hand.PointFingerOn(button, direction, Vector2.Zero, HandIndicatorViewController.DEFAULT_SORT_ORDER, follow: true);
            else
                Hand.Hide();
            withHand?.Invoke(isPointing);
        }
    }

    protected void LightUp(Vector2 placeOnMap, Vector2 size) => Cutout.AnimateCutout(placeOnMap, size, Match.cameraController.camera);
}
