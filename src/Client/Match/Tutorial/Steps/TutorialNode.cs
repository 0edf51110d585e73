using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

public enum TutorialNodeState { NOT_STARTED = 0, STARTED = 1, FINISHED = 2 }

/// <summary>
/// One step of a guided match: what it shows, and what it waits for. <see cref="TutorialViewController"/> performs one after the other.
/// </summary>
public abstract class TutorialNode
{
    public TutorialNodeState state;

    /// <summary>The name of the step for the analytics; most steps have none.</summary>
    public string? stepName;
    public LocKey? explanationKey;

    /// <summary>The values for the text.</summary>
    public string[] generalArgs = [];

    /// <summary>The picture below the general's text: 0 none, 1 placing troops, 2 attacking.</summary>
    public int blackboardStage;
    public bool allowTurnEnding;

    /// <summary>The territories that the text speaks of. The general or captain who says it doesn't stand in front of them.</summary>
    public int[] landSpokenOf = [];

    /// <summary>A button or gauge that the text speaks of. It isn't covered either.</summary>
    public Func<GameViewController, RectTransform>? widgetSpokenOf;

    /// <summary>Whether the player may plan as he likes during this step. Otherwise the map accepts only what the step asks for.</summary>
    public virtual bool LeavesPlayerFree => false;

    public bool IsStarted => state == TutorialNodeState.STARTED;

    /// <summary>As <see cref="Localization.Say"/> returns it; null for a step without a text.</summary>
    public string? Text => explanationKey is { } key ? Localization.Say(key, generalArgs) : null;

    protected static GeneralViewController General => GeneralViewController.Instance;

    protected static CaptainViewController Captain => CaptainViewController.Instance;

    protected static CutoutViewController Cutout => CutoutViewController.Instance;

    protected static HandIndicatorViewController Hand => HandIndicatorViewController.Instance;

    protected TutorialViewController Tutorial { get; private set; } = null!;

    protected GameViewController Match => Tutorial.gameViewController;

    protected Player Player => Match.Game.GetLocalPlayer()!;

    /// <summary>Functions that find on the screen what the text speaks of.</summary>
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

    /// <summary>What the step does at once.</summary>
    protected virtual void Act() { }

    /// <summary>What takes time. The step is finished when this ends.</summary>
    protected virtual IEnumerator Run()
    {
        yield break;
    }

    /// <summary>Waits until <see cref="Finish"/> is called.</summary>
    protected IWait UntilFinished() => Wait.While(() => IsStarted);

    /// <summary>Waits until the panels of a new round and the dialogs that the player has opened are closed.</summary>
    protected IWait UntilRoundIsOpen() => Wait.While(() => Match.Opening.IsRunning || Match.IsPresentingModal());

    protected void LetGeneralSpeak()
    {
        if (Text is { } text)
            General.ShowGeneral(text, hideOnClick: true, catchClicks: true, Subjects);
    }

    protected bool IsFollowedBy<T>() => Tutorial.tutorialNodes.ElementAtOrDefault(1) is T;

    /// <summary>Waits until the player has tapped the general or the captain.</summary>
    protected IEnumerator UntilTapped(Signal tapped)
    {
        var listening = new Lifetime();
        listening.Listen(tapped, Finish);
        Tutorial.WhileAlive.AtEnd(listening.End);
        yield return UntilFinished();
        listening.End();
    }

    /// <inheritdoc cref="HandIndicatorViewController.PointAt"/>
    protected IEnumerator PointAt(SceneObject button, HandDirection direction, Func<bool> until, Action<bool>? withHand = null) =>
        Hand.PointAt(button, direction, until, Match.IsPresentingModal, withHand);

    protected void LightUp(Vector2 placeOnMap, Vector2 size) => Cutout.AnimateCutout(placeOnMap, size, Match.cameraController.camera);
}
