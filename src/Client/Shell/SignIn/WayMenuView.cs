namespace EmberAndOath.Client;

/// <summary>A menu with ways to sign in, which opens above a button. Any tap closes it.</summary>
public sealed class WayMenuView : View
{
    public Signal<SocialPlatform> OnChosen = new();

    public void Choose(SocialPlatform platform)
    {
        Hide(null);
        OnChosen.Invoke(platform);
    }
}
