namespace EmberAndOath.Client;

/// <summary>
/// The tab with the settings of the window. It always shows the window's real state, because the operating system may change the
/// window later than asked, or in another way.
/// </summary>
public sealed class SettingsGraphicsViewController() : UIViewController<SettingsGraphicsView>(SettingsGraphicsLayout.Build)
{
    private List<ScreenResolution> resolutions = [];
    private int resolutionIndex;

    public override void Open()
    {
        base.Open();
        WhileOpen.Listen(Screen.Resized, ShowWindow);
        ShowWindow();
    }

    public void ButtonClick_PrevResolution() => ChangeResolution(Math.Max(resolutionIndex - 1, 0));

    public void ButtonClick_NextSeason() => ChangeResolution(Math.Min(resolutionIndex + 1, resolutions.Count - 1));

    public void ButtonClick_ChangeFullScreen() => ChangeFullScreen(!WindowController.FullScreen);

    public void ChangeResolution(int index)
    {
        ScreenResolution resolution = resolutions[index];
        WindowController.Resolution = resolution;
        EventsManager.Instance.OnResolutionChanged.Invoke(resolution);
        ShowWindow();
    }

    public void ChangeFullScreen(bool isFullScreen)
    {
        WindowController.FullScreen = isFullScreen;
        ShowWindow();
    }

    public void ChangeBorderlessWindow(bool isBorderless)
    {
        SettingsController.BorderlessWindow = isBorderless;
        WindowController.ApplyFrame();
    }

    protected override void Connect()
    {
        view.resolutionSelector.prevArrow.onClick += ButtonClick_PrevResolution;
        view.resolutionSelector.nextArrow.onClick += ButtonClick_NextSeason;
        view.screenSelector.OnStep += _ => ButtonClick_ChangeFullScreen();
        view.borderless.toggle.onValueChanged += ChangeBorderlessWindow;
        ChangeBorderlessWindow(SettingsController.BorderlessWindow);   // signing out resets the setting, but not the window
    }

    private void ShowWindow()
    {
        resolutions = WindowController.FindResolutions();
        resolutionIndex = resolutions.IndexOf(WindowController.Resolution);
        view.UpdateUI(resolutions, resolutionIndex, WindowController.FullScreen, SettingsController.BorderlessWindow);
    }
}
