namespace EmberAndOath.Client;

/// <summary>A row with a slider for a volume from 0 to 10.</summary>
public sealed class VolumeRow : SettingRow
{
    public const int LOUDEST = 10;

    public readonly Slider slider;

    private readonly SymbolImage speaker;
    private readonly Label number;

    public VolumeRow(LocKey text) : this(text, new SymbolImage { Size = 72 }, new Slider { Width = 800 }, new Label { Width = 90 }) { }

    private VolumeRow(LocKey text, SymbolImage speaker, Slider slider, Label number) : base(text, speaker, slider, number)
    {
        Height = TALL;
        this.slider = slider;
        this.speaker = speaker;
        this.number = number;
        slider.Max = LOUDEST;
        slider.HasWholeNumbers = true;
        number.Format = TextStyle.Display(66).AtRight;
        slider.onValueChanged += ShowVolume;
        ShowVolume(slider.Value);
    }

    /// <summary>Sets the volume without raising an event, which would also play a sound.</summary>
    public void SetSilently(int volume)
    {
        slider.SetSilently(volume);
        ShowVolume(volume);
    }

    private void ShowVolume(float volume)
    {
        speaker.Symbol = volume > 0 ? "Sound" : "SoundOff";
        number.Text = Formats.Number((int)volume);
    }
}
