using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// A small map on which cards and skins show what they do. It has a match of its own, played by the same players of
/// actions as any other, and read anew each time, so that every showing begins alike.
/// </summary>
public sealed class MapPreview : Component, ISkinPreview
{
    public const float INITIAL_DELAY = 0.5f, FINAL_DELAY = 4;

    private const string MATCH = "map_preview_";

    // All showings have it in common.
    private static readonly Lazy<(MapData Map, GroundPlan Plan)> STAGE = new(ReadStage);

    public required CameraController cameraController;
    public required MapViewController mapViewController;

    /// <summary>Holds whatever plays at the moment.</summary>
    public required SceneObject actionContainer;

    /// <summary>Everything that can be seen.</summary>
    public required SceneObject contentGo;
    public required MapBalloonHelpViewController mapBalloonHelpViewController;
    public required ExplosionPoolController explosionPoolController;

    private readonly CameraImage picture;

    private MapPreview(CameraImage picture) => this.picture = picture;

    /// <summary>None before the first showing.</summary>
    public Game? Game { get; set; }

    public MapViewController MapViewController => mapViewController;

    public Camera Camera => cameraController.Camera;

    private ActionViewController.RunParameters Parameters => new()
    {
        game = Game!, mapViewController = mapViewController, cameraController = cameraController,
        mapBalloonHelpViewController = mapBalloonHelpViewController, explosionPoolController = explosionPoolController,
    };

    /// <param name="picture">Where it is to be seen.</param>
    public static MapPreview Build(SceneObject parent, CameraImage picture)
    {
        SceneObject map = MapBuilder.Build(STAGE.Value.Map, plan: STAGE.Value.Plan);
        CameraController camera = CameraController.Build();
        camera.ShowOnly(map);
        picture.Camera = camera.Camera;
        picture.IsBlank = true;   // until the first showing is ready
        var preview = new MapPreview(picture)
        {
            cameraController = camera, mapViewController = map.Get<MapViewController>()!, actionContainer = new SceneObject("Actions"),
            contentGo = new SceneObject("Content") { Active = false }, explosionPoolController = new ExplosionPoolController(),
            mapBalloonHelpViewController = new MapBalloonHelpViewController { camera = camera.Camera },
        };
        camera.Camera.World = preview.contentGo;   // a match may lie at the same place
        camera.mapBalloonHelpViewController = preview.mapBalloonHelpViewController;
        foreach (SceneObject part in (ReadOnlySpan<SceneObject>)[camera.SceneObject, map, preview.actionContainer])
            preview.contentGo.AddChild(part);
        preview.contentGo.AddChild(new SceneObject("Effects", preview.mapBalloonHelpViewController, preview.explosionPoolController));
        parent.AddChild(new SceneObject("MapPreview", preview) { Tag = Constants.MAP_PREVIEW }).AddChild(preview.contentGo);
        return preview;
    }

    /// <summary>
    /// Works out in advance what the first showing would have to wait for, and reads a match, since the first one takes ten
    /// times as long as the next. Any thread may do it.
    /// </summary>
    public static void Prepare() => ReadMatch(CardDemo.SKIN, STAGE.Value.Map);

    /// <summary>Whether there is anything to see of such a card.</summary>
    public static bool IsCardSupported(CardType cardType) => CardDemo.Of(cardType) is not null;

    /// <param name="level">The card works as it does at this level.</param>
    public void PreviewCard(CardType cardType, bool loop, int level = 1)
    {
        contentGo.Active = true;
        if (CardDemo.Of(cardType) is { } demo)
            StartRoutine(Show(demo, loop, () => Grade(cardType, level)));
        else
            Log.Error($"no preview animation for {cardType}");
    }

    public void PreviewSkin(SkinType skinType, string? skinTypeVariant, bool loop)
    {
        contentGo.Active = true;
        StartRoutine(Show(CardDemo.SKIN, loop, () => Dress(skinType, skinTypeVariant)));
    }

    public void Stop()
    {
        StopAction();
        contentGo.Active = false;
    }

    /// <summary>The map stays as it is.</summary>
    public void StopAction()
    {
        StopAllRoutines();
        mapBalloonHelpViewController.Hide();
        foreach (SceneObject playing in actionContainer.Children.ToArray())
            playing.Destroy();
    }

    private static (MapData, GroundPlan) ReadStage()
    {
        MapData map = RulesJson.Read<MapData>(Resources.ReadText("Maps/PREVIEW.json")!);
        SKRect land = GeometryUtils.GetBounds([.. map.territories.SelectMany(territory => territory.splines).SelectMany(spline => spline.points)]);
        return (map, new GroundPlan(map, land));
    }

    private static Game ReadMatch(CardDemo demo, MapData map) =>
        Game.Read(BuiltInMatch.ReadText(MATCH + demo.Match), map, GameContext.PREVIEW);

    private IEnumerator Show(CardDemo demo, bool loop, Func<IEnumerator?> prepare)
    {
        do
        {
            yield return _LoadMap(demo);
            cameraController.MoveToNation(Game!.Map.GetNationWithId(demo.Middle), demo.Zoom, immediate: true);
            yield return prepare();
            picture.IsBlank = false;
            yield return Wait.Seconds(INITIAL_DELAY);
            foreach (CardDemo.Move move in demo.Moves)
                yield return Play(move);
            yield return Wait.Seconds(FINAL_DELAY);
        }
        while (loop);
    }

    private IEnumerator _LoadMap(CardDemo demo)
    {
        yield return null;
        yield return mapViewController.SceneObject.GetBelow<GroundPictures>()!.UntilPainted();
        cameraController.MapViewController = mapViewController;
        // The picture may have another size than last time.
        cameraController.ForceInitialize();
        cameraController.SceneObject.GetBelow<Firelight>()!.Fit();
        cameraController.ResetPositionAndZoom(animated: false);
        Game = ReadMatch(demo, mapViewController.MapData);
        mapViewController.Init(Game, null, cameraController, new MapVisualConfig { ShowTerritoryNames = false });
    }

    private IEnumerator? Grade(CardType type, int level)
    {
        foreach (Card card in Game!.Players.SelectMany(player => player.Cards).Where(card => card.Type == type))
            card.Level = level;
        return null;
    }

    private IEnumerator Dress(SkinType skin, string? variant)
    {
        Player wearer = Game!.GetPlayerWithId(CardDemo.SKIN_WEARER)!;
        wearer.SkinType = skin;
        wearer.SkinTypeVariant = variant;
        foreach (NationViewController? nation in mapViewController.NationViewControllers)
            nation?.UpdateTroopLabel();
        yield return null;
        cameraController.MoveToNation(Game.Map.GetNationWithId(CardDemo.SKIN_TERRITORY), 0.9f, immediate: true);
    }

    private IEnumerator Play(CardDemo.Move move)
    {
        PlayerAction action = move.Plan(Game!);
        ActionViewController player = ActionViewFactory.CreateAction(action);
        SceneObject view = actionContainer.AddChild(new SceneObject(action.GetType().Name, player));
        view.SetLayerRecursively(SceneObject.Layer);
        if (move.IsCanceled)
            player.RunCanceled(Parameters);
        else
            player.Run(Parameters);
        yield return Wait.Until(() => player.Finished);
        view.Destroy();
    }
}
