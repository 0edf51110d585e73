namespace EmberAndOath.Client;

/// <summary>Signs the player out: deletes all stored data except for a few settings, and restarts the game at the sign-in.</summary>
public static class SigningOut
{
    public static void Run()
    {
        EventsManager.Instance.OnSigningOut.Invoke();
        HandIndicatorViewController.Instance.Hide();
        AnalyticsController.Instance.SetUserId(null);
        SocialNetworkManager.Instance.SignOut();
        ConnectionManager.Instance.Shutdown();
        SessionCookie.Drop();
        PersistentData.DeleteAllForSignOut();
        PersistentData.Save();
        Scenes.FindFirst<StartController>()?.Restart();
    }
}
