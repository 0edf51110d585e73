namespace EmberAndOath.Client;

public sealed class SettingsLanguageAudioView : View
{
    public DropDown languageDropDown = null!;
    public Caption lockedRemark = null!;
    public VolumeRow music = null!, effects = null!;

    public void UpdateUI(Language language, bool canChangeLanguage, int musicVolume, int effectsVolume)
    {
        languageDropDown.Value = (int)language;
        languageDropDown.Interactable = canChangeLanguage;
        lockedRemark.Active = !canChangeLanguage;
        music.slider.Value = musicVolume;
        effects.slider.Value = effectsVolume;
    }
}
