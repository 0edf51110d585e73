/*
 * Holds the controls of the language and audio page and shows the current settings in them,
 * without reporting that as a change by the player.
 */
namespace EmberAndOath.Client;

public sealed class SettingsLanguageAudioView : View
{
    public DropDown languageDropDown = null!;
    public Caption lockedRemark = null!;
    public VolumeRow music = null!, effects = null!;

    public void UpdateUI(Language language, bool canChangeLanguage, int musicVolume, int effectsVolume)
    {
        // An event from here would reach ChangeLanguage, as if the player had chosen.
        languageDropDown.SetSilently((int)language);
        languageDropDown.Interactable = canChangeLanguage;
        lockedRemark.Active = !canChangeLanguage;
        music.SetSilently(musicVolume);
        effects.SetSilently(effectsVolume);
    }
}
