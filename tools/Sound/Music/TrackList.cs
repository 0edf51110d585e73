/*
 * Binds each track name to the method that writes its score. Nothing is composed until an entry is
 * called, and each call writes a Score; Program takes its valid track names from here.
 */
namespace EmberAndOath.Sound;

public static class TrackList
{
    public static readonly Dictionary<string, Func<Score>> ALL = new()
    {
        ["BG_MENU"] = MenuTrack.Write,
        ["BG_PLANNING_1"] = PlanningTracks.Candlelight,
        ["BG_PLANNING_2"] = PlanningTracks.Counting,
        ["BG_PLANNING_3"] = PlanningTracks.BeforeDawn,
        ["BG_BATTLE_1"] = BattleTracks.March,
        ["BG_BATTLE_2"] = BattleTracks.Ride,
        ["BG_BATTLE_3"] = BattleTracks.FirstBlood,
        ["BG_BATTLE_4"] = BattleTracks.TheOath,
        ["BG_BATTLE_5"] = BattleTracks.Siege,
        ["BG_CASUAL_GAME"] = CasualTrack.Write,
    };
}
