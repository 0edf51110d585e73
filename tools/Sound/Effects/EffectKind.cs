namespace EmberAndOath.Sound;

/// <summary>The occasion of an effect, which decides how loud it may be. The music lies at −18 LUFS, in battle at −22.</summary>
public enum EffectKind
{
    /// <summary>Heard hundreds of times an evening.</summary>
    TOUCH,
    /// <summary>A card or a piece on the board.</summary>
    MOVE,
    /// <summary>A gain; ten of them may follow each other within a second.</summary>
    GAIN,
    /// <summary>Something flies over the map.</summary>
    FLIGHT,
    /// <summary>Something is hit or blown up while a round is played out.</summary>
    BLAST,
    /// <summary>Calls the player back to the game.</summary>
    SIGNAL,
    /// <summary>A great moment, such as a victory.</summary>
    MOMENT,
}
