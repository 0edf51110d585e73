namespace EmberAndOath.Client;

/// <summary>The whole menu on a stage, for the samples of everything that stands in it or over it.</summary>
public static class MenuSampleStage
{
    /// <summary>The menu of one of the recorded accounts, at its home page. It asks for no connection and shows no pop-ups.</summary>
    /// <param name="arrange">Changes the player's record, or the menu, before anything is shown.</param>
    public static MenuViewController OpenMenu(this TestStage stage, string account = "veteran", Action<UserInfo>? arrange = null)
    {
        StartScene.BuildServices(Scenes.Active.Root);
        stage.Add(new Backdrop());
        UserInfo user = stage.SignIn(account);
        arrange?.Invoke(user);

        var menu = new MenuViewController { enabled = false };
        stage.Root.AddChild(new SceneObject("Menu", menu));
        menu.Assemble();
        menu.Home.view.seasonView.ShowPosition(41);   // known, so that it isn't asked for
        Screens.Get<ClanViewController>().enabled = false;   // it would fetch the clan when it starts
        menu.ShowPages();
        stage.StepSeconds(0.5);
        return menu;
    }
}
