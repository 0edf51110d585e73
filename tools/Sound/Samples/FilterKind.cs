/*
 * Selects which of the outputs Filter.Run computes per sample is kept.
 */
namespace EmberAndOath.Sound;

public enum FilterKind { LOW, BAND, HIGH }
