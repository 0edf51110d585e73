/*
 * Keeps the rules of the last created match in PersistentData, under one key for each rule.
 * CreateMatchViewController first asks AreSound, calls Forget if the answer is no, and then shows
 * what Read returns; Write runs when a match is created. Read supplies a default for each missing
 * key, so deleting a key is enough to reset a rule. Read and Write must use the same keys and
 * types.
 */
namespace EmberAndOath.Client;

/// <summary>Stores the rules of the last match that was created on this device.</summary>
public static class StoredMatchRules
{
    /// <summary>
    /// The keys of the values that AreSound checks. A value checked there but missing here would
    /// survive Forget and cause the alert at each opening. The time for a round is not among them,
    /// because the form replaces an unknown time by its last choice. The name, the switches and the
    /// custom map are kept.
    /// </summary>
    private static readonly string[] NUMBERS =
    [
        Variables.GAME_OPTIONS_MAP, Variables.GAME_OPTIONS_DIFFICULTY, Variables.GAME_OPTIONS_INITIAL_TERRITORIES,
        Variables.GAME_OPTIONS_INITIAL_ENERGY, Variables.GAME_OPTIONS_MIN_TROOPS,
    ];

    /// <summary>The name of a match for which the player hasn't written one.</summary>
    public static string UsualName => Localization.LocalizeKey(LocKey.CUSTOM_GAME);

    /// <summary>Whether the stored rules are possible in the form. The file may be damaged.</summary>
    public static bool AreSound => Read() is
    {
        // Both ends of each range are allowed, as in the lists of the form: 9 troops pass, 10
        // don't. Steps aren't checked, so an energy of 35 passes and the form rounds it down to
        // 30.
        initialTerritories: >= 0 and <= CreateMatchView.MOST_TERRITORIES,
        initialEnergy: >= 0 and <= CreateMatchView.MOST_ENERGY,
        minReinforcementCount: >= CreateMatchView.LEAST_TROOPS and <= CreateMatchView.MOST_TROOPS,
    } rules && Enum.IsDefined(rules.mapType) && Enum.IsDefined((AIDifficulty)rules.difficulty);

    /// <summary>Deletes the stored numbers, so that the default ones are used again.</summary>
    public static void Forget() => Array.ForEach(NUMBERS, PersistentData.DeleteKey);

    /// <summary>Returns the default rules if none are stored.</summary>
    public static GameSettings Read() => new()
    {
        gameName = PersistentData.GetString(Variables.GAME_NAME, UsualName),
        mapType = (MapType)PersistentData.GetInt(Variables.GAME_OPTIONS_MAP, (int)MapType.CLASSIC_WORLD),
        customMapId = PersistentData.GetString(Variables.GAME_OPTIONS_CUSTOM_MAP_ID, "") is { Length: > 0 } id ? id : null,
        customMapVersion = PersistentData.GetInt(Variables.GAME_OPTIONS_CUSTOM_MAP_VERSION, 1),
        maxAttackRounds = PersistentData.GetBool(Variables.GAME_OPTIONS_FAST_MATCH, true) ? CreateMatchView.FAST_MATCH_ROUNDS : 0,
        difficulty = PersistentData.GetInt(Variables.GAME_OPTIONS_DIFFICULTY, (int)AIDifficulty.EASY),
        teamGame = PersistentData.GetBool(Variables.GAME_OPTIONS_TEAM_GAME, false),
        objectives = PersistentData.GetBool(Variables.GAME_OPTIONS_OBJECTIVES, true),
        withCommandCenter = PersistentData.GetBool(Variables.GAME_OPTIONS_COMMAND_CENTER, false),
        selectNations = PersistentData.GetBool(Variables.GAME_OPTIONS_SELECT_TERRITORIES, false),
        fogType = PersistentData.GetBool(Variables.GAME_OPTIONS_FOG, false) ? FogType.BASIC : FogType.NONE,
        selectCards = PersistentData.GetBool(Variables.GAME_OPTIONS_SELECT_CARDS, false),
        handicap = PersistentData.GetBool(Variables.GAME_OPTIONS_HANDICAP, false),
        initialTerritories = PersistentData.GetInt(Variables.GAME_OPTIONS_INITIAL_TERRITORIES, 0),
        initialEnergy = PersistentData.GetInt(Variables.GAME_OPTIONS_INITIAL_ENERGY, 0),
        luckModifier = PersistentData.GetFloat(Variables.GAME_OPTIONS_LUCK, CreateMatchView.LUCK),
        minReinforcementCount = PersistentData.GetInt(Variables.GAME_OPTIONS_MIN_TROOPS, 2),
        turnDuration = PersistentData.GetInt(Variables.GAME_OPTIONS_TURN_DURATION, 75),
    };

