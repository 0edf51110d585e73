/*
 * Builds the battle sounds from synthesised materials, recordings and short scores. An entry in
 * ALL pairs a kind with a function, so nothing is rendered until Make is called. Most recipes
 * layer mono waves through With, giving a start in seconds and a gain, and then pass the mix to a
 * Room, which returns the Stereo. The orchestral entries go through CallEffects.Call instead, and
 * PLANE_LOOP avoids the Room so that its blended ends still meet. Effect.Finish sets the final
 * loudness, so the gains here mainly balance the layers against each other.
 */
using static EmberAndOath.Sound.CallEffects;
using static EmberAndOath.Sound.EffectKind;
using static EmberAndOath.Sound.Envelope;
using static EmberAndOath.Sound.Material;

namespace EmberAndOath.Sound;

/// <summary>The sounds of cards and attacks while a round is played.</summary>
public static class BattleEffects
{
    /// <summary>
    /// A key repeated inside this initializer silently replaces the earlier entry, while a key
    /// shared with another table makes EffectList throw. The kind matters beyond loudness: MOVE
    /// aims at -19 LUFS and goes through TrimStart in Effect.Finish, BLAST aims at -15 and does
    /// not.
    /// </summary>
    public static readonly Dictionary<string, Effect> ALL = new()
    {
        ["DAMAGE"] = new(MOVE, () => Room.CHAMBER.Play(Drum(92, 0.3).With(TableEffects.Slap(), gain: 0.5))),
        ["CONQUEST"] = new(SIGNAL, () => Room.VAULT.Play(
            Drum(98, 0.6).With(Wood(196), gain: 0.6).With(Air(0.35, 300, 900, 0.3, 4), 0.06, 0.4)
                .With(Glass(587), 0.1, 0.25).With(Glass(880), 0.18, 0.3))),
        ["EXPLOSION_1"] = new(BLAST, () => Room.VAULT.Play(Blast(0.7, 10))),
        ["EXPLOSION_2"] = new(BLAST, () => Room.VAULT.Play(Blast(0.85, 20))),
        ["EXPLOSION_3"] = new(BLAST, () => Room.VAULT.Play(Blast(1, 30))),
        ["STAMPEDE_1"] = new(BLAST, () => Stampede(Recordings.Get("Tropical: Monkeys").Speed(0.8), 1.3)),
        ["STAMPEDE_2"] = new(BLAST, () => Stampede(Recordings.Get("Tropical: Lion roar").Drive(2), 1.1)),
        ["STAMPEDE_3"] = new(BLAST, () => Stampede(Recordings.Get("Cow").Speed(0.6).Drive(2), 0.8)),
        ["STAMPEDE_4"] = new(BLAST, () => Stampede(Recordings.Get("Cow").Speed(t => 1.7 + 0.5 * Math.Sin(Math.PI * t)).Drive(4).Band(1500), 0.65)),

        ["BOMB_DROP"] = new(MOVE, () => Room.SKY.Play(
            Wave.Tone(1, t => 1500 * Math.Pow(0.36, t) + 6 * Math.Sin(2 * Math.PI * 7 * t)).Shape(Passing(1, 0.75))
                .With(Air(1, 1400, 500, 0.8), gain: 0.35))),
        ["BOMB_EXPLOSION"] = new(BLAST, () => Room.SKY.Play(Blast(1.4, 40))),
        ["FLAK_MISS"] = new(BLAST, () => Room.SKY.Play(Flak())),
        ["FLAK_HIT"] = new(BLAST, () => Room.SKY.Play(Flak().Gain(0.7).With(Blast(0.6, 52), 0.62))),
        ["SIREN"] = new(SIGNAL, () => Room.SKY.Play(
            Wave.Tone(3, t => 240 + 260 * Math.Sin(Math.PI * Math.Min(t / 2.6, 1)), turn => 1 - 2 * turn).Low(1300).Shape(Passing(3, 1.3, 1)))),
        ["PLANE_LOOP"] = new(FLIGHT, () => Flight.Circle(FlightEffects.Propeller(0.9), 2).ToStereo()) { Loops = true },
        ["PARACHUTE"] = new(MOVE, () => Room.SKY.Play(
            Paper(0.3, 500, 1600, 5).Gain(2).With(Drum(70, 0.3).Low(400), 0.24, 0.8).With(Air(0.8, 700, 280, 0.2), 0.25, 0.5))),
        ["KAMIKAZE"] = new(FLIGHT, () => Room.SKY.Play(
            FlightEffects.Propeller(1).Speed(t => 0.8 + 0.7 * t).Part(0, 1.2).Shape(t => 0.2 + 0.8 * t / 1.2)
                .With(Wave.Tone(1.2, t => 420 + 420 * t * t, turn => 1 - 2 * turn).Low(1500).Shape(t => t / 1.2), gain: 0.25))),
        ["EXPLOSION"] = new(BLAST, () => Room.VAULT.Play(Blast(1.1, 60))),
        ["CHEMICAL_WARFARE"] = new(BLAST, () => Room.VAULT.Play(
            Blast(0.5, 70).With(Air(1.8, 3200, 1500, 0.15), 0.1, 0.45).With(Air(1.8, 500, 240, 0.3, 2), 0.1, 0.3))),
        ["ARTILLERY"] = new(BLAST, () => Room.SKY.Play(Blast(0.5, 80).Low(1400).With(Blast(0.6, 81).Low(1100), 0.42, 0.8))),
        ["ARTILLERY_SHOT"] = new(BLAST, () => Room.SKY.Play(Blast(0.45, 85).With(Air(0.6, 1700, 600, 0.1), 0.08, 0.2))),
        ["ROCKETS"] = new(BLAST, () => Room.SKY.Play(Launch(0).With(Launch(1), 0.24, 0.9).With(Launch(2), 0.46, 0.8))),
        ["MINEFIELD_DEPLOY"] = new(MOVE, () => Room.TABLE.Play(Mine(1).With(Mine(0.94), 0.2).With(Mine(1.06), 0.42))),
        ["SHOOT"] = new(BLAST, () => Room.SKY.Play(Wave.Noise(0.25, 90).High(300).Low(5000).Shape(Dying(38))
            .With(Drum(120, 0.25), gain: 0.9).Drive(2))),
        ["BLOOD"] = new(MOVE, () => Room.TABLE.Play(Drum(75, 0.2).Low(500).With(Paper(0.16, 900, 300, 6), 0.02, 0.8))),
        ["BLITZ"] = new(SIGNAL, () => Call(132, 2, score =>
        {
            // The swell fills beats 0 to 2 and the strike lands on beat 2, just where the two-beat
            // rest of horn and trombones ends. Move one and the others must follow.
            score.Add(Instrument.KIT, -24).Swell(0, 2, 38, 0.7).Strike(2, 2, 36, 0.9);
            score.Add(Instrument.HORN, -21).Sing(0, "-:2 D4:.5 A4:1 -:.5", 0.75);
            score.Add(Instrument.TROMBONES, -23).Sing(0, "-:2 D3:.5 D3:1 -:.5", 0.75);
        })),

        ["BLOCKADE"] = new(SIGNAL, () => Room.VAULT.Play(
            Chain().With(Drum(65, 0.6), 0.5).With(Brass(294, 0.5), 0.5, 0.5).With(Wood(130), 0.5, 0.8))),
        ["BUNKER"] = new(SIGNAL, () => Room.VAULT.Play(
            Wave.Noise(0.5, 7).Low(260).Shape(Passing(0.5, 0.4)).Gain(1.5).With(Drum(55, 0.8), 0.44).With(Brass(233, 0.25), 0.62, 0.4))),
        ["POWERPLANT"] = new(SIGNAL, () => Room.VAULT.Play(
            Brass(587, 0.12).Gain(0.6).With(Turbine(), 0.08, 0.8).With(Crackle(0.7, 30, 3), 0.5, 0.2))),
        ["WAR_PRODUCTION"] = new(SIGNAL, () => Room.VAULT.Play(
            Hammer(1).With(Hammer(1.12), 0.3, 0.8).With(Hammer(1), 0.6).With(Air(0.7, 2400, 1500, 0.15), 0.7, 0.35))),
        ["COMMS_HACK"] = new(SIGNAL, () => Room.CHAMBER.Play(Morse())),
        ["MEDIC"] = new(SIGNAL, () => Room.VAULT.Play(
            Drum(65, 0.3).Low(300).With(Drum(60, 0.3).Low(300), 0.2, 0.8).With(Glass(587), 0.35, 0.4)
                .With(Glass(880), 0.5, 0.4).With(Glass(1175), 0.65, 0.4))),
        ["MILITIA_SUPPORT"] = new(SIGNAL, () => Room.CHAMBER.Play(Steps())),
        ["MORALE_BOOST"] = new(SIGNAL, () => Call(120, 2, score =>
        {
            // Swells through the first beat and strikes on beat 1, where both brass parts enter
            // after their rest.
            score.Add(Instrument.KIT, -27).Swell(0, 1, 38, 0.5).Strike(1, 1, 36, 0.7);
            score.Add(Instrument.TRUMPET, -20).Sing(0, "- D4:.5 A4:.5 D5:1.5 -:.5", 0.7);
            score.Add(Instrument.HORN, -22).Sing(0, "- D4:.5 F4:.5 A4:1.5 -:.5", 0.65);
        })),
        ["INSURGENCE"] = new(SIGNAL, () => Room.VAULT.Play(
            Crackle(1.6, 90, 14).Gain(0.5).With(Drum(82, 0.4), 0.05).With(Drum(82, 0.4, 2), 0.3, 0.8).With(Drum(98, 0.5, 3), 0.42)
                .With(Air(1.3, 300, 900, 0.4), 0.1, 0.4))),
        ["FORCED_ALLIANCE"] = new(SIGNAL, () => Room.VAULT.Play(
            Drum(73, 0.7).With(Bell(294, 0.5), 0.02, 0.6).With(Bell(370, 0.5), 0.4, 0.5).With(Bell(440, 0.6), 0.4, 0.6))),
        ["STEAL_CARD"] = new(SIGNAL, () => Room.CHAMBER.Play(
            Wood(294, 0.6).Gain(0.5).With(Wood(349, 0.6), 0.14, 0.5).With(Wood(277, 0.6), 0.28, 0.5)
                .With(Paper(0.22, 900, 3000, 9), 0.42, 2).With(Air(0.25, 700, 2200, 0.7), 0.42, 0.4))),
        ["UNDEAD"] = new(SIGNAL, () => Call(100, 2, score =>
        {
            // The voices enter on beats 0, 1 and 2. Ab3 and Eb4 grate against the held D3, then
            // move a semitone to A3 and D4 in the second bar, which leaves a bare fifth.
            score.Add(Instrument.CHOIR, -20).Sing(0, "D3:4 | D3:3 -", 0.55).Sing(0, "-:1 Ab3:3 | A3:3 -", 0.55).Sing(0, "-:2 Eb4:2 | D4:3 -", 0.5);
            // Swells from beat 1 for four beats, so that the strike on beat 4 meets the choir's
            // change of chord at the bar line.
            score.Add(Instrument.TIMPANI, -25).Swell(1, 4, 38, 0.6).Strike(4, 4, 38, 0.7);
        })),
    };

