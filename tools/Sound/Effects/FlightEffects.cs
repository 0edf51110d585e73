/*
 * Makes the flyover for each skin as a mono engine, voice or wingbeat and sends it through
 * Flight.Pass, which bends the pitch, shapes the volume and moves the sound from left to right.
 * Recordings that are too short are first extended with Hold. Many helpers end in ToPeak, so that
 * the gains given to With compare layers of like strength. Propeller is shared with BattleEffects.
 */
using static EmberAndOath.Sound.EffectKind;
using static EmberAndOath.Sound.Envelope;
using static EmberAndOath.Sound.Flight;
using static EmberAndOath.Sound.Material;

namespace EmberAndOath.Sound;

/// <summary>What flies over the map for each troop skin. Engines and voices are recordings, wings and magic are made.</summary>
public static class FlightEffects
{
    /// <summary>
    /// The usual length of a flight and of the layers made for it. Pass stops at the shorter of the
    /// requested time and the engine's length, so a shorter source ends the flight early.
    /// </summary>
    private const double SECONDS = 2.6;

    public static readonly Dictionary<string, Effect> ALL = new()
    {
        ["PLANE"] = new(FLIGHT, () => Pass(Propeller(0.9), SECONDS)),
        ["MAFIA_PLANE"] = new(FLIGHT, () => Pass(
            Propeller(0.7).With(ToyPropeller(0.5), gain: 0.35), SECONDS)),
        ["TOYS_PLANE"] = new(FLIGHT, () => Pass(ToyPropeller(1.15).High(250).With(WindUp(), gain: 0.4), 2.1)),
        ["EASTER_PLANE"] = new(FLIGHT, () => Pass(
            ToyPropeller(0.85).Gain(0.7).With(Wave.Tone(SECONDS, t => 620 + 240 * Math.Sin(2 * Math.PI * 3 * t)), gain: 0.25), 2.2)),
        ["STEAMPUNK_PLANE"] = new(FLIGHT, () => Pass(
            Propeller(0.45).With(Hold(Recordings.Get("Steam (of steam engine)"), SECONDS).Low(3000), gain: 0.5)
                .With(Brass(196, 1.2), 0.9, 0.3), 3, hurry: 0.03)),
        ["PIRATES_PLANE"] = new(FLIGHT, () => Pass(
            Hold(Recordings.Get("Wind"), 3).With(Creak(0.9, 22, 36, 2), 0.5, 0.4).With(Creak(0.7, 40, 26, 3), 1.5, 0.3)
                .With(Bell(784, 0.35), 1.05, 0.3).With(Bell(784, 0.35), 1.3, 0.3), 3, hurry: 0.02)),
        ["RETRO_HELICOPTER"] = new(FLIGHT, () => Pass(Chopper(), 2.2)),
        ["VOIDHELM_SPACESHIP"] = new(FLIGHT, () => Pass(Drone(55, 0.4).With(Air(SECONDS, 250, 1400), gain: 0.4), SECONDS, hurry: 0.16)),
        ["ALIENS_PLANE"] = new(FLIGHT, () => Pass(
            Wave.Tone(SECONDS, t => 494 + 70 * Math.Sin(2 * Math.PI * 6.5 * t) + 60 * Math.Sin(2 * Math.PI * 0.7 * t))
                .With(Drone(110, 1.1), gain: 0.5).Low(2600), 2.4, hurry: 0.12)),
        ["CHRISTMAS_SLEIGH"] = new(FLIGHT, () => Pass(SleighBells().With(Air(SECONDS, 500, 1200), gain: 0.25), SECONDS, hurry: 0.02)),
        ["ROMAN_CHARIOT"] = new(FLIGHT, () => Pass(
            Hooves().With(Wave.Noise(SECONDS, 4).Low(210).Shape(t => 0.7 + 0.3 * Math.Sin(2 * Math.PI * 7 * t)).ToPeak(), gain: 0.5)
                .With(Recordings.Get("Horse").Low(3500), 0.5, 0.35), SECONDS, hurry: 0.03)),
        ["PTERODACTYL"] = new(FLIGHT, () => Pass(
            Wings(SECONDS, 2.6, 420).With(Recordings.Get("Tropical: Bird (1)").Speed(0.5).Part(0.25, 1.5).Drive(2).Low(3600), 0.6, 0.55), SECONDS)),
        ["HALLOWEEN_BAT"] = new(FLIGHT, () => Pass(
            Wings(2.2, 9, 900).With(Squeak(), 0.55, 0.22).With(Squeak().Speed(1.1), 0.95, 0.25).With(Squeak().Speed(0.92), 1.15, 0.2), 2)),
        ["ORCS_PLANE"] = new(FLIGHT, () => Pass(
            Wings(3, 1.9, 260).With(Recordings.Get("Tropical: Lion roar").Speed(0.85).Drive(2.5), 0.25, 0.8), 3)),
        ["HUMANS_PLANE"] = new(FLIGHT, () => Pass(
            Wings(SECONDS, 2.3, 560, 20).With(Recordings.Get("Tropical: Bird (2)").Speed(0.62).Part(0.1, 1.8).Low(4200), 0.5, 0.6), SECONDS)),
    };

