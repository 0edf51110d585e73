/*
 * Plays two session losses on one device to see that stored values follow their account. The first
 * player marks the keys under test, a guest then signs in and must find none of the marks, and at
 * last the first player returns and must find them all. SignInWith does the steps shared by both
 * sign-ins and checks that the chat and the game settings of the player who left are gone.
 */
using System.Reflection;

namespace EmberAndOath.Client.Tests;

public sealed class AccountChangeTests : MenuTest
{
    private const string MINE = "the first player's";

    /// <summary>One value of every kind that the game stores for an account, except for those that each start stores anew.</summary>
    private static readonly string[] KEYS =
    [
        .. typeof(Variables).GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => (string)field.GetRawConstantValue()!)
            .Where(key => key is not (Variables.QUILLON_COOKIE or Variables.LOADING_TIP_INDEX)
                && !key.StartsWith("practice") && !Variables.IsOfTheDevice(key)),
        SettingsController.SHOW_TERRITORY_NAMES, MissionType.KILL_WITH_AIR_RAID.GetPersistentDataKey(), "DECK_V4_0_0", "OFFLINE_DECK_0_0",
    ];

    [Fact]
    public void After_an_expired_session_each_player_finds_his_own_things_and_nobody_elses()
    {
        Server.SignInThisGame(Accounts.VETERAN);
        Scenes.All[0].Root.AddChild(new SceneObject("Start screen", new StartController()));
        WaitUntil(() => MenuViewController.Current?.Home is not null);
        // The link gives the first player a way back, since the last sign-in finds the account
        // through Google Play.
        Ask<AuthServiceResult>(done => AuthService.LinkWithGooglePlay("pretend-google-1", 0, false, (result, _, _) => done(result)));
        long first = Me.accountInfo.userId;
        // The volume belongs to the device, so the guest must still find 3 and not the default of
        // 10.
        SoundController.Instance.ChangeVolume(Variables.MUSIC_OPTION, 3);
        // Chat and game settings are left behind on purpose; SignInWith checks that neither
        // outlives the session.
        ChatViewController.Instance.Show(null, Menu);
        Data.SetData(new Data { gameSettings = new GameSettings { gameEventType = GameEventType.TOURNAMENT } });
        foreach (string key in KEYS)
            PersistentData.SetString(key, MINE);
        // Empty scenes let a scene change finish without building a real menu or match.
        foreach (string scene in new[] { Constants.MENU_SCENE, Constants.GAME_SCENE })
            Scenes.Define(scene, _ => { });

        Server.ExpireSessions(Accounts.VETERAN);
        SignInWith(LocKey.CONTINUE_AS_GUEST, LocKey.OK);
        Assert.NotEqual(first, Me.accountInfo.userId);
        Assert.Equal((Constants.GAME_SCENE, GameContext.TUTORIAL), (ChangeSceneController.Instance.MainScene, Data.Instance.gameContext));
        Assert.DoesNotContain(KEYS, key => PersistentData.GetString(key, null) == MINE);
        Assert.Equal(3, PersistentData.GetInt(Variables.MUSIC_OPTION, 10));

        PersistentData.SetString(Variables.OFFLINE_SAVEGAME_KEY, "the second player's");
        Server.ExpireSessions($"{Me.accountInfo.userId}");
        GameResetManager.Instance.Reset();
        SignInWith(LocKey.CONTINUE_WITH_GOOGLE_PLAY);
        Assert.Equal((first, Constants.MENU_SCENE), (Me.accountInfo.userId, ChangeSceneController.Instance.MainScene));
        // Comparing pairs makes a failure name the key that went wrong.
        Assert.All(KEYS, key => Assert.Equal((key, MINE), (key, PersistentData.GetString(key, null))));
    }

    private void SignInWith(params LocKey[] buttons)
    {
        WaitUntil(() => Screens.Get<AuthenticateViewController>().IsOpen());
        Assert.Equal((false, null), (ChatViewController.Instance.IsOpen(), Data.Instance.gameSettings));
        foreach (LocKey button in buttons)
        {
            WaitUntil(() => !SpinnerViewController.Instance.IsOpen);
            Stage.Press(button);
        }
        // MainScene is null while no menu or match is loaded, so both conditions are needed to
        // know that the player has arrived.
        WaitUntil(() => ChangeSceneController.Instance is { ChangingScene: false, MainScene: not null });
    }
}
