/*
 * Starts matches with unusual or broken data and follows the player either into the game or back
 * to the offline menu. The constructor sets up services, resources and scenes, as MatchLoader
 * changes scenes on its own. Each test then alters the shared settings, or a map through PlayOn,
 * before loading, and waits for what becomes visible.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

/// <summary>Whatever data a match is started with, the player gets into it or back to the menu.</summary>
public sealed class EnteringTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);

    public EnteringTests()
    {
        StartScene.BuildServices(Scenes.Active.Root);
        ResourcesController.Instance.LoadImmediateEditor();
        GameScenes.DefineAll();
        SettingsController.StartTurnAnimation = false;
        settings.slotInfos[0].slotState = SlotState.HUMAN;
    }

    /// <summary>
    /// Looked up at each use, because the match appears with its scene some time after loading has
    /// begun; until then this is null.
    /// </summary>
    private static GameViewController? Match => Scenes.FindFirst<GameViewController>();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Looks_and_cards_that_only_a_newer_version_knows_keep_nobody_out()
    {
        SlotInfo opponent = settings.slotInfos[1];
        opponent.colorType = ColorType.UNSUPPORTED;
        opponent.skinType = SkinType.UNSUPPORTED;
        opponent.avatarType = AvatarType.UNSUPPORTED;
        opponent.frameType = FrameType.UNSUPPORTED;
        opponent.country = Country.UNSUPPORTED;
        opponent.cards[0] = CardType.UNSUPPORTED;

        MatchLoader.LoadOfflineMatch(settings);
        // The action has to wait until the game exists and the start of the round has been shown.
        Wait(() => Match is { Game: not null, RoundStartAnimating: false });
        Match!.PlayAction(new EndTurnAction(1, false));
        Wait(() => Match.Game.RoundNumber == 2);

        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData("map")]
    [InlineData("round")]
    [InlineData("neighbour")]
    [InlineData("objectives")]
    public void What_cannot_be_played_leads_back_to_the_menu(string unknown)
    {
        switch (unknown)
        {
            case "map":
                settings.mapType = MapType.UNSUPPORTED;
                MatchLoader.LoadOfflineMatch(settings);
                break;
            case "round":
                string state = Game.Create(BuiltInMaps.Read(settings.mapType), settings, GameContext.LOCAL).Write();
                // Puts NEW_ before the name of the round type in the saved text, which makes it a
                // name that the rules don't know.
                MatchLoader.LoadSaveGame(settings, state.Replace("\"roundType\":\"", "\"roundType\":\"NEW_", StringComparison.Ordinal));
                break;
            case "neighbour":
                PlayOn(map => map.territories[0].connectionIds.Add(999));
                break;
            case "objectives":
                PlayOn(map => map.objectives = null!);
                break;
        }

        // Passing the method binds the Instance of this moment, so the alert's controller must
        // already exist here.
        Wait(AlertViewController.Instance.IsOpen);
        stage.Press(LocKey.OK);
        Wait(() => Scenes.FindFirst<OfflineHomeViewController>() != null);
        // The failure has to be recorded exactly once, neither swallowed nor repeated.
        Assert.Single(stage.Errors);
    }

    /// <summary>
    /// NaN has a row of its own because it compares as false with any limit, so a simple test for
    /// too large a value would let it pass.
    /// </summary>
    [Theory]
    [InlineData(1e7f, false)]
    [InlineData(float.PositiveInfinity, false)]
    [InlineData(float.NaN, false)]
    [InlineData(1e7f, true)]
    public void A_map_with_a_far_out_corner_is_refused_before_it_is_painted(float corner, bool isOfRoute)
    {
        PlayOn(map => (isOfRoute ? map.polyLines[0].spline! : map.territories[0].splines[0]).points[0] = new Vector2(corner, 0));

        Wait(() => Eyes.Shows(Localization.Say(LocKey.DOWNLOAD_MAP_ERROR)));
        stage.Press(LocKey.CANCEL);
        Wait(() => Scenes.FindFirst<OfflineHomeViewController>() != null);
    }

    /// <summary>
    /// Writes the changed map to where an installed custom map is expected, in a folder inside that
    /// of its id and version, so it is loaded like a downloaded one.
    /// </summary>
    private void PlayOn(Action<MapData> change)
    {
        MapData map = BuiltInMaps.Read(MapType.CLASSIC_WORLD);
        change(map);
        settings.mapType = MapType.CUSTOM;
        settings.customMapId = "isles";
        string folder = Path.Combine(new CustomMapFiles(settings.customMapId, settings.customMapVersion).Folder, "isles");
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, MapData.MAP_FILE_NAME), RulesJson.Write(map));
        MatchLoader.LoadOfflineMatch(settings);
    }

    private void Wait(Func<bool> condition) => stage.WaitUntil(condition);
}
