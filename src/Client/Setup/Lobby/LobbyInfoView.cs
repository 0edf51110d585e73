/*
 * Presents a match as a picture of the map, its name and one line for each rule. The constructor
 * creates the lines once, and Initialize writes the settings into them, so it can be called again
 * with other settings. Rules that are on or off go through Show, while the difficulty and the
 * numbers are written as Value.
 */
namespace EmberAndOath.Client;

/// <summary>Shows the map and the rules of the match in the lobby.</summary>
public sealed class LobbyInfoView : Panel
{
    public const float WIDTH = 940;

    private const float PICTURE = 470;

    private readonly MapImage mapImage;
    private readonly Caption mapNameLabel;
    private readonly LobbyInfoLine difficulty, fastMatch, objectives, commandCenter, selectTerritories, fog;
    private readonly LobbyInfoLine initialTerritories, initialEnergy, minTroops, handicap;

    /// <summary>
    /// The stripes alternate by position, beginning with a striped line. A line inserted in the
    /// middle means switching isStriped on those below it.
    /// </summary>
    public LobbyInfoView()
    {
        Bite = 54;
        AddChild(new Column
        {
            Place = Place.Fill(48, Panel.MARGIN, 48, 40),
            Across = Align.STRETCH,
            Children =
            [
                new Box
                {
                    Height = PICTURE, Grow = 1,
                    Children = [mapImage = new MapImage { Bite = 30, Touchable = false, Place = Place.Fill(16, 0, 16, 0) }],
                },
                mapNameLabel = new Caption { Format = TextStyle.Display(66).Centred with { Ellipsis = true }, Height = 130 },
                difficulty = new LobbyInfoLine(LocKey.GAME_SETTINGS_AI_DIFFICULTY, isStriped: true),
                fastMatch = new LobbyInfoLine(LocKey.GAME_SETTINGS_FAST_MATCH),
                objectives = new LobbyInfoLine(LocKey.GAME_SETTINGS_OBJECTIVE, isStriped: true),
                commandCenter = new LobbyInfoLine(LocKey.GAME_SETTINGS_COMMAND_CENTER),
                selectTerritories = new LobbyInfoLine(LocKey.GAME_SETTINGS_SELECT_TERRITORIES, isStriped: true),
                fog = new LobbyInfoLine(LocKey.SETTINGS_FOG),
                initialTerritories = new LobbyInfoLine(LocKey.GAME_SETTINGS_INITIAL_TERRITORIES, isStriped: true),
                initialEnergy = new LobbyInfoLine(LocKey.GAME_SETTINGS_INITIAL_ENERGY),
                minTroops = new LobbyInfoLine(LocKey.GAME_SETTINGS_MIN_TROOPS, isStriped: true),
                handicap = new LobbyInfoLine(LocKey.HANDICAP),
            ],
        });
    }

    public void Initialize(GameSettings settings, bool isOnline)
    {
        // The name comes back through the callback, so the label changes when MapImage calls it.
        mapImage.Show(MapChoice.Of(settings), name => mapNameLabel.Text = name);
        // The cast succeeds for any number, so only IsDefined tells a known level from an unknown
        // one.
        var level = (AIDifficulty)settings.difficulty;
        difficulty.Value = Enum.IsDefined(level) ? Localization.Say(level.GetLocKey()) : "–";   // a newer version may have other levels
        // A match is fast if its rounds are limited: 12 shows yes, 0 shows no.
        fastMatch.Show(settings.maxAttackRounds > 0);
        objectives.Show(settings.objectives);
        commandCenter.Show(settings.withCommandCenter);
        selectTerritories.Show(settings.selectNations);
        // BASIC alone counts as fog; any other type shows no.
        fog.Show(settings.fogType == FogType.BASIC);
        // Zero or less stands for a full distribution and gets a text of its own, while 5 is shown
        // as the number 5.
        initialTerritories.Value = settings.initialTerritories > 0
            ? Localization.Prepare(Formats.Number(settings.initialTerritories))
            : Localization.Say(LocKey.GAME_SETTINGS_INITIAL_TERRITORIES_FULL);
        initialEnergy.Value = Localization.Prepare(Formats.Number(settings.initialEnergy));
        minTroops.Value = Localization.Prepare(Formats.Number(settings.minReinforcementCount));
        // Because this is the last line, hiding it offline doesn't disturb the alternating
        // stripes.
        handicap.Active = isOnline;
        handicap.Show(settings.handicap);
    }
}