    /// <summary>
    /// Lays one voice over 26 hoofbeats. The pitch factor scales only the hooves: 1.3 gives drums
    /// of 91 to 143 Hz, 0.65 gives 45.5 to 71.5 Hz.
    /// </summary>
    private static Stereo Stampede(Wave voice, double pitch)
    {
        // The fixed seed repeats the same herd on each call. Pitch, start and gain are drawn in
        // that order, so an added or moved draw changes the hooves after it.
        var random = new Random(33);
        Wave ground = Wave.Silence(1.7);
        for (int hoof = 0; hoof < 26; hoof++)
        {
            Wave beat = Drum((70 + 40 * random.NextDouble()) * pitch, 0.15, hoof);
            // Starts are spread evenly over 1.4 s with up to 0.04 s of jitter. The last hoof
            // starts before 1.39 s and lasts 0.135 s, so it fits into the 1.7 s of ground.
            ground = ground.With(beat, 1.4 * hoof / 26 + 0.04 * random.NextDouble(), 0.4 + 0.5 * random.NextDouble());
        }
        // The voice starts at 0.1 s, so the cap of 1.6 s ends it together with the ground. It must
        // be longer than 0.25 s, because Passing below peaks at 0.15 s and divides by the time
        // left after that.
        double length = Math.Min(1.6, voice.Seconds - 0.1);
        return Room.SKY.Play(ground.ToPeak(0.8).With(voice.Part(0, length).Shape(Passing(length, 0.15, 1)).ToPeak(), 0.1));
    }

