/*
 * Checks the stored settings without any screen: their defaults, who wins when the account and the
 * device disagree, and what outlasts signing out. Each setting is read through SettingsController,
 * which keeps its values in PersistentData, so tests write to either and read the result from the
 * other side.
 */
namespace EmberAndOath.Client.Tests;

public sealed class SettingsTests : ClientTest
{
    [Fact]
    public void A_new_device_has_sensible_settings()
    {
        Assert.True(SettingsController.ShowTerritoryNames && SettingsController.NewMapStyle && SettingsController.SelectionAutofocus
            && SettingsController.StartTurnAnimation && SettingsController.NewInGameUI);
        Assert.False(SettingsController.ShowRoundActionList || SettingsController.ActionAutofocus || SettingsController.BorderlessWindow
            || SettingsController.DarkUnselectableTerritories || SettingsController.GameAssistance);
        Assert.Equal(60, SettingsController.TargetFramerate);
    }

    [Fact]
    public void A_choice_is_kept_and_the_accounts_wish_no_longer_counts()
    {
        SettingsController.GameAssistance = false;
        // Reads the storage again. The stored false must then outweigh the account's true, which
        // counts only once the key has been deleted.
        PersistentData.Initialize();
        SettingsController.InitializeGameAssistance(true);
        Assert.False(SettingsController.GameAssistance);

        PersistentData.DeleteKey(SettingsController.GAME_ASSISTANCE);
        SettingsController.InitializeGameAssistance(true);
        Assert.True(SettingsController.GameAssistance);
    }

    [Fact]
    public void Thirty_frames_a_second_skip_every_other_picture()
    {
        SettingsController.TargetFramerate = 30;
        Assert.Equal(30, Screen.TargetFrameRate);
        // This call changes the running rate but not the stored choice, so initialising afterwards
        // brings back 30.
        SettingsController.SetTargetFramerate(60);
        Assert.Equal(60, Screen.TargetFrameRate);
        SettingsController.InitializeTargetFramerate();
        Assert.Equal(30, Screen.TargetFrameRate);
    }

    [Fact]
    public void Signing_out_keeps_what_belongs_to_the_device()
    {
        // Both are off by default, so the one that is still on was kept and the other was deleted.
        SettingsController.ActionAutofocus = SettingsController.DarkUnselectableTerritories = true;
        PersistentData.DeleteAllForSignOut();
        Assert.True(SettingsController.ActionAutofocus);
        Assert.False(SettingsController.DarkUnselectableTerritories);
    }

    [Fact]
    public void Only_a_one_is_on_and_what_is_no_number_was_never_set()
    {
        // This setting is on by default, so false here shows that the stored 2 was read and counts
        // as off.
        PersistentData.SetInt(SettingsController.NEW_MAP_STYLE, 2);
        Assert.False(SettingsController.NewMapStyle);
        // SetBool stores something that does not read as a number, so even false leads back to the
        // default, which is on.
        PersistentData.SetBool(SettingsController.NEW_MAP_STYLE, false);
        Assert.True(SettingsController.NewMapStyle);
    }
}
