/*
 * Changes a running match directly, without planning an action, and then refreshes the view of the
 * territory concerned. GodMode decides what a tap does, while the two save methods share one key
 * prefix, so a slot number written by one is found by the other.
 */
namespace EmberAndOath.Client;

public enum GodMode { NONE = 0, CHANGE_OWNER = 1, ADD_TROOPS = 2, REMOVE_TROOPS = 3 }

/// <summary>Lets developers change territories during a match, and save and load matches in slots. No screen uses it.</summary>
public sealed class DeveloperAids(GameViewController match)
{
    private const string SAVE_KEY = Variables.OFFLINE_SAVEGAME_KEY + "debug";
    private const int MANY_TROOPS = 10;

    public GodMode GodMode { get; set; }

    /// <summary>Index in <see cref="Game.Players"/>; -1 makes territories neutral.</summary>
    public int godModeChangeOwnerPlayerIndex;

    public static void LoadDebugSaveGame(int slot)
    {
        // An empty slot does nothing. The save is parsed here only for its settings; the loader
        // gets the raw text.
        if (PersistentData.GetString(SAVE_KEY + slot, null) is { } json)
            MatchLoader.LoadSaveGame(RulesJson.Read<Game>(json).gameSettings, json);
    }

    public void SaveDebugSaveGame(int slot)
    {
        Log.Info($"Saved debug save game on slot {slot}");
        match.Exit.SerializeGame(SAVE_KEY + slot);
    }

    public void GodModeTap(Nation? nation)
    {
        if (nation is null || GodMode == GodMode.NONE)
            return;

        NationViewController view = match.mapViewController.GetNationViewController(nation.NationId)!;
        if (GodMode == GodMode.CHANGE_OWNER)
        {
            ChangeOwner(nation, view);
            return;
        }

        int troops = Pointers.Input.IsDown(Key.CONTROL) ? MANY_TROOPS : 1;
        // Stops at zero: removing 10 from 4 troops leaves 0, not -6.
        nation.Troops = Math.Max(0, nation.Troops + (GodMode == GodMode.ADD_TROOPS ? troops : -troops));
        view.UpdateAll();
    }

    private void ChangeOwner(Nation nation, NationViewController view)
    {
        Player? before = nation.Owner;
        // An index outside the list, such as -1, yields null and so no owner.
        Player? owner = match.Game.Players.ElementAtOrDefault(godModeChangeOwnerPlayerIndex);
        // Removing comes before adding, so that choosing the present owner again keeps the
        // territory in his list.
        before?.NationsOwnedIds.Remove(nation.NationId);
        nation.Owner = owner;
        owner?.NationsOwnedIds.Add(nation.NationId);
        view.AnimateConquest(match.CreateRunParameters(), null, owner, before);
        view.UpdateConnections();
    }
}
