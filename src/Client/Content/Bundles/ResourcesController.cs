using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// All pictures that aren't drawn by code. They come in bundles, which stay once they are there; of their atlases only
/// those are in memory that the scene needs.
/// </summary>
public sealed partial class ResourcesController : Singleton<ResourcesController>
{
    private readonly Dictionary<string, AssetBundle> assetBundles = [];
    private readonly Dictionary<(string Atlas, string Sprite), Sprite?> sprites = [];
    private int atlasesBeingRead;

    static ResourcesController() => SharedState.Register(static () => LoadsOnDemand = true);

    /// <summary>
    /// Where no scene change has brought the atlases (in a sample, a test, a developer's short cut), one is read as soon as a
    /// picture of it is wanted. The game switches this off: each of its scenes names what it needs.
    /// </summary>
    public static bool LoadsOnDemand { get; set; } = true;

    /// <summary>The ways by which a bundle may come, the first choice first.</summary>
    public IReadOnlyList<IAssetDelivery> Deliveries { get; init; } = [new ShippedAssets(), new DownloadedAssets()];

    // One request can be followed at a time: whoever starts the next bundle waits until this one is done.

    public bool BundleRequestDone { get; private set; }

    /// <summary>0 to 1.</summary>
    public float BundleRequestProgress { get; private set; }

    public string? BundleRequestError { get; private set; }

    public List<string> LoadedSpriteAtlases => [.. Atlases.Names];

    public bool IsReadingSpriteAtlases => atlasesBeingRead > 0;

    /// <summary>The start scene is built before any routine has run, so it takes the first pictures from those that ship.</summary>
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

    /// <summary>Brings what the first screen needs. Wait for it, then look at <see cref="BundleRequestError"/>.</summary>
    public Routine LoadBaseGraphics() => StartRoutine(LoadBase());

    public Routine LoadAssetBundleAsync(string bundleName)
    {
        BundleRequestDone = false;
        BundleRequestProgress = 0;
        BundleRequestError = null;
        return StartRoutine(LoadBundle(bundleName));
    }

    /// <summary>Ends also when there is no such atlas; the log then says so.</summary>
    public Routine LoadSpriteAtlasAsync(SpriteAtlasRef atlasRef) => StartRoutine(LoadAtlas(atlasRef.bundleName, atlasRef.spriteAtlasName));

    /// <summary>Reads them side by side.</summary>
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

    /// <summary>None when the atlas isn't loaded or has no such sprite.</summary>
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
            reading.Result.Dispose();   // somebody else wanted it too and was faster
        else
            Atlases.Add(reading.Result);
    }
}
