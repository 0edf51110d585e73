using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Shows how many of the player's awards are new.</summary>
public sealed class ProfileBadge(Action<int> show) : NewsBadge(Profile.Alerts, show)
{
    /// <summary>A badge in the profile itself shows nothing while that is another player's.</summary>
    public bool inProfile;

    protected override int Count => inProfile && !Profile.ShowsLocalUser ? 0 : base.Count;

    private static ProfileViewController Profile => Screens.Get<ProfileViewController>();

    /// <summary>For a portrait that leads to the player's own profile.</summary>
    public static void PutOn(Widget portrait)
    {
        Badge profileNotificationBubble = portrait.AddChild(new Badge { Place = Place.At(Spot.TOP_RIGHT, 90, 20) });
        profileNotificationBubble.Transform.LocalScale = new Vector3(1.6f);
        portrait.SceneObject.Add(new ProfileBadge(count => profileNotificationBubble.Count = count));
    }
}
