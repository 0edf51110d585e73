/*
 * Connects the language and audio page with the stored settings. Opening the page reads the
 * current values into the view, and each change by the player goes from the control's event to the
 * matching Change method. A volume takes effect at once, while a new language goes through a
 * reload of the menu.
 */
namespace EmberAndOath.Client;

public sealed class SettingsLanguageAudioViewController() : UIViewController<SettingsLanguageAudioView>(SettingsLanguageAudioLayout.Build)
{
    public override void Open()
    {
        base.Open();
        // A change of language reloads the menu, so outside a menu scene the drop-down is disabled
        // and the remark explains why.
        bool isInMenu = Scenes.All.Any(scene => scene.Name is Constants.MENU_SCENE or Constants.MENU_OFFLINE_SCENE);
        view.UpdateUI(Localization.SelectedLanguage, isInMenu, Volume(Variables.MUSIC_OPTION), Volume(Variables.EFFECTS_OPTION));
    }

    /// <summary>Loads the menu again, because existing labels keep their texts.</summary>
    public void ChangeLanguage(Language language)
    {
        // Choosing the current language again must not cost a reload.
        if (language == Localization.SelectedLanguage)
            return;

        MenuLoader.Load(() =>
        {
            Localization.SelectedLanguage = language;
            Screens.Find<SettingsViewController>()?.Close();
        });
    }

    public void ChangeMusicVolume(int volume) => SoundController.Instance.ChangeVolume(Variables.MUSIC_OPTION, volume);

    public void ChangeSfxVolume(int volume) => SoundController.Instance.ChangeVolume(Variables.EFFECTS_OPTION, volume);

    protected override void Connect()
    {
        view.languageDropDown.onValueChanged += choice => ChangeLanguage((Language)choice);
        view.music.slider.onValueChanged += volume => ChangeMusicVolume((int)volume);
        view.effects.slider.onValueChanged += volume => ChangeSfxVolume((int)volume);
    }

    /// <summary>
    /// With nothing stored, the volume counts as the loudest, 10.
    /// </summary>
    private static int Volume(string option) => PersistentData.GetInt(option, VolumeRow.LOUDEST);
}
