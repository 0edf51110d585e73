/*
 * Checks what surrounds the casual fight: the slots that the loader prepares, the start without
 * settings, the back key during loading and in a running match, and the power bar. The first test
 * only calls the loader and reads the settings it leaves in Data.Instance; the others open the
 * screen, let the stage run and look at what it shows.
 */
namespace EmberAndOath.Client.Tests;

public class CasualScreenTests : CasualStage
{
    [Theory]
    [InlineData(0, ColorType.BLUE, new[] { ColorType.BLUE, ColorType.MAGENTA })]
    [InlineData(4, ColorType.GREEN, new[] { ColorType.GREEN, ColorType.BLUE, ColorType.ORANGE, ColorType.YELLOW })]
    [InlineData(7, ColorType.YELLOW, new[] { ColorType.YELLOW, ColorType.BLUE, ColorType.GREEN, ColorType.PURPLE })]
    public void No_bot_shares_the_humans_colour_or_id(int scenario, ColorType color, ColorType[] colors)
    {
        CasualGameLoader.Load(new UserInfo
        {
            accountInfo = { userId = 2, colorType = { Value = color } }, userCasualGame = { matchesComplete = scenario },
        });
        var settings = (CasualGameSettings)Data.Instance.casualGameSettings!;
        Assert.Equal(colors, settings.slots.Select(slot => slot.colorType));
        // Single also fails if a second slot has the id 2, so this covers both the unique id and
        // the human's flag.
        Assert.False(Assert.Single(settings.slots, slot => slot.userId == 2).bot);
    }

    [Fact]
    public void Opened_without_a_game_it_plays_all_against_all()
    {
        // Null stands for a scene opened without settings; it must then set up a mock game by
        // itself.
        Enter(null);
        Assert.Equal((true, 42, 4), (Data.Instance.mockGame, Game.Territories.Count, Game.Players.Count));
    }

    [Fact]
    public void The_back_key_leaves_once_while_the_map_is_loaded()
    {
        LoadBundles();
        List<string> changes = [];
        // Records each change of scene that starts, so a second one caused by the second press
        // would make the list too long.
        ChangeSceneController.Instance.startSceneChange += changes.Add;
        Open(Scenario(0));
        stage.Step(1);
        // Goes back twice in a row, once by call and once by key, while the map is still loading.
        UIFocusController.Instance.GoBack();
        stage.Press(Key.ESCAPE);
        stage.StepUntil(() => ChangeSceneController.Instance.MainScene == Constants.MENU_OFFLINE_SCENE);
        // Gives a second change time to begin before the list is compared.
        stage.StepSeconds(2);
        Assert.Equal([Constants.MENU_OFFLINE_SCENE], changes);
    }

    [Fact]
    public void The_back_key_opens_and_closes_the_menu_of_a_running_fight()
    {
        Enter(Scenario(0));
        // The first press opens the menu and the second closes it. Running is true both times, so
        // the fight goes on behind the menu.
        foreach (bool isOpen in (bool[])[true, false])
        {
            stage.Press(Key.ESCAPE);
            stage.StepSeconds(1);
            Assert.Equal((true, isOpen), (Screen.Running, Screen.hud.settings.SceneObject.ActiveInHierarchy));
        }
    }

    [Fact]
    public void The_power_bar_counts_marching_troops_and_drops_a_side_that_has_none()
    {
        Enter(Scenario(2));
        Land(25).Troops = Land(26).Troops = 0;
        Land(31).Troops = 40;
        Land(37).Troops = 20;
        Land(24).Damage(Game.Players[1], 99);
        Land(31).SendTo(Land(37));
        stage.StepSeconds(1);

        List<CasualPowerBarItem> shares = Screen.hud.powerBar.itemPool.GetActiveItems();
        Assert.Equal([ColorType.RED, ColorType.BLUE, ColorType.NEUTRAL], shares.Select(share => share.Data.colorType));
        // The 40 troops put on land 31 count in full, although some have left it by now; counting
        // only those on land would make the first share too narrow.
        Assert.Equal(40f / 22, shares[0].Width / shares[1].Width, 0.05f);
    }
}
