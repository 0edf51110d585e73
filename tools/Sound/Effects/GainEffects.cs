/*
 * Makes the reward sounds, from a single coin to an opening chest, by layering struck materials
 * and playing them in a Room. The bigger moments add a rolled Chord, which enters together with or
 * just after a knock, a drum or an anvil blow. Most entries are of the GAIN kind, which
 * Effect.Finish keeps quieter than MOMENT and passes through TrimStart.
 */
using static EmberAndOath.Sound.EffectKind;
using static EmberAndOath.Sound.Material;

namespace EmberAndOath.Sound;

/// <summary>What the player earns. All of it is tuned to D, the key of the music, so that a shower of coins is a chord.</summary>
public static class GainEffects
{
    public static readonly Dictionary<string, Effect> ALL = new()
    {
        ["COIN"] = new(GAIN, () => Room.CHAMBER.Play(Brass(1760, 0.6).Gain(0.8).With(Brass(2349, 0.6, 2), 0.07))),
        ["TOKEN"] = new(GAIN, () => Room.CHAMBER.Play(Brass(1175, 0.4).With(Wood(587), gain: 0.6).With(Brass(1480, 0.3, 2), 0.05, 0.5))),
        ["DIAMOND"] = new(GAIN, () => Room.CHAMBER.Play(Glass(2349, 0.5).Gain(0.7).With(Glass(3520, 0.5), 0.05, 0.6))),
        ["POINT"] = new(GAIN, () => Room.CHAMBER.Play(Wood(880, 0.7).With(Glass(880, 0.5), gain: 0.7))),
        ["CARD_INCREMENT"] = new(GAIN, () => Room.TABLE.Play(Paper(0.06, 1600, 3200, 3).With(Wood(698, 0.8), 0.02, 0.7))),
        ["CARD_UPGRADE"] = new(MOMENT, () => Room.VAULT.Play(
            Anvil().With(Anvil(), 0.28, 0.8).With(Chord(0.07, 587, 880, 1175, 1760), 0.56).With(Crackle(0.9, 26, 4), 0.3, 0.25))),
        ["CHEST_OPEN"] = new(MOMENT, () => Room.VAULT.Play(
            Brass(880, 0.15).Gain(0.6).With(Wood(165), 0.03, 0.8).With(Creak(0.5, 42, 74, 6), 0.12, 0.35)
                .With(Drum(82, 0.5), 0.62, 0.8).With(Chord(0.045, 587, 698, 880, 1175, 1397), 0.62, 0.6))),
        ["CHEST_ITEM_SHOW"] = new(GAIN, () => Room.VAULT.Play(
            Air(0.32, 400, 2400, 0.85).Gain(0.35).With(Chord(0.04, 880, 1175), 0.26))),
        ["CARD_UNLOCKED"] = new(MOMENT, () => Room.VAULT.Play(
            TableEffects.Slap().Gain(0.6).With(Chord(0.06, 294, 440, 587, 698, 880, 1175), 0.08)
                .With(Bell(587, 0.5), 0.44, 0.45).With(Crackle(1.1, 22, 8), 0.3, 0.15))),
    };

    /// <summary>
    /// Two brass tones about a fifth apart over a short drum. The seeds are fixed, so the two blows
    /// in CARD_UPGRADE differ only in their gain.
    /// </summary>
    private static Wave Anvil() => Brass(740, 0.7).Gain(0.5).With(Brass(1109, 0.5, 3), gain: 0.4).With(Drum(147, 0.2), gain: 0.6);

    /// <summary>
    /// Rolls the pitches in the order given, step seconds apart; without pitches it returns the
    /// short silence.
    /// </summary>
    private static Wave Chord(double step, params double[] pitches)
    {
        Wave result = Wave.Silence(0.01);
        // Later notes are louder, so the roll grows towards its last one: six pitches at a step of
        // 0.06 start between 0 and 0.3 s with gains from 0.45 to 0.7.
        for (int i = 0; i < pitches.Length; i++)
            result = result.With(Glass(pitches[i], 0.9), i * step, 0.45 + 0.05 * i);
        return result;
    }
}
