namespace EmberAndOath.Client;

/// <summary>Hides an object until its season has come. Decided once, at its start.</summary>
public sealed class EnableForSeason : Component
{
    public int season;

    protected override void Start()
    {
        if (InformationController.Instance?.GameData?.GetCurrentSeason()?.season < season)
            SceneObject.Active = false;
    }
}
