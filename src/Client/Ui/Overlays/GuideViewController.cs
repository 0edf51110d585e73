using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>What the captain and the general have in common: pages of text that the player taps through.</summary>
public abstract class GuideViewController : Component
{
    /// <summary>Seconds in which a tap that was meant for something else does nothing.</summary>
    public const float ALLOW_CLICK_DELAY = 0.5f;

    private const float LOOK_SECONDS = 0.1f, STEP_SECONDS = 0.3f;

    private GuideView? view;
    private bool clickAllowed, hideOnClick;
    private int currentTextIdx, speeches;
    private IReadOnlyList<string> textsToShow = [];
    private IReadOnlyList<Func<SKRect>> subjects = [];

    /// <summary>What he speaks of now, where it is on the screen.</summary>
    public IEnumerable<SKRect> Subjects => IsVisible() ? subjects.Select(find => find()) : [];

    /// <summary>Whether a tap anywhere counts, and nothing else can be pressed.</summary>
    public bool CatchClicks
    {
        get => View.nonDrawingGraphic.Touchable;
        set => View.nonDrawingGraphic.Touchable = value;
    }

    /// <summary>The name of his picture.</summary>
    protected abstract string Officer { get; }

    /// <summary>What players call him.</summary>
    protected abstract LocKey Rank { get; }

    /// <summary>How he stands where he covers nothing.</summary>
    protected abstract GuideStance Habit { get; }

    // The pictures are large, and most evenings nobody needs them.
    protected GuideView View
    {
        get
        {
            if (view is null)
            {
                view = GuideView.Build(UIManager.Instance.modalUI.SceneObject);
                view.nonDrawingGraphic.onClick += Tap;
                view.balloonButton.onClick += Tap;
                Furnish(view);
            }

            return view;
        }
    }

    public bool IsVisible() => view is { SceneObject.ActiveInHierarchy: true };

    public virtual void Hide() => view?.Hide(null);

    protected override void Awake() => WhileAlive.Listen(Screen.Resized, FollowWindow);

    protected void ShowPages(IReadOnlyList<string> texts, bool hideOnClick, bool catchClicks, bool fromStart, IReadOnlyList<Func<SKRect>> about)
    {
        subjects = about;
        CatchClicks = catchClicks;
        clickAllowed = false;
        this.hideOnClick = hideOnClick;
        textsToShow = texts;
        speeches++;
        currentTextIdx = 0;
        ShowPage();
        View.portrait.Sprite = Artwork.Guide(Officer);   // its atlas may have gone with the last scene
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

    /// <summary>Adds what only this officer shows.</summary>
    protected virtual void Furnish(GuideView view) { }

    protected virtual void OnClickAllowed() { }

    /// <summary>A tap that counts; the next page comes afterwards.</summary>
    protected abstract void OnTapped();

    protected void Tap()
    {
        if (!clickAllowed)
            return;

        int speech = speeches;
        SoundController.Instance?.PlayClip(SFX.BUTTON_SOFT);
        OnTapped();
        if (speech != speeches)
            return;   // whoever listened has something new to say

        currentTextIdx++;
        if (currentTextIdx < textsToShow.Count)
            ShowPage();
        else if (hideOnClick)
            Hide();
    }

    // Everything has its new place once the frame is over.
    private void FollowWindow()
    {
        if (IsVisible())
            StartRoutine(Routines.NextFrame(() => View.Stance = FindStance(Habit)));
    }

    private void ShowPage()
    {
        bool wasVisible = IsVisible();
        View.Say(currentTextIdx < textsToShow.Count ? textsToShow[currentTextIdx] : "");
        View.Stance = FindStance(wasVisible ? View.Stance : Habit);
    }

    // What he speaks of may come only now, or move with the map. He waits until it is at rest, and stays where he is if he can.
    private IEnumerator StepAside()
    {
        List<SKRect> before = [], avoided = FindSubjects();
        while (IsVisible())
        {
            List<SKRect> seen = FindSubjects();
            if (seen.SequenceEqual(before) && !seen.SequenceEqual(avoided))
            {
                avoided = seen;
                GuideStance here = View.Stance, there = FindStance(here);
                if (here != there)
                    yield return Routines.Over(STEP_SECONDS, share => View.Stance = here.Towards(there, Motion.Landing.Evaluate(share)));
            }

            before = seen;
            yield return Wait.Seconds(LOOK_SECONDS);
        }
    }

    // Whoever stays while the player works doesn't stand before his tools either.
    private GuideStance FindStance(GuideStance first) =>
        OnScreen.ChoosePlace([first, .. Habit.WithAlternatives()], View.GetShape, FindSubjects(), CatchClicks ? [] : FindTools());

    private List<SKRect> FindSubjects() => [.. subjects.Select(find => find()), .. HandIndicatorViewController.Instance.FindShape()];

    private SKRect[] FindTools()
    {
        IEnumerable<SceneObject> screens = Scenes.All.Select(scene => scene.Root);
        IEnumerable<Widget> tools = [.. screens.SelectMany(screen => screen.GetAllBelow<Control>()), .. screens.SelectMany(screen => screen.GetAllBelow<Panel>())];
        return
        [
            .. tools.Where(tool => !tool.SceneObject.IsBelow(View.SceneObject)).Select(tool => OnScreen.Find(tool.Rect))
                .Where(place => place.Width < OnScreen.Whole.Width / 2),
        ];
    }
}
