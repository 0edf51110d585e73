/*
 * Maps names of table events to a kind and a lambda that layers materials such as wood, drum, air
 * and paper, then plays the mix in a room. In a With call the first number is where the layer
 * starts and the second its gain. Slap and March are shared, so changing either alters several
 * entries.
 */
using static EmberAndOath.Sound.EffectKind;
using static EmberAndOath.Sound.Material;

namespace EmberAndOath.Sound;

/// <summary>What happens on the table: carved troops, cards, orders.</summary>
public static class TableEffects
{
    public static readonly Dictionary<string, Effect> ALL = new()
    {
        // A piece is set down and settles: a second, smaller contact makes the weight.
        ["PLACE_TROOP"] = new(MOVE, () => Room.TABLE.Play(
            Wood(233).With(Drum(98, 0.25), gain: 0.6).With(Wood(311, 0.6, 2), 0.055, 0.3))),
        ["MOVE_TROOP"] = new(MOVE, () => Room.TABLE.Play(
            Air(0.16, 420, 800, 0.7).Gain(0.7).With(Wood(262), 0.14))),
        ["ATTACK_OR_TRANSFER"] = new(MOVE, () => Room.CHAMBER.Play(March(1))),
        ["ATTACK_OR_TRANSFER_MORALE"] = new(MOVE, () => Room.CHAMBER.Play(
            March(1.12).With(Glass(880, 0.4), 0.13, 0.25).With(Glass(1175, 0.5), 0.2, 0.25))),
        ["THROW_CARD"] = new(MOVE, () => Room.CHAMBER.Play(
            Air(0.2, 700, 2100, 0.8).Gain(0.5).With(Slap(), 0.17))),
        ["CARD_CANCELED"] = new(MOVE, () => Room.TABLE.Play(
            Slap().Gain(0.4).With(Paper(0.2, 2600, 900, 4), 0.02, 1.4).With(Wood(196, 0.4), 0.17, 0.5))),
        ["CARD_DECK_ADD"] = new(MOVE, () => Room.TABLE.Play(
            Paper(0.13, 1300, 3000, 7).Gain(1.2).With(Slap(), 0.1, 0.8).With(Wood(392), 0.11, 0.5))),
        ["CARD_DECK_REMOVE"] = new(MOVE, () => Room.TABLE.Play(
            Wood(294).Gain(0.4).With(Paper(0.18, 3000, 1200, 8), 0.01, 1.4))),
        ["WHEEL_START"] = new(MOVE, () => Room.CHAMBER.Play(Ratchet().With(Air(0.5, 300, 900), 0, 0.5))),
        ["WHEEL_TICK"] = new(TOUCH, () => Room.TABLE.Play(Wood(784, 1.1).With(Wood(392, 0.6), gain: 0.4))),
        ["WHEEL_END"] = new(GAIN, () => Room.CHAMBER.Play(
            Wood(294).With(Glass(587), 0.02, 0.5).With(Glass(880), 0.1, 0.5).With(Glass(1175), 0.18, 0.6))),
    };

    /// <summary>
    /// Gain(1.3) scales only the filtered noise before it; the wood joins later with its own Low
    /// and a gain of 0.7.
    /// </summary>
    public static Wave Slap() =>
        Wave.Noise(0.06, 9).Band(1700, 0.7).Low(4500).Shape(Envelope.Dying(120)).Gain(1.3).With(Wood(165, 0.3).Low(900), gain: 0.7);

    // Two beats of a marching drum, in step with an arrow that starts.
    private static Wave March(double pitch) =>
        Drum(110 * pitch, 0.3).Gain(0.7).With(Drum(131 * pitch, 0.35, 2), 0.12).With(Air(0.3, 350, 900, 0.4), 0.02, 0.25);

    private static Wave Ratchet()
    {
        Wave result = Wave.Silence(0.5);
        double at = 0;
        // tooth rises before the gap is worked out, so the first gap is 0.085 * 0.87 + 0.018 =
        // 0.092, and later ones shrink towards 0.018. Seven teeth sound, from 0 to about 0.43,
        // climbing from 620 to 704 and from gain 0.4 to 0.64; the next, at 0.48, ends the loop.
        for (int tooth = 0; at < 0.45; tooth++, at += 0.085 * Math.Pow(0.87, tooth) + 0.018)
            result = result.With(Wood(620 + 14 * tooth, 1, tooth), at, 0.4 + 0.04 * tooth);
        return result;
    }
}
