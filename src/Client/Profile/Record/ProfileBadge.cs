using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Keeps a badge in step with one of the profile's counts.</summary>
public sealed class ProfileBadge(Action<int> show) : Component
{
    public string alertKey = ProfileViewController.TOTAL;

    /// <summary>Such a badge says nothing while somebody else's profile is shown.</summary>
    public bool inProfile;

    private static ProfileViewController Profile => Screens.Get<ProfileViewController>();

    /// <summary>For a portrait that leads to the player's own profile.</summary>
    public static void PutOn(Widget portrait)
    {
        Badge profileNotificationBubble = portrait.AddChild(new Badge { Place = Place.At(Spot.TOP_RIGHT, 90, 20) });
        profileNotificationBubble.Transform.LocalScale = new Vector3(1.6f);
        portrait.SceneObject.Add(new ProfileBadge(count => profileNotificationBubble.Count = count));
    }

    protected override void OnEnable()
    {
        WhileEnabled.Listen(Profile.OnAlertsChanged, OnAlertsChanged);
        OnAlertsChanged();
    }

    private void OnAlertsChanged() => show(inProfile && !Profile.ShowsLocalUser ? 0 : Profile.Alerts.GetValueOrDefault(alertKey));
}
