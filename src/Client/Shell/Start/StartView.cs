namespace EmberAndOath.Client;

/// <summary>The loading screen. Its background stays behind the menus.</summary>
public sealed class StartView
{
    public required Canvas backgroundCanvas;
    public required AnimController backgroundAnimController;
    public required AnimController logoAnimController;
    public required AnimController progressBarAnimController;
    public required RectTransformFillBar progressBar;
    public required Label progressBarLabel;

    /// <summary>Behind the background, where nobody sees it.</summary>
    public required CardView hiddenCard;

    public void ShowLoadingStep(LoadingStep step, params object[] args)
    {
        progressBar.FillAmount((int)step, (int)LoadingStep.DONE, showCeiling: true);
        progressBarLabel.Text = Localization.Say(step.GetLocKey(), args);
    }
}
