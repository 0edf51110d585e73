namespace EmberAndOath.Client;

/// <summary>Leads from the icon to the first choice.</summary>
public sealed class StartController : UIViewController
{
    /// <summary>Everything that can be played without a server.</summary>
    public void LoadPractice()
    {
        InformationController.Instance.MarkAsUninitialized();
        List<SpriteAtlasRef> atlases = ResourcesController.GetSpriteAtlasesRequiredForMenu();
        if (InformationController.GetPracticeSkin().GetSpriteAtlas() is { } skin)
            atlases.Add(new SpriteAtlasRef(ResourcesController.SKIN_ASSETS, skin));
        ChangeSceneController.Instance.ChangeScene(Constants.MENU_OFFLINE_SCENE, atlases, null);
    }

    public void Restart() => ChangeSceneController.Instance.Restart(LoadPractice);

    protected override void Start()
    {
        StartRoutine(Begin());

        System.Collections.IEnumerator Begin()
        {
            foreach (string bundle in ResourcesController.BASE_ASSET_BUNDLES.Concat(ResourcesController.ASSET_BUNDLES))
                yield return ResourcesController.Instance.LoadAssetBundleAsync(bundle);
            LoadPractice();
        }
    }
}
