namespace EmberAndOath.Client;

/// <summary>A loudness from 0 to 10.</summary>
public sealed class VolumeRow : SettingRow
{
    public const int LOUDEST = 10;

    public readonly Slider slider;

    public VolumeRow(LocKey text) : this(text, new SymbolImage { Size = 72 }, new Slider { Width = 800 }, new Label { Width = 90 }) { }

    private VolumeRow(LocKey text, SymbolImage speaker, Slider slider, Label number) : base(text, speaker, slider, number)
    {
        Height = TALL;
        this.slider = slider;
        (slider.Max, slider.HasWholeNumbers) = (LOUDEST, true);
        number.Format = TextStyle.Display(66).AtRight;
        slider.onValueChanged += Show;
        Show(slider.Value);

        void Show(float volume) => (speaker.Symbol, number.Text) = (volume > 0 ? "Sound" : "SoundOff", Formats.Number((int)volume));
    }
}
