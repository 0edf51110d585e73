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
        PersistentData.SetString("text", "2027-03-09T00:00:00Z \" ünï\n");
        PersistentData.SetString("nothing", null);
        PersistentData.SetObject("list", new List<CardType> { CardType.BUNKER });
        Restart(save: true);

        Assert.Equal(5, PersistentData.GetInt("int", 7));
        Assert.Equal(7, PersistentData.GetLong("int", 7));
        Assert.Equal(long.MaxValue, PersistentData.GetLong("long", 7));
        Assert.Equal(0.1f, PersistentData.GetFloat("float", 7));
        Assert.True(PersistentData.GetBool("bool", false));
        Assert.Equal("2027-03-09T00:00:00Z \" ünï\n", PersistentData.GetString("text", ""));
        Assert.True(PersistentData.HasKey("nothing"));
        Assert.Equal("none", PersistentData.GetString("nothing", "none"));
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
        Restart(save: false);
        Assert.True(PersistentData.HasKey("a"));
        Assert.False(PersistentData.HasKey("b"));
    }

    [Fact]
    public void Settings_of_a_later_version_lose_only_what_is_unknown()
    {
        SaveA(1);
        File.WriteAllText(StorePath, """{ "integers": { "a": 2 }, "decimals": { "b": "0.5" }, "cookies": [1] }""");
        PersistentData.Initialize();
        Assert.Equal(2, PersistentData.GetInt("a", 0));
        Assert.False(PersistentData.HasKey("b"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{ \"integers\": { \"a\": 2")]
    [InlineData("{ \"integers\": { \"a\": \"many\" } }")]
    [InlineData("[1, 2]")]
    public void A_damaged_file_gives_way_to_the_one_before_it(string damaged)
    {
        SaveA(1);
        SaveA(2);
        File.WriteAllText(StorePath, damaged);
        PersistentData.Initialize();
        Assert.Equal(1, PersistentData.GetInt("a", 0));

        // The damaged file must not replace the backup.
        SaveA(3);
        File.WriteAllText(StorePath, damaged);
        PersistentData.Initialize();
        Assert.Equal(1, PersistentData.GetInt("a", 0));
    }

    [Fact]
    public void Another_file_can_be_named_at_the_start()
    {
        SaveA(1);
        PersistentData.Arguments = ["game", "-persistentData", "second.data"];
        PersistentData.Initialize();
        SaveA(2);
        Assert.True(File.Exists(Path.Combine(Folders.Persistent, "second.data")));

        PersistentData.Arguments = ["game", "-persistentData"];
        PersistentData.Initialize();
        Assert.Equal(1, PersistentData.GetInt("a", 0));
    }

    [Fact]
    public void Signing_out_keeps_the_device_settings_and_leaves_no_trace_of_the_session()
    {
        PersistentData.SetString("prodquillonCookie", "secret");
        PersistentData.SetInt(Variables.MUSIC_OPTION, 3);
        PersistentData.Save();
        PersistentData.Save();
        PersistentData.DeleteAllForSignOut();
        Restart(save: true);

        Assert.Equal(3, PersistentData.GetInt(Variables.MUSIC_OPTION, 10));
        Assert.Equal(1, PersistentData.GetInt("NEW_MAP_STYLE", 0));
        Assert.Equal("EN", PersistentData.GetString(Variables.LANGUAGE, null));
        Assert.False(PersistentData.HasKey("prodquillonCookie"));
        string[] files = Directory.GetFiles(Folders.Persistent);
        Assert.Equal(2, files.Length);
        Assert.All(files, file => Assert.DoesNotContain("secret", File.ReadAllText(file)));
    }

    [Fact]
    public void Only_the_player_may_read_the_file()
    {
        SaveA(1);
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(StorePath));
    }

    [Fact]
    public void A_failed_save_is_told_and_the_next_one_makes_up_for_it()
    {
        using var stage = new TestStage();
        StartScene.BuildServices(Scenes.Active.Root);   // the start screen itself would save too, whenever it gets that far
        string folder = Folders.Persistent, away = folder + "-away";
        Directory.Move(folder, away);
        SaveA(2);
        stage.Step();
        Assert.True(AlertViewController.Instance.IsOpen());

        AlertViewController.Instance.Close();
        stage.StepSeconds(1);
        Directory.Move(away, folder);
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
