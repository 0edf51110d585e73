/*
 * Checks the store of the player's values, its file, its backup and the values of each account.
 * Setters change the store in memory, Save writes it to a file in Folders.Persistent, and
 * Initialize reads that file again, so the two calls together act as a restart. ClientTest gives
 * each test a new folder and fresh shared state, which matters because the store is static.
 * Several tests write the file themselves to play damage or an older format.
 */
namespace EmberAndOath.Client.Tests;

public sealed class PersistentDataTests : ClientTest
{
    private static string StorePath => Path.Combine(Folders.Persistent, PersistentData.PERSISTENT_DATA);

    [Fact]
    public void Every_value_comes_back_with_its_type()
    {
        Assert.False(PersistentData.HasKey("int"));
        PersistentData.SetInt("int", 5);
        PersistentData.SetLong("long", long.MaxValue);
        PersistentData.SetFloat("float", 0.1f);
        PersistentData.SetBool("bool", true);
        // The text looks like a date and holds a quotation mark, foreign letters and a line break.
        // A JSON reader that converts dates, or a writer that doesn't escape, would change it.
        PersistentData.SetString("text", "2027-03-09T00:00:00Z \" ünï\n");
        PersistentData.SetString("nothing", null);
        PersistentData.SetObject("list", new List<CardType> { CardType.BUNKER });
        Restart(save: true);

        Assert.Equal(5, PersistentData.GetInt("int", 7));
        // Values are kept apart by type: the key exists as an int, but asking for a long gives the
        // default 7 and not 5.
        Assert.Equal(7, PersistentData.GetLong("int", 7));
        Assert.Equal(long.MaxValue, PersistentData.GetLong("long", 7));
        Assert.Equal(0.1f, PersistentData.GetFloat("float", 7));
        Assert.True(PersistentData.GetBool("bool", false));
        Assert.Equal("2027-03-09T00:00:00Z \" ünï\n", PersistentData.GetString("text", ""));
        // A stored null counts as a key, although reading it gives the default.
        Assert.True(PersistentData.HasKey("nothing"));
        Assert.Equal("none", PersistentData.GetString("nothing", "none"));
        // Objects are stored as JSON text with enum values by name, so renaming a card type would
        // make old files unreadable for it, while renumbering wouldn't.
        Assert.Equal("[\"BUNKER\"]", PersistentData.GetString("list", ""));
        Assert.Equal([CardType.BUNKER], PersistentData.GetObject<List<CardType>>("list", null)!);
        Assert.Null(PersistentData.GetObject<List<CardType>>("int", null));
    }

    [Fact]
    public void Only_what_was_saved_is_there_after_a_restart()
    {
        PersistentData.SetInt("a", 1);
        Restart(save: true);
        PersistentData.DeleteKey("a");
        PersistentData.SetInt("b", 1);
        // Initialize throws away what is only in memory, so both the deletion of "a" and the new
        // "b" are undone.
        Restart(save: false);
        Assert.True(PersistentData.HasKey("a"));
        Assert.False(PersistentData.HasKey("b"));
    }

