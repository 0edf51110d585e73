/*
 * Checks how ResourcesController gets asset bundles and sprite atlases, either shipped with the
 * game or downloaded from a local server that stands in for the cloud. The server records each
 * request and replies with the current status and bytes, which a test can change midway. Start
 * puts a new controller on the stage as if the game had been launched again, and Finish steps the
 * stage until a routine ends. What survives between such runs is the cached file and its stored
 * version.
 */
using System.IO.Compression;
using System.Net;
using EmberAndOath.Engine.Tests;

namespace EmberAndOath.Client.Tests;

public sealed class ResourcesControllerTests : IDisposable
{
    private const string RELEASE = "release-1";

    private readonly TestStage stage = new();
    private readonly List<string> asked = [];
    private readonly LocalServer server;
    private byte[] answer = Zip();
    private int status = 200;

    public ResourcesControllerTests()
    {
        server = new LocalServer(Answer);
        // Doubled braces leave {0} to {4} in the address for the controller to fill in. For the
        // bundle ui this gives /project/production/bucket/release-1?path=ui.
        ServiceSettings.Current = new ServiceSettings
        {
            CLOUD_GET_ENTRY_URL = $"http://{server.Address}/{{0}}/{{1}}/{{2}}/{{3}}?path={{4}}",
            CLOUD_PROJECT_ID = "project",
            CLOUD_BUCKET_ID = "bucket",
            CLOUD_BUCKET_ACCESS_TOKEN = "abc",
            CLOUD_RELEASE_ID = RELEASE,
        };
    }

    private static string CachedFile => Path.Combine(Folders.Persistent, "DownloadedAssetBundles", "Android", "ui");

    public void Dispose()
    {
        server.Dispose();
        stage.Dispose();
    }

    [Fact]
    public void The_first_screen_gets_its_pictures_from_the_game_itself()
    {
        ResourcesController resources = Start(new ShippedAssets());
        Finish(resources.LoadBaseGraphics());

        Assert.Null(resources.BundleRequestError);
        Assert.Equal(ShippedAssets.Open("ui")!.AtlasNames.Concat(ShippedAssets.Open("backgrounds")!.AtlasNames).Order(), resources.LoadedSpriteAtlases.Order());
        Assert.NotNull(resources.GetMainAtlasSprite("softcurrency"));
        resources.UnloadSpriteAtlas("ui");
        Assert.Null(resources.GetMainAtlasSprite("softcurrency"));

        // Unloading the atlas left its bundle in place, so this request is finished at once,
        // without a step of the stage.
        Assert.True(resources.LoadAssetBundleAsync("ui").IsFinished);
        Assert.True(resources.BundleRequestDone);
        Finish(resources.LoadSpriteAtlasAsync(new SpriteAtlasRef("ui", "ui")));
        Assert.NotNull(resources.GetMainAtlasSprite("softcurrency"));
    }

    [Fact]
    public void Every_atlas_that_a_scene_asks_for_ships_with_the_game()
    {
        // Reads the lists that the scenes really use, so an atlas added there without being
        // shipped fails here.
        foreach (SpriteAtlasRef atlas in ResourcesController.GetSpriteAtlasesRequiredForMenu().Concat(ResourcesController.GetSpriteAtlasesRequiredForInGame()))
            Assert.Contains(atlas.spriteAtlasName, ShippedAssets.Open(atlas.bundleName)!.AtlasNames);
        Assert.All(ResourcesController.ASSET_BUNDLES, name => Assert.NotNull(ShippedAssets.Open(name)));
    }

    [Fact]
    public void A_download_is_kept_until_the_next_release()
    {
        Download();
        Assert.Equal(["/project/production/bucket/release-1?path=ui Basic OmFiYw=="], asked);
        // The served archive holds the medals under the name ui, hence a medal in the ui atlas.
        Assert.True(Atlases.Find("ui", "Medal_1")!.Image.Width > 100);

        Download();
        // The second run found the file in the cache; only the new release id below leads to
        // another request.
        Assert.Single(asked);
        ServiceSettings.Current = ServiceSettings.Current with { CLOUD_RELEASE_ID = "release-2" };
        Download();
        Assert.Equal(2, asked.Count);
    }