    /// <summary>
    /// Four short blasts at uneven intervals. Each lasts about 0.5 s, so they overlap.
    /// </summary>
    private static Wave Flak()
    {
        Wave result = Wave.Silence(0.1);
        // The index picks the noise seed, 50 to 53, so that the shots differ, and alternates the
        // gain between 0.7 and 0.8.
        foreach ((int shot, double at) in ((double[])[0, 0.16, 0.3, 0.47]).Index())
            result = result.With(Blast(0.28, 50 + shot).Low(2200), at, 0.7 + 0.1 * (shot % 2));
        return result;
    }

    /// <summary>
    /// The number is both the noise seed and a pitch offset: launches 0, 1 and 2 sweep up from 500,
    /// 560 and 620 Hz. The low rumble peaks after 0.08 s, before the hiss does at 0.2 s.
    /// </summary>
    private static Wave Launch(int number) =>
        Air(1, 500 + 60 * number, 2100, 0.2, number).With(Wave.Noise(0.9, number).Low(300).Shape(Passing(0.9, 0.08)), gain: 1.4);

    /// <summary>
    /// Pitch moves the brass click and the wooden knock but not the paper before them; 0.94 turns
    /// 830 Hz into about 780 and 185 into about 174.
    /// </summary>
    private static Wave Mine(double pitch) =>
        Paper(0.09, 700, 400, 3).Gain(1.2).With(Brass(830 * pitch, 0.1), 0.08, 0.7).With(Wood(185 * pitch), 0.08);

