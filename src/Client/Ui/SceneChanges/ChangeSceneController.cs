using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Leads from one scene to the next behind closed doors, with the pictures that the next one needs. The new scene's root
/// opens them with <see cref="FinishedLoading"/>. A change that is asked for while another one runs comes after it.
/// </summary>
public sealed class ChangeSceneController : Singleton<ChangeSceneController>
{
    /// <summary>Gives the player something to read on the way into a match.</summary>
    public required LoadingTipViewController loadingTipViewController;

    /// <summary>Raised with the new scene's name while the old one is still there.</summary>
    public Signal<string> startSceneChange = new();

    private readonly Queue<IEnumerator> changes = [];
    private AnimController doorsAnimController = null!;
    private bool isRunning, areDoorsTaken;

    /// <summary>Scenes are being unloaded or loaded at this moment.</summary>
    public bool ChangingScene { get; private set; }

    /// <summary>The scene over the start scene; none before the first change and while everything starts anew.</summary>
    public string? MainScene { get; private set; }

    /// <param name="requiredSpriteAtlases">All others are unloaded. Without a list every atlas stays.</param>
    public void ChangeScene(string sceneName, IReadOnlyList<SpriteAtlasRef>? requiredSpriteAtlases, Action? OnDoorsClosed)
    {
        Log.Info($"ChangeScene: {sceneName}");
        Enqueue(_ChangeSceneRoutine(sceneName, requiredSpriteAtlases, OnDoorsClosed));
    }

    /// <summary>The new scene is ready to be seen.</summary>
    public void FinishedLoading()
    {
        // By now the doors may be closing for the next change, which would wait for ever if they opened.
        if (areDoorsTaken)
            return;
        if (doorsAnimController.SceneObject.ActiveInHierarchy)
            doorsAnimController.PlayAnimation(AnimConstants.CloseKey, null, animationFromCurrentState: true, disableOnFinish: true);
        if (loadingTipViewController.IsOpen())
            loadingTipViewController.Close(null);
    }

    /// <summary>Ends every scene but the start scene, then calls back behind closed doors.</summary>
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
            areDoorsTaken = true;
            yield return StartRoutine(change);   // on its own, so that one that fails doesn't hold up those behind it
        }
        isRunning = areDoorsTaken = false;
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
        ChangingScene = areDoorsTaken = false;
    }

    private IEnumerator LeaveAll(Action? finished)
    {
        CloseDoors();
        yield return Wait.While(() => doorsAnimController.IsPlaying);
        yield return UnloadMainScene();
        areDoorsTaken = false;
        finished?.Invoke();
    }

    // Doors that are still closed, or not quite open yet, go on from where they are.
    private void CloseDoors() => doorsAnimController.PlayAnimation(AnimConstants.OpenKey, null,
        animationFromCurrentState: doorsAnimController.SceneObject.ActiveInHierarchy, disableOnFinish: false);

    private IEnumerator UnloadMainScene()
    {
        ChangingScene = true;
        DismissOverlays();
        yield return null;
        foreach (Scene scene in Scenes.All.Skip(1).ToArray())
            Scenes.Unload(scene);
        MainScene = null;
        ChangingScene = false;
    }

    // They live on the start scene, but what they are about goes with the old one.
    private static void DismissOverlays()
    {
        if (AlertViewController.Instance is { } alert && alert.IsOpen())
            alert.Close();
        CaptainViewController.Instance?.Hide();
        GeneralViewController.Instance?.Hide();
        HandIndicatorViewController.Instance?.Hide();
        CutoutViewController.Instance?.Hide();
    }

    private static IEnumerator ChangeAtlases(IReadOnlyList<SpriteAtlasRef> required)
    {
        ResourcesController resources = ResourcesController.Instance;
        yield return Wait.While(() => resources.IsReadingSpriteAtlases);   // for whatever came before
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
