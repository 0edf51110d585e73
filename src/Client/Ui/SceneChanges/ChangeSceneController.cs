using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Changes the scene behind closed doors, and loads the sprite atlases that the new scene needs. The new scene opens the doors
/// with <see cref="FinishedLoading"/>. A change that is requested during another one is queued.
/// </summary>
public sealed class ChangeSceneController : Singleton<ChangeSceneController>
{
    /// <summary>Opened while a match loads.</summary>
    public required LoadingTipViewController loadingTipViewController;

    /// <summary>Raised with the new scene's name before the old one is unloaded.</summary>
    public Signal<string> startSceneChange = new();

    private readonly Queue<IEnumerator> changes = [];
    private AnimController doorsAnimController = null!;
    private bool isRunning, needsClosedDoors;

    /// <summary>Whether scenes are being unloaded or loaded.</summary>
    public bool ChangingScene { get; private set; }

    /// <summary>The scene that is loaded in addition to the start scene. Null while there is none.</summary>
    public string? MainScene { get; private set; }

    /// <param name="requiredSpriteAtlases">
    /// The atlases of the new scene. All others are unloaded, except for those that every scene needs. Null keeps every atlas.
    /// </param>
    public void ChangeScene(string sceneName, IReadOnlyList<SpriteAtlasRef>? requiredSpriteAtlases, Action? OnDoorsClosed)
    {
        Log.Info($"ChangeScene: {sceneName}");
        Enqueue(_ChangeSceneRoutine(sceneName, requiredSpriteAtlases, OnDoorsClosed));
    }

    /// <summary>Opens the doors. Called by the new scene when it is ready.</summary>
    public void FinishedLoading()
    {
        // The doors may already be closing for the next change, which would be visible if they were opened now.
        if (needsClosedDoors)
            return;
        if (doorsAnimController.SceneObject.ActiveInHierarchy)
            doorsAnimController.PlayAnimation(AnimConstants.CloseKey, null, animationFromCurrentState: true, disableOnFinish: true);
        if (loadingTipViewController.IsOpen())
            loadingTipViewController.Close(null);
    }

    /// <summary>
    /// Unloads every scene but the start scene, then calls <paramref name="finished"/> while the doors are still closed.
    /// </summary>
    public void Restart(Action? finished)
    {
        Log.Info("ChangeSceneController::Restart");
        Enqueue(LeaveAll(finished));
    }

    protected override void Awake()
    {
        base.Awake();
        doorsAnimController = ChangeSceneLayout.Build(SceneObject.Parent!);
    }

    private void Enqueue(IEnumerator change)
    {
        changes.Enqueue(change);
        if (!isRunning)
            StartRoutine(RunAll());
    }

    private IEnumerator RunAll()
    {
        isRunning = true;
        while (changes.TryDequeue(out IEnumerator? change))
        {
            needsClosedDoors = true;
            yield return StartRoutine(change);   // a separate routine, so that an exception in it doesn't stop the queue
        }
        isRunning = false;
        needsClosedDoors = false;
    }

    private IEnumerator _ChangeSceneRoutine(string sceneName, IReadOnlyList<SpriteAtlasRef>? requiredSpriteAtlases, Action? OnDoorsClosed)
    {
        bool isFirstMenu = string.IsNullOrEmpty(MainScene) && sceneName == Constants.MENU_SCENE;
        if (!isFirstMenu)
        {
            if (sceneName == Constants.GAME_SCENE)
                loadingTipViewController.Open();
            CloseDoors();
        }
        startSceneChange.Invoke(sceneName);
        if (!isFirstMenu)
        {
            yield return Wait.While(() => doorsAnimController.IsPlaying);
            OnDoorsClosed?.Invoke();
        }

        yield return UnloadMainScene();
        ChangingScene = true;
        if (requiredSpriteAtlases != null)
            yield return ChangeAtlases(requiredSpriteAtlases);
        ResourcesController.Instance.ClearCachedSprites();
        Memory.GiveBack();
        yield return null;
        yield return Load(sceneName);
        ChangingScene = false;
        needsClosedDoors = false;
    }

    private IEnumerator LeaveAll(Action? finished)
    {
        CloseDoors();
        yield return Wait.While(() => doorsAnimController.IsPlaying);
        yield return UnloadMainScene();
        needsClosedDoors = false;
        finished?.Invoke();
    }

    // Doors that aren't fully open yet close from where they are.
    private void CloseDoors() => doorsAnimController.PlayAnimation(AnimConstants.OpenKey, null,
        animationFromCurrentState: doorsAnimController.SceneObject.ActiveInHierarchy, disableOnFinish: false);

    private IEnumerator UnloadMainScene()
    {
        ChangingScene = true;
        yield return null;
        foreach (Scene scene in Scenes.All.Skip(1).ToArray())
            Scenes.Unload(scene);
        MainScene = null;
        ChangingScene = false;
    }

    private static IEnumerator ChangeAtlases(IReadOnlyList<SpriteAtlasRef> required)
    {
        ResourcesController resources = ResourcesController.Instance;
        yield return Wait.While(() => resources.IsReadingSpriteAtlases);   // an earlier request may still be running
        required = [.. required.Union(ResourcesController.GetSpriteAtlasesRequiredEverywhere())];
        List<string> loaded = resources.LoadedSpriteAtlases;
        foreach (string atlas in loaded.Except(required.Select(needed => needed.spriteAtlasName)))
            resources.UnloadSpriteAtlas(atlas);
        yield return resources.LoadSpriteAtlasesAsync(required.Where(needed => !loaded.Contains(needed.spriteAtlasName)));
    }

    private IEnumerator Load(string sceneName)
    {
        while (!TryLoad(sceneName))
        {
            bool? tryAgain = null;
            AlertViewController.Instance.Show(LocKey.ERROR_UNKNOWN_ERROR,
                [AlertButton.Cancel(() => tryAgain = false, closeAlert: true), AlertButton.Retry(() => tryAgain = true, closeAlert: true)],
                backButtonCloses: false);
            yield return Wait.Until(() => tryAgain != null);
            if (tryAgain == false)
            {
                Scenes.FindFirst<StartController>()?.Restart();
                yield break;
            }
        }
        MainScene = sceneName;
    }

    private static bool TryLoad(string sceneName)
    {
        Log.Info($"Start scene {sceneName} load");
        try
        {
            Scenes.Load(sceneName);
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"The scene {sceneName} can't be loaded", error);
            return false;
        }
    }
}
