/*
 * Joins the effect tables into one; a key found in two of them throws.
 */
namespace EmberAndOath.Sound;

public static class EffectList
{
    public static readonly Dictionary<string, Effect> ALL = new(
        [.. TouchEffects.ALL, .. TableEffects.ALL, .. GainEffects.ALL, .. CallEffects.ALL, .. FlightEffects.ALL, .. BattleEffects.ALL]);
}
