using System.Numerics;

namespace EmberAndOath.Client.Tests;

/// <summary>For tests of the casual game in its real scene.</summary>
public abstract class CasualStage : ClientTest
{
    protected readonly TestStage stage;

    protected CasualStage()
    {
        stage = new TestStage();
        RulesHost.Random = new Random(1);
        StartScene.BuildServices(Scenes.Active.Root);
        GameScenes.DefineAll();
    }

    protected CasualGameViewController Screen { get; private set; } = null!;

    protected CasualGame Game => Screen.Game!;

    protected CasualTerritory Land(int id) => Game.GetTerritoryWithId(id)!;

    protected static CasualGameSettings Scenario(int index) =>
        CasualGameSettings.CreateScenarioGameSettings(CasualGameAssetHelper.SHIPPED, index);

    /// <summary>Loads the asset bundles, which are needed to change the scene.</summary>
    protected void LoadBundles()
    {
        foreach (string bundle in ResourcesController.BASE_ASSET_BUNDLES.Concat(ResourcesController.ASSET_BUNDLES))
        {
            Routine loading = ResourcesController.Instance.LoadAssetBundleAsync(bundle);
            stage.StepUntil(() => loading.IsFinished);
        }
    }

    protected void Open(CasualGameSettings? settings)
    {
        Data.SetData(new Data { casualGameSettings = settings });
        Screen = Scenes.Load(Constants.CASUAL_GAME_SCENE).Root.GetBelow<CasualGameViewController>()!;
    }

    /// <summary>Starts the game and waits until the camera rests. No bot has attacked by then.</summary>
    protected void Enter(CasualGameSettings? settings)
    {
        Open(settings);
        stage.Step(30, 0.1);
    }

    protected Vector2 PlaceOf(int id, float right = 0) =>
        Screen.cameraController.Camera.WorldToScreen(Land(id).GetCenterPosition() + Vector3.UnitX * right).AsVector2();

    public override void Dispose()
    {
        Assert.Empty(stage.Errors);
        base.Dispose();
    }
}