    [Fact]
    public void A_damaged_file_is_downloaded_again_and_never_marked_as_good()
    {
        Download();
        File.WriteAllText(CachedFile, "noise");
        Download();
        Assert.Equal(2, asked.Count);

        // Now the download is bad as well: three bytes are no archive. The file must be removed
        // and no version stored, or the next run would take it for a good one.
        File.WriteAllText(CachedFile, "noise");
        answer = [1, 2, 3];
        ResourcesController resources = Start(new DownloadedAssets());
        Finish(resources.LoadAssetBundleAsync("ui"));
        Assert.Equal("Nimbus damaged", resources.BundleRequestError);
        Assert.False(File.Exists(CachedFile));
        Assert.False(PersistentData.HasKey("assetBundleVersion_ui"));
    }

    [Theory]
    [InlineData(404, "Nimbus 404")]
    [InlineData(503, "Nimbus 503")]
    public void A_refusal_is_told_by_its_number_and_ends_every_wait(int refusal, string error)
    {
        ResourcesController.LoadsOnDemand = false;
        status = refusal;
        ResourcesController resources = Start(new DownloadedAssets());
        Finish(resources.LoadBaseGraphics());
        Assert.Equal(error, resources.BundleRequestError);
        Assert.Single(asked);   // the second bundle isn't tried
        // The bundle never came, yet waiting for one of its atlases must still end.
        Finish(resources.LoadSpriteAtlasAsync(new SpriteAtlasRef("ui", "ui")));
        Assert.False(Atlases.IsLoaded("ui"));
    }

    [Fact]
    public void Without_its_settings_nothing_is_downloaded()
    {
        ServiceSettings.Current = new ServiceSettings();
        ResourcesController resources = Start(new DownloadedAssets());
        Finish(resources.LoadAssetBundleAsync("ui"));
        Assert.Equal("NOT_FOUND", resources.BundleRequestError);
        Assert.Empty(asked);
    }

    private void Download()
    {
        ResourcesController resources = Start(new DownloadedAssets());
        Finish(resources.LoadAssetBundleAsync("ui"));
        Assert.Null(resources.BundleRequestError);
        Finish(resources.LoadSpriteAtlasAsync(new SpriteAtlasRef("ui", "ui")));
    }

    // Each call stands for a new run of the game.
    private ResourcesController Start(IAssetDelivery delivery)
    {
        // The old controller has to go, and the step lets that take effect, before another one
        // takes its place.
        if (ResourcesController.HasInstance)
            ResourcesController.Instance.SceneObject.Destroy();
        stage.Step();
        var resources = new ResourcesController { Deliveries = [delivery] };
        stage.Root.AddChild(new SceneObject("Resources", resources));
        return resources;
    }

    /// <summary>
    /// Steps the stage because routines advance with it, and sleeps between steps to give the
    /// server time. After 20 seconds the test fails instead of hanging.
    /// </summary>
    private void Finish(Routine routine)
    {
        for (DateTime end = DateTime.UtcNow.AddSeconds(20); !routine.IsFinished; Thread.Sleep(1))
        {
            Assert.True(DateTime.UtcNow < end, "It never ends");
            stage.Step();
        }
    }

    private async Task Answer(HttpListenerContext context)
    {
        // Noted before the status is looked at, so refused requests count too.
        asked.Add($"{context.Request.RawUrl} {context.Request.Headers["Authorization"]}");
        context.Response.StatusCode = status;
        if (status == 200)
            await context.Response.OutputStream.WriteAsync(answer);
    }

    private static byte[] Zip()
    {
        using var file = new MemoryStream();
        // The inner block closes the archive before the bytes are taken, since a zip file gets its
        // directory only on closing.
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create))
            archive.CreateEntryFromFile(Resources.PathOf("Bundles/medals/medals.zip"), "ui.zip");
        return file.ToArray();
    }
}