    private static Wave Chain()
    {
        Wave result = Wave.Silence(0.5);
        // The remainder runs 0, 1, 2, 3 and starts again, giving 1500, 1730, 1960 and 2190 Hz. The
        // ninth link starts at 0.4 s and ends at about 0.48 s, just before BLOCKADE's drum at 0.5
        // s.
        for (int link = 0; link < 9; link++)
            result = result.With(Brass(1500 + 230 * (link * 5 % 4), 0.07, link), link * 0.05, 0.35);
        return result;
    }

    /// <summary>
    /// Pitch climbs from 55 to 99 Hz within the first second and then holds, while the filter opens
    /// from 250 to 1100 Hz over the same time. The envelope peaks at 0.9 s, near the end of that
    /// climb.
    /// </summary>
    private static Wave Turbine() =>
        Wave.Tone(1.6, t => 55 * (1 + 0.8 * Math.Min(1, t)), turn => 1 - 2 * turn).Low(Glide(250, 1100, 1)).Shape(Passing(1.6, 0.9));

    /// <summary>
    /// Only the brass follows the pitch; the drum stays at 120 Hz, so the blows differ in ring but
    /// share one thud.
    /// </summary>
    private static Wave Hammer(double pitch) => Brass(880 * pitch, 0.35).Gain(0.6).With(Drum(120, 0.2), gain: 0.8);

    private static Wave Morse()
    {
        // One character is one step: x sounds, anything else is silent. The 31 characters last
        // about 1.7 s. Inside this method the name hides the imported EffectKind.SIGNAL.
        const string SIGNAL = "x-xxx-x---xxx-xxx-x-x---x-x-xxx";
        const double STEP = 0.055;
        // The index is capped because t / STEP may round up to the length of the string. The clamp
        // keeps the level from falling below about 0.45 inside an x, so that three in a row dip
        // but stay one long tone. At t = 0.2 the step is 3.64, so character 3 sounds at
        // sin(0.64π), about 0.91.
        Wave beeps = Wave.Tone(SIGNAL.Length * STEP, _ => 784).Shape(t =>
            SIGNAL[Math.Min(SIGNAL.Length - 1, (int)(t / STEP))] == 'x' ? Math.Sin(Math.PI * Math.Clamp(t / STEP % 1, 0.15, 0.85)) : 0);
        return beeps.Low(2500).Gain(0.5).With(Crackle(SIGNAL.Length * STEP, 140, 17).Band(1800), gain: 0.5).With(Air(0.5, 2600, 500, 0.1), 1.3, 0.4);
    }

    /// <summary>
    /// Five steps by five men, 0.28 s apart. The men of a step land within 0.03 s of each other,
    /// which makes it sound like a group and not one pair of boots.
    /// </summary>
    private static Wave Steps()
    {
        Wave result = Wave.Silence(1.5);
        var random = new Random(5);
        for (int step = 0; step < 5; step++)
        {
            for (int man = 0; man < 5; man++)
            {
                // The man's number seeds the noise, so his scuff repeats from step to step while
                // the pitch is drawn anew between 120 and 180 Hz.
                Wave boot = Wood(120 + 60 * random.NextDouble(), 0.4, man).Low(1200).With(Paper(0.07, 500, 900, man), gain: 0.5);
                result = result.With(boot, step * 0.28 + 0.03 * random.NextDouble(), 0.5);
            }
        }
        // The drums fall on the first, third and fifth step, at 0, 2 and 4 times 0.28 s; a new
        // step time needs new values here.
        return result.With(Drum(98, 0.3), 0, 0.8).With(Drum(98, 0.3), 0.56, 0.8).With(Drum(98, 0.5), 1.12);
    }
}
