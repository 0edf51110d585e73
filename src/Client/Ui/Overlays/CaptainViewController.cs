using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Leads a new player through his first matches and shows how far he has come.</summary>
public sealed class CaptainViewController : GuideViewController
{
    private const float BESIDE_THE_WORK = 0.66f, FROM_EDGE = 80;

    public static CaptainViewController Instance => Screens.Find<CaptainViewController>()!;

    public Signal Clicked = new();

    private ProgressBar progressBar = null!;
    private SymbolImage progressBarIcon = null!;
    private RectTransformFillBar fillBar = null!;
    private Row progressBarGo = null!;
    private bool showTapToContinue;
    private Vector2 position;

    public bool ActiveProgressBar
    {
        get => progressBarGo is { Active: true };
        set
        {
            _ = View;
            progressBarGo.Active = value;
        }
    }

    protected override string Officer => "Captain";

    protected override LocKey Rank => LocKey.CAPTAIN_NAME;

    // He is smaller than the general, because he stays while the player works on the map.
    protected override GuideStance Habit => new(position + new Vector2(FROM_EDGE, OnScreen.Whole.MidY), BESIDE_THE_WORK);

    /// <param name="position">Of his middle, from the middle of the left edge, unless he would cover something there.</param>
    /// <param name="about">What he speaks of, and so leaves free.</param>
    public void ShowCaptain(string text, Vector2 position, bool hideOnClick, bool catchClicks, bool showTapToContinue,
        params IReadOnlyList<Func<SKRect>> about) => ShowCaptain([text], position, hideOnClick, catchClicks, showTapToContinue, about);

    public void ShowCaptain(IReadOnlyList<string> texts, Vector2 position, bool hideOnClick, bool catchClicks, bool showTapToContinue,
        params IReadOnlyList<Func<SKRect>> about)
    {
        this.position = position;
        Show(texts, hideOnClick, catchClicks, showTapToContinue, about);
    }

    public void Show(IReadOnlyList<string> texts, bool hideOnClick, bool catchClicks, bool showTapToContinue,
        params IReadOnlyList<Func<SKRect>> about)
    {
        this.showTapToContinue = showTapToContinue;
        ShowPages(texts, hideOnClick, catchClicks, fromStart: true, about);
        HideTapToContinue();
    }

    public override void Hide()
    {
        base.Hide();
        progressBarGo?.Active = false;
    }

    public void ShowTapToContinue() => View.tapToContinueGo.Active = true;

    public void HideTapToContinue() => View.tapToContinueGo.Active = false;

    /// <summary>A task that is done needs no bar.</summary>
    public void UpdateProgressBar(int progress, int celing)
    {
        _ = View;
        fillBar.FillAmount(progress, celing, showCeiling: true);
        ActiveProgressBar = progress != celing;
    }

    /// <summary>What the player is to do, as a symbol: "Troops", "Attack".</summary>
    public void ConfigureProgressBar(string symbol)
    {
        _ = View;
        progressBarIcon.Symbol = symbol;
    }

    public void ButtonClick_Captain() => Tap();

    protected override void OnClickAllowed() => View.tapToContinueGo.Active = showTapToContinue;

    protected override void OnTapped()
    {
        Clicked.Invoke();
        HideTapToContinue();
    }

    protected override void Furnish(GuideView view)
    {
        view.footer.AddChild(progressBarGo = new Row
        {
            Spacing = 30, Active = false,
            Children =
            [
                progressBarIcon = new SymbolImage { Size = 96, Color = Palette.WAX.Base },
                progressBar = new ProgressBar { Width = 560, Behaviours = [fillBar = new RectTransformFillBar()] },
            ],
        });
    }
}
