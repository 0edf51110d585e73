namespace EmberAndOath.Client;

/// <summary>Ways into an account that pop out over a button. It goes with the first tap, on one of them or beside them.</summary>
public sealed class WayMenuView : View
{
    public Signal<SocialPlatform> OnChosen = new();

    public void Choose(SocialPlatform platform)
    {
        Hide(null);
        OnChosen.Invoke(platform);
    }
}
