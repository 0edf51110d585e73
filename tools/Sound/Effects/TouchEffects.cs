/*
 * Maps names of interface events to a kind and a lambda that builds a short sound and plays it in
 * a room. Most entries are one or two knocks, while both doors share Latch, heard first on opening
 * and last on closing.
 */
using static EmberAndOath.Sound.EffectKind;
using static EmberAndOath.Sound.Material;

namespace EmberAndOath.Sound;

/// <summary>Buttons and other things under the finger: small knocks on wood, each size at its own pitch.</summary>
public static class TouchEffects
{
    /// <summary>
    /// The index form raises no error on a repeated key: the later entry replaces the earlier.
    /// </summary>
    public static readonly Dictionary<string, Effect> ALL = new()
    {
        ["BUTTON_1"] = new(TOUCH, () => Room.TABLE.Play(Wood(440))),
        ["BUTTON_2"] = new(TOUCH, () => Room.TABLE.Play(Wood(523))),
        ["BUTTON_3"] = new(TOUCH, () => Room.TABLE.Play(Wood(349, 0.7))),
        ["BUTTON_4"] = new(TOUCH, () => Room.TABLE.Play(Wood(659, 0.8))),
        ["BUTTON_SOFT"] = new(TOUCH, () => Room.TABLE.Play(Wood(294, 0.5).Low(1100))),
        ["SCROLL"] = new(TOUCH, () => Room.TABLE.Play(Paper(0.05, 3200, 2400).With(Wood(880).Low(2500), gain: 0.25))),
        ["KNOB"] = new(TOUCH, () => Room.TABLE.Play(Wood(587).With(Brass(2349, 0.08), 0.012, 0.35))),
        ["SELECT_NATION_TAP"] = new(TOUCH, () => Room.CHAMBER.Play(Wood(392, 0.6).With(Glass(1175, 0.3), 0.01, 0.3))),
        ["ERROR"] = new(MOVE, () => Room.TABLE.Play(
            Wood(156, 0.5).With(Wood(147, 0.5, 2), 0.11).Low(1500))),
        ["DOOR_OPEN"] = new(MOVE, () => Room.VAULT.Play(
            Latch().With(Creak(0.75, 34, 58, 3), 0.12, 0.4).With(Air(0.8, 180, 420), 0.15, 0.25))),
        ["DOOR_CLOSE"] = new(MOVE, () => Room.VAULT.Play(
            Air(0.3, 400, 160, 0.9).Gain(0.3).With(Drum(70, 0.5), 0.26).With(Wood(130, 0.7), 0.26, 0.8).With(Latch(), 0.36, 0.5))),
    };

    /// <summary>
    /// Two clacks: brass alone, then lower brass and wood together 0.06 later. DOOR_CLOSE starts
    /// this at 0.36, so its second clack falls at 0.42.
    /// </summary>
    private static Wave Latch() => Brass(1240, 0.12).Gain(0.5).With(Brass(930, 0.15, 2), 0.06, 0.6).With(Wood(210), 0.06, 0.7);
}