    /// <summary>
    /// Stores only what the form lets the player choose. Seats, teams, excluded cards and the admin
    /// are left out, since CreateGameSettings works them out anew for each match.
    /// </summary>
    public static void Write(GameSettings settings)
    {
        // Compares with the usual name in the current language. Without the key, Read returns that
        // name in the language then in use.
        if (settings.gameName == UsualName)
            PersistentData.DeleteKey(Variables.GAME_NAME);   // so that it is there in the next language too
        else
            PersistentData.SetString(Variables.GAME_NAME, settings.gameName);
        PersistentData.SetInt(Variables.GAME_OPTIONS_MAP, (int)settings.mapType);
        // No custom map is stored as a text of length 0, which Read turns back into null.
        PersistentData.SetString(Variables.GAME_OPTIONS_CUSTOM_MAP_ID, settings.customMapId ?? "");
        PersistentData.SetInt(Variables.GAME_OPTIONS_CUSTOM_MAP_VERSION, settings.customMapVersion);
        // Only on or off is kept. Any positive limit comes back as FAST_MATCH_ROUNDS, so 12 rounds
        // would return as 10.
        PersistentData.SetBool(Variables.GAME_OPTIONS_FAST_MATCH, settings.maxAttackRounds > 0);
        PersistentData.SetInt(Variables.GAME_OPTIONS_DIFFICULTY, settings.difficulty);
        PersistentData.SetBool(Variables.GAME_OPTIONS_TEAM_GAME, settings.teamGame);
        PersistentData.SetBool(Variables.GAME_OPTIONS_OBJECTIVES, settings.objectives);
        PersistentData.SetBool(Variables.GAME_OPTIONS_COMMAND_CENTER, settings.withCommandCenter);
        PersistentData.SetBool(Variables.GAME_OPTIONS_SELECT_TERRITORIES, settings.selectNations);
        // A fog type other than BASIC is stored as off and comes back as NONE.
        PersistentData.SetBool(Variables.GAME_OPTIONS_FOG, settings.fogType == FogType.BASIC);
        PersistentData.SetBool(Variables.GAME_OPTIONS_SELECT_CARDS, settings.selectCards);
        PersistentData.SetBool(Variables.GAME_OPTIONS_HANDICAP, settings.handicap);
        PersistentData.SetInt(Variables.GAME_OPTIONS_INITIAL_TERRITORIES, settings.initialTerritories);
        PersistentData.SetInt(Variables.GAME_OPTIONS_INITIAL_ENERGY, settings.initialEnergy);
        PersistentData.SetFloat(Variables.GAME_OPTIONS_LUCK, settings.luckModifier);
        PersistentData.SetInt(Variables.GAME_OPTIONS_MIN_TROOPS, settings.minReinforcementCount);
        // Stored in seconds and not as an index, so the value keeps its meaning if the list of
        // choices changes.
        PersistentData.SetInt(Variables.GAME_OPTIONS_TURN_DURATION, settings.turnDuration);
        // Called once, after all the keys are set.
        PersistentData.Save();
    }
}
