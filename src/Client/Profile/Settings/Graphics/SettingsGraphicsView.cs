/*
 * Shows the window's state as the controller reports it, without keeping any of it.
 */
namespace EmberAndOath.Client;

public sealed class SettingsGraphicsView : View
{
    public Selector resolutionSelector = null!, screenSelector = null!;
    public SwitchRow borderless = null!;

    public void UpdateUI(IReadOnlyList<ScreenResolution> resolutions, int index, bool isFullScreen, bool isBorderless)
    {
        string size = Localization.WrapInLtr($"{resolutions[index].Width}x{resolutions[index].Height}");
        // With three resolutions, index 0 offers only the next arrow, 1 offers both and 2 only the
        // previous.
        resolutionSelector.Show(Localization.Prepare(size), hasPrevious: index > 0, hasNext: index < resolutions.Count - 1);
        screenSelector.Show(Localization.Say(isFullScreen ? LocKey.GRAPHICS_SETTINGS_FULLSCREEN : LocKey.GRAPHICS_SETTINGS_WINDOWED));
        borderless.toggle.SetSilently(isBorderless);
    }
}
