using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Base of the captain and the general, who explain the game in pages of text. A tap shows the next page.</summary>
public abstract class GuideViewController : Component, INavigatable
{
    /// <summary>Seconds for which taps are ignored at first, as they may have been meant for something else.</summary>
    public const float ALLOW_CLICK_DELAY = 0.5f;

    private const float LOOK_SECONDS = 0.1f, STEP_SECONDS = 0.3f;

    /// <summary>Nobody steps aside for less, such as for a chip that grows while troops are placed. As an area, which tools count a tenth of.</summary>
    private const float SLIGHTLY = 1000;

    private GuideView? view;
    private bool clickAllowed, hideOnClick;
    private int currentTextIdx, speeches;
    private IReadOnlyList<string> textsToShow = [];
    private IReadOnlyList<Func<SKRect>> subjects = [];

    /// <summary>The places on the screen that the present text is about.</summary>
    public IEnumerable<SKRect> Subjects => IsVisible() ? subjects.Select(find => find()) : [];

    /// <summary>Whether a tap anywhere shows the next page, and nothing else can be pressed.</summary>
    public bool CatchClicks
    {
        get => View.nonDrawingGraphic.Touchable;
        set => View.nonDrawingGraphic.Touchable = value;
    }

    /// <summary>The name of the portrait's picture.</summary>
    protected abstract string Officer { get; }

    /// <summary>The name that players see.</summary>
    protected abstract LocKey Rank { get; }

    /// <summary>Taken unless the guide would cover something there.</summary>
    protected abstract GuideStance UsualStance { get; }

    // Built when it is first used, as the pictures are large and seldom needed.
    protected GuideView View
    {
        get
        {
            if (view is null)
            {
                view = GuideView.Build(UIManager.Instance.modalUI.SceneObject);
                view.nonDrawingGraphic.onClick += Tap;
                view.balloonButton.onClick += Tap;
                AddOwnParts(view);
            }

            return view;
        }
    }

    public bool IsVisible() => view is { SceneObject.ActiveInHierarchy: true };

    /// <summary>Does the same as a tap. The key reaches the guide only while he catches clicks.</summary>
    public void HandleNavigationBack() => Tap();

    public virtual void Hide()
    {
        if (UIFocusController.HasInstance)
            UIFocusController.Instance.Remove(this);
        view?.Hide(null);
    }

    protected override void Awake()
    {
        WhileAlive.Listen(Screen.Resized, FollowWindow);
        WhileAlive.Listen(Scenes.Unloaded, Hide);
    }

    protected void ShowPages(IReadOnlyList<string> texts, bool hideOnClick, bool catchClicks, bool fromStart, IReadOnlyList<Func<SKRect>> about)
    {
        subjects = about;
        CatchClicks = catchClicks;
        UIFocusController.Instance?.Remove(this);
        if (catchClicks)
            UIFocusController.Instance?.Push(this);
        clickAllowed = false;
        this.hideOnClick = hideOnClick;
        textsToShow = texts;
        speeches++;
        currentTextIdx = 0;
        ShowPage();
        View.portrait.Sprite = Artwork.Guide(Officer);   // each time, as its atlas may have been unloaded with the last scene
        View.nameRibbon.Text = Localization.Say(Rank);
        View.SceneObject.SetParent(UIManager.Instance.modalUI.SceneObject);
        View.SceneObject.SetAsLastSibling();
        View.Show();
        View.bubbleAnimController.PlayAnimation(AnimConstants.OpenKey, null, !fromStart, disableOnFinish: false);
        StopAllRoutines();
        StartRoutine(Routines.After(ALLOW_CLICK_DELAY, () =>
        {
            clickAllowed = true;
            OnClickAllowed();
        }));
        StartRoutine(StepAside());
    }

    /// <summary>Adds the widgets that only the captain or only the general has.</summary>
    protected virtual void AddOwnParts(GuideView view) { }

    protected virtual void OnClickAllowed() { }

    /// <summary>Called before the next page is shown.</summary>
    protected abstract void OnTapped();

    protected void Tap()
    {
        if (!clickAllowed)
            return;

        int speech = speeches;
        SoundController.Instance?.PlayClip(SFX.BUTTON_SOFT);
        OnTapped();
        if (speech != speeches)
            return;   // a listener of the tap has started new texts

        currentTextIdx++;
        if (currentTextIdx < textsToShow.Count)
            ShowPage();
        else if (hideOnClick)
            Hide();
    }

    // Widgets are arranged at the end of the frame.
    private void FollowWindow()
    {
        if (IsVisible())
            StartRoutine(Routines.NextFrame(() => View.Stance = FindStance(UsualStance)));
    }

    private void ShowPage()
    {
        bool wasVisible = IsVisible();
        View.Say(currentTextIdx < textsToShow.Count ? textsToShow[currentTextIdx] : "");
        View.Stance = FindStance(wasVisible ? View.Stance : UsualStance);
    }

    // The subjects and tools may appear later than the text, or move with the map. When they are at rest and he covers more than before,
    // the guide moves away.
    private IEnumerator StepAside()
    {
        float before = 0, accepted = FindCovered(View.Stance);
        while (IsVisible())
        {
            GuideStance here = View.Stance;
            float covered = FindCovered(here);
            bool shouldMove = covered == before && covered > accepted + SLIGHTLY;
            before = covered;
            accepted = MathF.Min(accepted, covered);
            if (shouldMove)
            {
                GuideStance there = FindStance(here);
                accepted = FindCovered(there);
                if (here != there)
                    yield return Routines.Over(STEP_SECONDS, share => View.Stance = here.Towards(there, Motion.Landing.Evaluate(share)));
            }

            yield return Wait.Seconds(LOOK_SECONDS);
        }

        float FindCovered(GuideStance stance) => OnScreen.FindCovered(View.GetShape(stance), FindSubjects(), FindTools());
    }

    private GuideStance FindStance(GuideStance first) =>
        OnScreen.ChoosePlace([first, .. UsualStance.WithAlternatives()], View.GetShape, FindSubjects(), FindTools());

    private List<SKRect> FindSubjects() => [.. subjects.Select(find => find()), .. HandIndicatorViewController.Instance.FindShape()];

    // Only if the player can use the screen meanwhile.
    private SKRect[] FindTools() => CatchClicks ? [] : OnScreen.FindTools();
}
