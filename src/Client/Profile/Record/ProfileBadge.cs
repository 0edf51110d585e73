using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Shows how many of the player's awards are new.</summary>
public sealed class ProfileBadge(Action<int> show) : NewsBadge(profileViewController.Alerts, show)
{
    /// <summary>Set for the badge in the profile itself, which stays empty while it shows another player's profile.</summary>
    public bool inProfile;

    protected override int Count => inProfile && !profileViewController.ShowsLocalUser ? 0 : base.Count;

    private static ProfileViewController profileViewController => Screens.Get<ProfileViewController>();

    /// <summary>Adds a badge to a portrait that opens the player's own profile.</summary>
    public static void PutOn(Widget portrait)
    {
        Badge profileNotificationBubble = portrait.AddChild(new Badge { Place = Place.At(Spot.TOP_RIGHT, 90, 20) });
        profileNotificationBubble.Transform.LocalScale = new Vector3(1.6f);
        portrait.SceneObject.Add(new ProfileBadge(count => profileNotificationBubble.Count = count));
    }
}
