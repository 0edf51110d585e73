/*
 * Shows a dialog with five star buttons and one for later, and passes clicks on as signals. Build
 * wires the buttons to the ButtonClick methods, which do nothing but raise OnRate or OnCloseView.
 * What a click leads to is up to the listeners given to BindController.
 */
namespace EmberAndOath.Client;

public sealed class RateMeView : NoticeView
{
    /// <summary>Raised with the number of stars.</summary>
    public Signal<int> OnRate = new();

    public Signal OnCloseView = new();

    public static Modal Build(RateMeView view)
    {
        EmberButton later = Answer(LocKey.LATER, ButtonKind.IRON);
        later.onClick += view.ButtonClick_Close;
        var stars = new Row
        {
            Spacing = 36, Width = 1300, Height = 220, Along = Align.CENTRE, Children = [.. Enumerable.Range(1, 5).Select(view.BuildStar)],
        };
        view.Build(LocKey.RATE_ME_HEADER, StageTone.OCHRE, stars, Answers(later));
        view.contentLabel.Text = Localization.Say(LocKey.RATE_ME_DESCRIPTION);
        return view.frame;
    }

    public void BindController(Action close, Action<int> rate)
    {
        OnCloseView.SetListener(close);
        OnRate.SetListener(rate);
    }

    public void ButtonClick_Star(int star) => OnRate.Invoke(star);

    public void ButtonClick_Close() => OnCloseView.Invoke();

    /// <summary>
    /// The lambda captures the star of this call, so the five buttons made in Build raise the
    /// numbers 1 to 5.
    /// </summary>
    private RoundButton BuildStar(int star)
    {
        var button = new RoundButton { Symbol = "Star", Radius = 104 };
        button.onClick += () => ButtonClick_Star(star);
        return button;
    }
}
