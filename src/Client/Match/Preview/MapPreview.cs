using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// A small map that demonstrates a card or a skin. It plays the actions of a <see cref="CardDemo"/> with the same controllers as a real
/// match, and loads the prepared match again before each repetition.
/// </summary>
public sealed class MapPreview : Component, ISkinPreview
{
    public const float INITIAL_DELAY = 0.5f, FINAL_DELAY = 4;

    private const string MATCH = "map_preview_";

    // Shared by all previews.
    private static readonly Lazy<(MapData Map, GroundPlan Plan)> STAGE = new(ReadStage);

    public required CameraController cameraController;
    public required MapViewController mapViewController;

    /// <summary>The parent of the controllers that play actions.</summary>
    public required SceneObject actionContainer;

    /// <summary>The parent of everything visible.</summary>
    public required SceneObject contentGo;
    public required MapBalloonHelpViewController mapBalloonHelpViewController;
    public required ExplosionPoolController explosionPoolController;

    private readonly CameraImage picture;

    private MapPreview(CameraImage picture) => this.picture = picture;

    /// <summary>Null before the first demonstration.</summary>
    public Game? Game { get; set; }

    public MapViewController MapViewController => mapViewController;

    public Camera Camera => cameraController.Camera;

    private ActionViewController.RunParameters Parameters => new()
    {
        game = Game!, mapViewController = mapViewController, cameraController = cameraController,
        mapBalloonHelpViewController = mapBalloonHelpViewController, explosionPoolController = explosionPoolController,
    };

    /// <param name="picture">The widget that shows the map.</param>
    public static MapPreview Build(SceneObject parent, CameraImage picture)
    {
        SceneObject map = MapBuilder.Build(STAGE.Value.Map, plan: STAGE.Value.Plan);
        CameraController camera = CameraController.Build();
        camera.ShowOnly(map);
        picture.Camera = camera.Camera;
        picture.IsBlank = true;   // until the first match is loaded
        var preview = new MapPreview(picture)
        {
            cameraController = camera, mapViewController = map.Get<MapViewController>()!, actionContainer = new SceneObject("Actions"),
            contentGo = new SceneObject("Content") { Active = false }, explosionPoolController = new ExplosionPoolController(),
            mapBalloonHelpViewController = new MapBalloonHelpViewController { cameraController = camera },
        };
        camera.Camera.World = preview.contentGo;   // the map of a running match has the same coordinates
        camera.mapBalloonHelpViewController = preview.mapBalloonHelpViewController;
        preview.contentGo.AddChild(camera.SceneObject);
        preview.contentGo.AddChild(map);
        preview.contentGo.AddChild(preview.actionContainer);
        preview.contentGo.AddChild(new SceneObject("Effects", preview.mapBalloonHelpViewController, preview.explosionPoolController));
        parent.AddChild(new SceneObject("MapPreview", preview) { Tag = Constants.MAP_PREVIEW }).AddChild(preview.contentGo);
        return preview;
    }

    /// <summary>
    /// Makes the materials, and reads the map and one match in advance, so that the first preview opens quickly: the first match takes ten times as long to read as
    /// later ones. Any thread may call this.
    /// </summary>
    public static void Prepare()
    {
        _ = GameAssetHelper.Instance;
        ReadMatch(CardDemo.SKIN, STAGE.Value.Map);
    }

    /// <summary>Whether there is a demonstration of this card.</summary>
    public static bool IsCardSupported(CardType cardType) => CardDemo.Of(cardType) is not null;

    /// <param name="level">The level of the card, which can change its effect.</param>
    public void PreviewCard(CardType cardType, bool loop, int level = 1)
    {
        contentGo.Active = true;
        if (CardDemo.Of(cardType) is { } demo)
            StartRoutine(Show(demo, loop, () => SetCardLevel(cardType, level)));
        else
            Log.Error($"no preview animation for {cardType}");
    }

    public void PreviewSkin(SkinType skinType, string? skinTypeVariant, bool loop)
    {
        contentGo.Active = true;
        StartRoutine(Show(CardDemo.SKIN, loop, () => SetSkin(skinType, skinTypeVariant)));
    }

    public void Stop()
    {
        StopAction();
        contentGo.Active = false;
    }

    /// <summary>Stops what is playing and leaves the map visible.</summary>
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

    private IEnumerator? SetCardLevel(CardType type, int level)
    {
        foreach (Card card in Game!.Players.SelectMany(player => player.Cards).Where(card => card.Type == type))
            card.Level = level;
        return null;
    }

    private IEnumerator SetSkin(SkinType skin, string? variant)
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
        ActionViewController view = ActionViewFactory.CreateAction(action);
        SceneObject holder = actionContainer.AddChild(new SceneObject(action.GetType().Name, view));
        holder.SetLayerRecursively(SceneObject.Layer);
        if (move.IsCanceled)
            view.RunCanceled(Parameters);
        else
            view.Run(Parameters);
        yield return Wait.Until(() => view.Finished);
        holder.Destroy();
    }
}