    /// <summary>
    /// Damage is judged entry by entry. In each case "a" is readable and "b" is not: it sits in an
    /// unknown group, is no number, is too large for an int (99999999999 against 2147483647) or has
    /// the wrong shape.
    /// </summary>
    [Theory]
    [InlineData("""{ "integers": { "a": 2 }, "decimals": { "b": "0.5" }, "cookies": [1] }""")]
    [InlineData("""{ "integers": { "b": "many", "a": 2 } }""")]
    [InlineData("""{ "integers": { "a": 2, "b": 99999999999 }, "booleans": { "b": { } }, "texts": [1], "groups": { "b": 1 } }""")]
    public void Only_what_is_unknown_or_unreadable_is_lost(string json)
    {
        // The saved 1 differs from the 2 written below, so giving up the whole file would show as
        // 1 or 0.
        SaveA(1);
        File.WriteAllText(StorePath, json);
        PersistentData.Initialize();
        Assert.Equal(2, PersistentData.GetInt("a", 0));
        Assert.False(PersistentData.HasKey("b"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{ \"integers\": { \"a\": 2")]
    [InlineData("[1, 2]")]
    public void A_damaged_file_gives_way_to_the_one_before_it(string damaged)
    {
        SaveA(1);
        // The second save turns the file with 1 into the backup, which is what remains when the
        // file with 2 is damaged.
        SaveA(2);
        File.WriteAllText(StorePath, damaged);
        PersistentData.Initialize();
        Assert.Equal(1, PersistentData.GetInt("a", 0));

        // The damaged file must not replace the backup.
        SaveA(3);
        // Saving 3 has replaced the damaged file but left the backup at 1. Had the damaged file
        // become the backup, neither could be read now and the result would be the default 0.
        File.WriteAllText(StorePath, damaged);
        PersistentData.Initialize();
        Assert.Equal(1, PersistentData.GetInt("a", 0));
    }

    [Fact]
    public void Another_file_can_be_named_at_the_start()
    {
        SaveA(1);
        // The argument after the option is the file's name, and Initialize must follow for the
        // store to open it.
        PersistentData.Arguments = ["game", "-persistentData", "second.data"];
        PersistentData.Initialize();
        SaveA(2);
        Assert.True(File.Exists(Path.Combine(Folders.Persistent, "second.data")));

        // Without a name after it the option has no effect, and the usual file is opened. It still
        // holds 1, because the 2 went into the other file.
        PersistentData.Arguments = ["game", "-persistentData"];
        PersistentData.Initialize();
        Assert.Equal(1, PersistentData.GetInt("a", 0));
    }

    [Fact]
    public void Signing_out_keeps_the_device_settings_and_leaves_no_trace_of_the_session()
    {
        PersistentData.SetString("prodquillonCookie", "secret");
        PersistentData.SetString("a", "secret");
        PersistentData.SetInt(Variables.MUSIC_OPTION, 3);
        // Setting the window's size also stores it, which is why the width can be read from the
        // store below.
        WindowController.Resolution = new ScreenResolution(1600, 900, 60);
        WindowController.FullScreen = true;
        PersistentData.Save();
        PersistentData.DeleteAllForSignOut();
        Restart(save: true);

        Assert.Equal(3, PersistentData.GetInt(Variables.MUSIC_OPTION, 10));
        Assert.Equal(1600, PersistentData.GetInt(WindowController.WINDOW_WIDTH, 0));
        Assert.True(WindowController.FullScreen);
        Assert.False(PersistentData.HasKey("prodquillonCookie") || PersistentData.HasKey("a"));
        // Signing out must clean the store as well as its backup, because the save before it had
        // written the secret to disk. The count of 2 makes sure that both files are really
        // examined.
        string[] files = Directory.GetFiles(Folders.Persistent, "*.data*").Except([StorePath + ".open"]).ToArray();
        Assert.Equal(2, files.Length);
        Assert.All(files, file => Assert.DoesNotContain("secret", File.ReadAllText(file)));
    }

    [Fact]
    public void Each_account_has_its_own_values_and_the_next_one_gets_what_is_nobodys()
    {
        // Nobody is signed in yet, so this value belongs to no account until SignIn gives it to
        // account 1.
        PersistentData.SetString("link", "for the first");
        PersistentData.SignIn(1);
        SaveA(1);

        // The new session is there before the game knows whose it is.
        PersistentData.SetString(SessionCookie.KEY, "second");
        PersistentData.SignIn(2);
        // Signing in as 2 puts the values of account 1 away, yet the session cookie stays,
        // although it was set while account 1 was in use.
        Assert.False(PersistentData.HasKey("a") || PersistentData.HasKey("link"));
        Assert.True(SessionCookie.Exists);
        SaveA(2);

        // From here on no account is in use, so the next "link" is nobody's and goes to whoever
        // signs in next.
        PersistentData.SetAccountAside();
        PersistentData.SetString("link", "for the next");
        Restart(save: true);
        PersistentData.SignIn(1);
        // Account 1 has its own "a" back, while the waiting "link" has replaced its older "for the
        // first".
        Assert.Equal((1, "for the next"), (PersistentData.GetInt("a", 0), PersistentData.GetString("link", null)));

        // Signing out deletes the values of account 1 for good, but not those that are put aside
        // for account 2.
        PersistentData.DeleteAllForSignOut();
        PersistentData.SignIn(1);
        Assert.False(PersistentData.HasKey("a") || PersistentData.HasKey("link"));
        PersistentData.SignIn(2);
        Assert.Equal(2, PersistentData.GetInt("a", 0));
    }

    [Fact]
    public void A_file_from_before_accounts_had_their_own_is_the_signed_in_accounts()
    {
        // In a file without separate accounts, deckOwner names the one to whom the values belong.
        // The file is written before the test first uses the store, so no Initialize is needed.
        File.WriteAllText(StorePath, """{ "longs": { "deckOwner": 7 }, "texts": { "offlineSavegame": "a match" } }""");
        PersistentData.SignIn(7);
        Assert.True(PersistentData.HasKey(Variables.OFFLINE_SAVEGAME_KEY));
        PersistentData.SignIn(8);
        Assert.False(PersistentData.HasKey(Variables.OFFLINE_SAVEGAME_KEY));
    }

    [Fact]
    public void Only_the_player_may_read_the_file()
    {
        SaveA(1);
        // .NET can't read Unix file modes on Windows and throws there.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(StorePath));
    }

    [Fact]
    public void A_failed_save_is_told_and_the_next_one_makes_up_for_it()
    {
        using var stage = new TestStage();
        StartScene.BuildServices(Scenes.Active.Root);   // the start screen itself would save too, whenever it gets that far
        string folder = Folders.Persistent, away = folder + "-away";
        // Without its folder the store can't be written. Save doesn't throw; the failure shows as
        // an alert after the next step.
        Directory.Move(folder, away);
        SaveA(2);
        stage.Step();
        Assert.True(AlertViewController.Instance.IsOpen());

        AlertViewController.Instance.Close();
        stage.StepSeconds(1);
        Directory.Move(away, folder);
        // The value was kept in memory after the failed save, so this save still brings the 2 to
        // disk.
        Restart(save: true);
        Assert.Equal(2, PersistentData.GetInt("a", 0));
        Assert.False(AlertViewController.Instance.IsOpen());
    }

    private static void SaveA(int value)
    {
        PersistentData.SetInt("a", value);
        PersistentData.Save();
    }

    private static void Restart(bool save)
    {
        if (save)
            PersistentData.Save();
        PersistentData.Initialize();
    }
}
