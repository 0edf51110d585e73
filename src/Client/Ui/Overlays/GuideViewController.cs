namespace EmberAndOath.Client;

/// <summary>What the captain and the general have in common: pages of text that the player taps through.</summary>
public abstract class GuideViewController : Component
{
    /// <summary>Seconds in which a tap that was meant for something else does nothing.</summary>
    public const float ALLOW_CLICK_DELAY = 0.5f;

    private GuideView? view;
    private bool clickAllowed, hideOnClick;
    private int currentTextIdx, speeches;
    private IReadOnlyList<string> textsToShow = [];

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

    protected void ShowPages(IReadOnlyList<string> texts, bool hideOnClick, bool catchClicks, bool fromStart)
    {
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

    private void ShowPage() => View.Say(currentTextIdx < textsToShow.Count ? textsToShow[currentTextIdx] : "");
}