    /// <summary>
    /// Hold stretches the recording before Speed changes its length, hence the factor: at 0.9 it
    /// holds at least 3.38 s, which plays for about 3.76 s. At least 3.2 s always remain, enough
    /// for a 3 s flight and for PLANE_LOOP, whose 2 s circle needs one more second to blend.
    /// </summary>
    public static Wave Propeller(double speed) =>
        Hold(Recordings.Get("Propeller plane start").Part(0.6, 1.7), 3.2 * speed + 0.5).Speed(speed).Low(3200).ToPeak();

    /// <summary>
    /// Uses the same length rule as Propeller, with a brighter filter.
    /// </summary>
    private static Wave ToyPropeller(double speed) =>
        Hold(Recordings.Get("Toyland: Propeller plane take off").Part(1.4, 1.8), 3.2 * speed + 0.5).Speed(speed).Low(4500).ToPeak();

    private static Wave WindUp()
    {
        Wave result = Wave.Silence(2.4);
        // Sixty clicks 0.038 s apart, about 26 a second, cycle through 1175, 1235 and 1295 Hz.
        // Part cuts each to 0.05 s so that they stay separate teeth, and the last ends at 2.29 s,
        // inside the 2.4 s.
        for (int tooth = 0; tooth < 60; tooth++)
            result = result.With(Wood(1175 + 60 * (tooth % 3), 0.8, tooth).Part(0, 0.05), tooth * 0.038, 0.4);
        return result;
    }

    /// <summary>
    /// The pulse is high for a quarter of a turn and at -0.33 for the rest, which averages out to
    /// almost zero and so adds hardly any constant offset. The squared cosine chops tone and noise
    /// 12.5 times a second; squaring narrows the beats, with a level of 0.25 halfway down.
    /// </summary>
    private static Wave Chopper() =>
        Wave.Tone(2.6, t => 82, turn => turn < 0.25 ? 1 : -0.33)
            .With(Wave.Noise(2.6, 3).Band(700, 0.8), gain: 1.2)
            .Shape(t => Math.Pow(0.5 + 0.5 * Math.Cos(2 * Math.PI * 12.5 * t), 2)).Low(3200).ToPeak();

    // Three saws, slightly apart, under a filter that wanders.
    private static Wave Drone(double pitch, double wander)
    {
        Wave result = Wave.Silence(3);
        // Four ratios: three close together, which beat slowly, and a fifth above. At 55 Hz they
        // give 54.67, 55, 55.39 and 82.5 Hz.
        foreach (double apart in (double[])[0.994, 1, 1.007, 1.5])
            result = result.With(Wave.Tone(3, _ => pitch * apart, turn => 1 - 2 * turn));
        // The cutoff swings between 150 and 810 Hz, wander times a second. ToPeak comes last
        // because the summed saws may exceed full scale.
        return result.Low(t => 480 + 330 * Math.Sin(2 * Math.PI * wander * t)).ToPeak();
    }

    /// <summary>
    /// Thirteen shakes of five small bells, spaced 0.21 s apart. The fixed seed gives the same
    /// jingle each time.
    /// </summary>
    private static Wave SleighBells()
    {
        var random = new Random(25);
        Wave result = Wave.Silence(3);
        for (int shake = 0; shake < 13; shake++)
        {
            for (int bell = 0; bell < 5; bell++)
            {
                // Even shakes are stronger than odd ones, as in a trot: 0.15 to 0.45 against 0.085
                // to 0.255. This draw comes before those for pitch and start, so the order shapes
                // the whole result.
                double strength = (shake % 2 == 0 ? 0.3 : 0.17) * (0.5 + random.NextDouble());
                result = result.With(Glass(2600 + 2100 * random.NextDouble(), 0.18), shake * 0.21 + 0.02 * random.NextDouble(), strength);
            }
        }
        return result.ToPeak();
    }

    private static Wave Hooves()
    {
        Wave result = Wave.Silence(SECONDS);
        // A gallop: three beats and the moment when no hoof touches the ground.
        for (int stride = 0; stride < 7; stride++)
        {
            // Beats at 0, 0.09 and 0.18 s leave a gap of 0.19 s before the next stride at 0.37 s.
            // They rise in pitch from 190 to 280 Hz and in gain from 0.7 to 1, and stride * 3 +
            // hoof gives each its own noise.
            for (int hoof = 0; hoof < 3; hoof++)
                result = result.With(Wood(190 + 45 * hoof, 0.7, stride * 3 + hoof).Low(1800), stride * 0.37 + hoof * 0.09, 0.7 + 0.15 * hoof);
        }
        return result.ToPeak();
    }

    /// <summary>
    /// Falls by equal ratios, passing about 4205 Hz halfway. Callers vary it with Speed, which
    /// changes pitch and length together.
    /// </summary>
    private static Wave Squeak() => Wave.Tone(0.09, Glide(5200, 3400, 0.09)).Shape(Passing(0.09, 0.02));
}
