using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Loads the pictures that aren't drawn by code. They come in bundles, which stay open once they are loaded. Of the bundles'
/// atlases, only those that the scene needs are in memory.
/// </summary>
public sealed partial class ResourcesController : Singleton<ResourcesController>
{
    private readonly Dictionary<string, AssetBundle> assetBundles = [];
    private readonly Dictionary<(string Atlas, string Sprite), Sprite?> sprites = [];
    private int atlasesBeingRead;

    static ResourcesController() => SharedState.Register(static () => LoadsOnDemand = true);

    /// <summary>
    /// Whether an atlas is loaded as soon as one of its pictures is needed. That is for samples and tests, where no change of
    /// scene has loaded the atlases. The game switches it off, because each of its scenes names the atlases that it needs.
    /// </summary>
    public static bool LoadsOnDemand { get; set; } = true;

    /// <summary>The sources of bundles, in the order in which they are asked.</summary>
    public IReadOnlyList<IAssetDelivery> Deliveries { get; init; } = [new ShippedAssets(), new DownloadedAssets()];

    // The state of the latest request. Only start the next one when this one is done.

    public bool BundleRequestDone { get; private set; }

    /// <summary>0 to 1.</summary>
    public float BundleRequestProgress { get; private set; }

    public string? BundleRequestError { get; private set; }

    public List<string> LoadedSpriteAtlases => [.. Atlases.Names];

    public bool IsReadingSpriteAtlases => atlasesBeingRead > 0;

    /// <summary>Loads the shipped base graphics at once, because the start scene is built before any routine can run.</summary>
    public static void ProvideForStart()
    {
        foreach (AssetBundle bundle in BASE_ASSET_BUNDLES.Select(ShippedAssets.Open).OfType<AssetBundle>())
        {
            foreach (string atlas in bundle.AtlasNames)
                Atlases.Add(bundle.ReadAtlas(atlas));
        }
    }

    /// <returns>Whether the atlas is loaded now; see <see cref="LoadsOnDemand"/>.</returns>
    internal static bool TryToProvide(string bundleName, string atlas)
    {
        if (!Atlases.IsLoaded(atlas) && LoadsOnDemand && ShippedAssets.Open(bundleName) is { } bundle && bundle.AtlasNames.Contains(atlas))
            Atlases.Add(bundle.ReadAtlas(atlas));
        return Atlases.IsLoaded(atlas);
    }

    /// <summary>Loads what the first screen needs. When the routine has ended, check <see cref="BundleRequestError"/>.</summary>
    public Routine LoadBaseGraphics() => StartRoutine(LoadBase());

    public Routine LoadAssetBundleAsync(string bundleName)
    {
        BundleRequestDone = false;
        BundleRequestProgress = 0;
        BundleRequestError = null;
        return StartRoutine(LoadBundle(bundleName));
    }

    /// <summary>The routine also ends when there is no such atlas. That is logged as an error.</summary>
    public Routine LoadSpriteAtlasAsync(SpriteAtlasRef atlasRef) => StartRoutine(LoadAtlas(atlasRef.bundleName, atlasRef.spriteAtlasName));

    /// <summary>Reads all atlases at the same time.</summary>
    public Routine LoadSpriteAtlasesAsync(IEnumerable<SpriteAtlasRef> atlasRefs) =>
        StartRoutine(WaitForAll([.. atlasRefs.Select(LoadSpriteAtlasAsync)]));

    public void UnloadSpriteAtlas(string name)
    {
        Atlases.Remove(name);
        foreach ((string Atlas, string Sprite) key in sprites.Keys.Where(key => key.Atlas == name).ToArray())
            sprites.Remove(key);
    }

    public bool IsSpriteAtlasesLoaded(string name) => Atlases.IsLoaded(name);

    public void ClearCachedSprites() => sprites.Clear();

    /// <summary>Null when the atlas isn't loaded or has no such sprite.</summary>
    public Sprite? GetSprite(string atlasName, string spriteName)
    {
        if (sprites.TryGetValue((atlasName, spriteName), out Sprite? sprite))
            return sprite;
        sprite = Atlases.Find(atlasName, spriteName);
        if (Atlases.IsLoaded(atlasName))
            sprites[(atlasName, spriteName)] = sprite;
        return sprite;
    }

    public Sprite? GetMainAtlasSprite(string spriteName) => GetSprite(UI_SPRITES, spriteName);

    /// <summary>Loads everything at once, for scenes that a developer starts without the start screen.</summary>
    public void LoadImmediateEditor()
    {
        foreach (string name in BASE_ASSET_BUNDLES.Concat(ASSET_BUNDLES))
        {
            AssetBundle? bundle = ShippedAssets.Open(name);
            Log.Info($"Load asset bundle immediate {name} assetBundle={bundle}");
            if (bundle == null)
                continue;
            assetBundles[name] = bundle;
            foreach (Atlas atlas in bundle.AtlasNames.Where(atlas => !Atlases.IsLoaded(atlas)).Select(bundle.ReadAtlas))
                Atlases.Add(atlas);
        }
    }

    private IEnumerator LoadBase()
    {
        foreach (string bundle in BASE_ASSET_BUNDLES)
        {
            yield return LoadAssetBundleAsync(bundle);
            if (BundleRequestError != null)
                yield break;
            yield return LoadAllAssetBundleSpriteAtlases(bundle);
        }
    }

    private Routine LoadAllAssetBundleSpriteAtlases(string bundle) =>
        LoadSpriteAtlasesAsync(assetBundles[bundle].AtlasNames.Select(atlas => new SpriteAtlasRef(bundle, atlas)));

    private static IEnumerator WaitForAll(Routine[] routines)
    {
        foreach (Routine routine in routines)
            yield return routine;
    }

    private IEnumerator LoadBundle(string name)
    {
        var request = new BundleRequest();
        if (!assetBundles.ContainsKey(name))
        {
            foreach (IAssetDelivery delivery in Deliveries)
            {
                Routine loading = StartRoutine(delivery.Load(name, request));
                while (!loading.IsFinished)
                {
                    BundleRequestProgress = request.Progress;
                    yield return null;
                }
                if (request.Bundle != null || request.Error != null)
                    break;
            }
            if (request.Bundle != null)
                assetBundles[name] = request.Bundle;
            else
                BundleRequestError = request.Error ?? "NOT_FOUND";
            Log.Info($"Load asset bundle async {name} assetBundle={request.Bundle}");
        }
        BundleRequestDone = true;
    }

    private IEnumerator LoadAtlas(string? bundleName, string? name)
    {
        if (bundleName == null || name == null || Atlases.IsLoaded(name))
            yield break;
        if (!assetBundles.TryGetValue(bundleName, out AssetBundle? bundle))
        {
            if (!TryToProvide(bundleName, name))
                Log.Error($"The atlas \"{name}\" can't be loaded before its bundle \"{bundleName}\"");
            yield break;
        }

        Task<Atlas> reading = Task.Run(() => bundle.ReadAtlas(name));
        atlasesBeingRead++;
        yield return Wait.For(reading);
        atlasesBeingRead--;
        if (!reading.IsCompletedSuccessfully)
            Log.Error($"The atlas \"{name}\" can't be loaded", reading.Exception!.InnerException!);
        else if (Atlases.IsLoaded(name))
            reading.Result.Dispose();   // another routine has loaded the atlas in the meantime
        else
            Atlases.Add(reading.Result);
    }
}
