namespace EmberAndOath.Client;

/// <summary>Leaves the account: the device forgets all but its settings, and the game begins anew at the sign-in.</summary>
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
