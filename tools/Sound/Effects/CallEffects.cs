/*
 * Makes the sounds that call the player, from single knocks and bells to short orchestral pieces.
 * The small ones layer materials and play them in a Room, while the large ones hand a callback to
 * Call, which creates a Score, lets the callback write the parts and has the Orchestra render it.
 * In the note strings a name without a number lasts one beat, "-" is a rest, and a bar adds up to
 * four beats. BattleEffects uses Call as well.
 */
using static EmberAndOath.Sound.EffectKind;
using static EmberAndOath.Sound.Material;

namespace EmberAndOath.Sound;

/// <summary>Calls: a message, a turn, victory and defeat. The large ones are played by the orchestra of the music and quote its theme.</summary>
public static class CallEffects
{
    public static readonly Dictionary<string, Effect> ALL = new()
    {
        ["MESSAGE_RECEIVED"] = new(GAIN, () => Room.CHAMBER.Play(
            Wood(440, 0.5).With(Glass(440, 0.5), gain: 0.6).With(Wood(587, 0.5), 0.11).With(Glass(587, 0.6), 0.11, 0.7))),
        ["TURN_NOTIFICATION"] = new(SIGNAL, () => Room.VAULT.Play(Bell(294, 0.6).With(Bell(440, 0.6), 0.32, 0.9))),
        ["START_TURN"] = new(SIGNAL, () => Call(100, 2, score =>
        {
            // The second stroke falls on beat 1, where the horn reaches its long A4.
            score.Add(Instrument.GREAT_DRUM, -24).Strike(0, 1, 41, 0.7).Strike(1, 2, 41, 0.9);
            score.Add(Instrument.HORN, -20).Sing(0, "D4:.5 A4:.5 A4:2.5 -:.5", 0.7);
        })),
        ["COMMAND_CENTER"] = new(SIGNAL, () => Call(100, 2, score =>
        {
            // Two strokes half a beat apart lead to the brass, which rests for the first beat.
            score.Add(Instrument.TIMPANI, -20).Strike(0, 2, 38, 0.8).Strike(0.5, 2, 38, 0.9);
            score.Add(Instrument.HORN, -21).Sing(0, "- D4:2.5 -:.5", 0.7).Sing(0, "- A3:2.5 -:.5", 0.6);
            score.Add(Instrument.TROMBONES, -24).Sing(0, "- D3:2.5 -:.5", 0.6);
        })),
        ["ROUND_START"] = new(SIGNAL, () => Call(108, 2, score =>
        {
            // The last and strongest stroke meets the horn's F4 on beat 1, half a beat before horn
            // and trombones reach their long F major chord.
            score.Add(Instrument.GREAT_DRUM, -22).Strike(0, 1, 41, 0.6).Strike(0.5, 1, 41, 0.6).Strike(1, 3, 38, 0.95);
            score.Add(Instrument.HORN, -20).Sing(0, "D4:.75 E4:.25 F4:.5 A4:2.5", 0.75);
            score.Add(Instrument.TROMBONES, -24).Sing(0, "D3:1.5 F3:2.5", 0.6).Sing(0, "A3:1.5 C4:2.5", 0.6);
        })),
        ["DRAFT_START"] = new(MOMENT, () => Call(104, 3, score =>
        {
            // The strokes follow the horn's rhythm: E4 at 1.5, F4 at 2 and D5 on beat 4, the start
            // of the second bar. The third bar has no notes.
            score.Add(Instrument.TIMPANI, -20).Strike(0, 1, 38, 0.6).Strike(1.5, 0.5, 38, 0.5).Strike(2, 1, 45, 0.7).Strike(4, 4, 38, 0.95);
            score.Add(Instrument.HORN, -19).Sing(0, "D4:1.5 E4:.5 F4 A4 | D5:3.5 -:.5", 0.8);
            score.Add(Instrument.TROMBONES, -22).Sing(0, "D3:2 F3:2 | D3:3.5 -:.5", 0.7).Sing(0, "A3:2 C4:2 | A3:3.5 -:.5", 0.65);
            score.Add(Instrument.STRINGS, -24).Sing(0, "-:2 F4:2 | F4:3.5 -:.5", 0.7).Sing(0, "-:2 A4:2 | A4:3.5 -:.5", 0.7);
        })),
        ["VICTORY"] = new(MOMENT, () => Call(92, 5, score =>
        {
            score.Add(Instrument.TRUMPET, -21).Sing(0, "D4:1.5 E4:.5 F#4 A4 | B4:1.5 A4:.5 D5:2 | D5:3.5 -:.5", 0.8);
            score.Add(Instrument.HORN, -20).Sing(0, "D4:1.5 E4:.5 F#4 A4 | G4:2 A4:2 | A4:3.5 -:.5", 0.8)
                .Sing(0, "D4:4 | D4:2 E4:2 | F#4:3.5 -:.5", 0.7);
            score.Add(Instrument.TROMBONES, -22).Sing(0, "D3:4 | G3:2 A3:2 | D3:3.5 -:.5", 0.75).Sing(0, "A3:4 | B3:2 C#4:2 | A3:3.5 -:.5", 0.7);
            score.Add(Instrument.STRINGS, -22).Sing(0, "F#4:4 | G4:2 G4:2 | F#4:3.5 -:.5", 0.7).Sing(0, "A4:4 | B4:2 A4:2 | D5:3.5 -:.5", 0.7);
            // The light strokes at 3.5 and 7.5 lead over the bar lines into beats 4 and 8; the
            // strongest marks the final D major chord.
            score.Add(Instrument.TIMPANI, -22).Strike(0, 2, 38, 0.8).Strike(3.5, 0.5, 45, 0.5).Strike(4, 1, 43, 0.7)
                .Strike(6, 1, 45, 0.8).Strike(7.5, 0.5, 45, 0.7).Strike(8, 4, 38, 1);
        })),
        ["DEFEAT"] = new(MOMENT, () => Call(66, 4, score =>
        {
            score.Add(Instrument.CELLO, -19).Sing(0, "A3:1.5 G3:.5 F3 D3 | E3:1 D3:2.5 -:.5", 0.6);
            score.Add(Instrument.STRINGS, -23).Sing(0, "D4:2 Bb3:2 | C#4 A3:2.5 -:.5", 0.5).Sing(0, "F4:2 F4:2 | E4 D4:2.5 -:.5", 0.5);
            score.Add(Instrument.BASSES, -23).Sing(0, "D2:2 G2:2 | A2 D2:2.5 -:.5", 0.55);
            // The second stroke comes on beat 5, together with the closing D and A, which have no
            // third.
            score.Add(Instrument.TIMPANI, -26).Strike(0, 2, 38, 0.4).Strike(5, 3, 38, 0.5);
        })),
        ["PLAYER_ELIMINATED"] = new(SIGNAL, () => Room.VAULT.Play(Drum(62, 0.9).With(Bell(147, 0.9), 0.02, 0.8)
            .With(Crackle(1.4, 30, 5), 0.15, 0.15))),
    };

    /// <summary>
    /// Bars count four beats in the scores written here, so two bars at 100 beats a minute last 4.8
    /// s. Several pieces ask for more bars than they fill with notes.
    /// </summary>
    public static Stereo Call(double beatsPerMinute, int bars, Action<Score> write)
    {
        var score = new Score(beatsPerMinute, bars) { Loops = false };
        // The callback returns nothing and changes the score in place, so it must run before the
        // Orchestra plays it.
        write(score);
        return Orchestra.Play(score);
    }
}
