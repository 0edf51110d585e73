namespace EmberAndOath.Client;

/// <summary>Opens the whole menu for samples of its pages and of the screens over it.</summary>
public static class MenuSampleStage
{
    /// <summary>Opens the home page for one of the recorded accounts, without a connection and without pop-ups.</summary>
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
        menu.Home.view.seasonView.ShowPosition(41);   // so that it isn't requested from the server
        Screens.Get<ClanViewController>().enabled = false;   // otherwise it would request the clan
        menu.ShowPages();
        stage.StepSeconds(0.5);
        return menu;
    }
}
