namespace EmberAndOath.Sound;

/// <summary>One effect: how it is made, and how loud it ends up.</summary>
public sealed record Effect(EffectKind Kind, Func<Stereo> Make)
{
    private const double HIGHEST_PEAK = 0.8;   // leaves room for what the encoder adds

    /// <summary>The loudest tenth of a second that its kind may reach, in LUFS.</summary>
    public double Target => Kind switch
    {
        EffectKind.TOUCH => -22,
        EffectKind.MOVE => -19,
        EffectKind.GAIN => -20,
        EffectKind.FLIGHT => -18,
        EffectKind.BLAST => -15,
        EffectKind.SIGNAL => -16,
        _ => -13.5,
    };

    /// <summary>Follows a tap or a move at once; a moment of silence before it would feel like a slow game.</summary>
    public bool AnswersTheHand => Kind is EffectKind.TOUCH or EffectKind.MOVE or EffectKind.GAIN;

    /// <summary>One that is repeated for as long as something lasts; its end must flow into its beginning.</summary>
    public bool Loops { get; init; }

    public Stereo Finish()
    {
        Stereo sound = Loops ? Make() : Make().Each(channel => new Wave(channel).High(30).Samples).Trim();
        if (AnswersTheHand)
            sound = sound.TrimStart();
        double gain = Math.Pow(10, (Target - Loudness.Strongest(sound)) / 20);
        return sound.Gain(Math.Min(gain, HIGHEST_PEAK / sound.Peak));
    }
}
