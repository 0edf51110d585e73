using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The captain guides new players through their first matches. He can show the progress of a task.</summary>
public sealed class CaptainViewController : GuideViewController
{
    private const float BESIDE_THE_MAP = 0.66f, FROM_EDGE = 80;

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

    // Smaller than the general, as he stays while the player uses the map.
    protected override GuideStance UsualStance => new(position + new Vector2(FROM_EDGE, OnScreen.Whole.MidY), BESIDE_THE_MAP);

    /// <param name="position">The usual middle of his portrait, counted from a point near the middle of the screen's left edge.</param>
    /// <param name="about">The places on the screen that the text is about. They stay visible.</param>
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

    /// <summary>Shows the progress of a task. The bar is hidden once the task is done.</summary>
    public void UpdateProgressBar(int progress, int celing)
    {
        _ = View;
        fillBar.FillAmount(progress, celing, showCeiling: true);
        ActiveProgressBar = progress != celing;
    }

    /// <summary>Sets the symbol of the task, such as "Troops" or "Attack".</summary>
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

    protected override void AddOwnParts(GuideView view)
    {
        progressBarGo = view.footer.AddChild(new Row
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
