namespace EmberAndOath.Client;

/// <summary>Hides its object before a certain season. Checked once, when it starts.</summary>
public sealed class EnableForSeason : Component
{
    public int season;

    protected override void Start()
    {
        if (InformationController.Instance?.GameData?.GetCurrentSeason()?.season < season)
            SceneObject.Active = false;
    }
}
