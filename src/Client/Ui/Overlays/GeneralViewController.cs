/*
 * Shows the general's texts, with an optional row of two tabs that marks the current phase.
 * ShowGeneral hides that row and ShowStages sets it up; both then go through Show, which passes
 * the texts to the inherited paging. The hint to tap stays hidden until OnClickAllowed, and taps
 * are passed on through GeneralClicked.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The general explains the phases of a match.</summary>
public sealed class GeneralViewController : GuideViewController
{
    private const int REINFORCEMENT = 1, ATTACK = 2;

    public static GeneralViewController Instance => Screens.Find<GeneralViewController>()!;

    public Signal GeneralClicked = new();

    private Row stageContainer = null!;
    private Tab stageReinforcementGlow = null!, stageAttackGlow = null!;

    protected override string Officer => "General";

    protected override LocKey Rank => LocKey.GENERAL_NAME;

    protected override GuideStance UsualStance => GuideStance.InCorner;

    /// <param name="about">The places on the screen that the text is about. They stay visible.</param>
    public void ShowGeneral(string text, bool hideOnClick, bool catchClicks, params IReadOnlyList<Func<SKRect>> about) =>
        ShowGeneral([text], hideOnClick, catchClicks, about);

    public void ShowGeneral(IReadOnlyList<string> texts, bool hideOnClick, bool catchClicks, params IReadOnlyList<Func<SKRect>> about)
    {
        // Reading View first gets the guide built, as stageContainer is null until AddOwnParts has
        // run.
        _ = View;
        stageContainer.Active = false;
        Show(texts, hideOnClick, catchClicks, about);
    }

    /// <param name="stage">0 none, 1 placing troops, 2 attacking.</param>
    public void ShowStages(string text, int stage, bool hideOnClick, params IReadOnlyList<Func<SKRect>> about)
    {
        _ = View;
        // Stage 0 hides the row. Stage 1 selects the troops tab and stage 2 the attack tab, and
        // the other tab is deselected each time, as the row is reused.
        stageContainer.Active = stage != 0;
        stageReinforcementGlow.SetSilently(stage == REINFORCEMENT);
        stageAttackGlow.SetSilently(stage == ATTACK);
        Show([text], hideOnClick, catchClicks: true, about);
    }

    public void Show(IReadOnlyList<string> texts, bool hideOnClick, bool catchClicks, params IReadOnlyList<Func<SKRect>> about)
    {
        ShowPages(texts, hideOnClick, catchClicks, fromStart: false, about);
        // Hides a hint left over from an earlier text; OnClickAllowed shows it again when a tap
        // counts.
        View.tapToContinueGo.Active = false;
    }

    public void ButtonClick_General() => Tap();

    /// <summary>
    /// The hint appears only if taps anywhere are caught, so a text shown with catchClicks false
    /// never asks for one.
    /// </summary>
    protected override void OnClickAllowed() => View.tapToContinueGo.Active = CatchClicks;

    protected override void OnTapped() => GeneralClicked.Invoke();

    /// <summary>
    /// The tabs only display the phase, so they can't be touched; ShowStages selects them.
    /// </summary>
    protected override void AddOwnParts(GuideView view)
    {
        stageContainer = view.footer.AddChild(new Row
        {
            Spacing = 30,
            Children =
            [
                stageReinforcementGlow = new Tab { Symbol = "Troops", Width = 220, Height = 100, Touchable = false },
                stageAttackGlow = new Tab { Symbol = "Attack", Width = 220, Height = 100, Touchable = false },
            ],
        });
    }
}
