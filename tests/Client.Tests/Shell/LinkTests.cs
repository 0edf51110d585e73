/*
 * Checks both directions of links: reading one that started the game, and making one to share. A
 * link that is read is told through an event and also stored under a key for a menu that opens
 * later. A link that is made comes back through a callback, which gets null on failure.
 */
namespace EmberAndOath.Client.Tests;

public sealed class LinkTests
{
    private readonly TestStage stage = new();
    private readonly List<string> heard = [];

    /// <summary>
    /// A referral is only stored, as no event tells of it. A missing or unreadable id, an unknown
    /// type and an empty query leave no trace.
    /// </summary>
    [Theory]
    [InlineData("?type=REPLAY&matchId=77", "replay 77", "replayId")]
    [InlineData("?type=USER&userId=5", "user 5", "linkUserId")]
    [InlineData("?type=REFERRAL&referrerId=9&timestamp=1700000000000", null, "referrerId")]
    [InlineData("?type=USER", null, null)]
    [InlineData("?type=USER&userId=five", null, null)]
    [InlineData("?type=GIFT&userId=5", null, null)]
    [InlineData("", null, null)]
    public void A_link_is_told_to_an_open_menu_and_kept_for_a_later_one(string query, string? told, string? key)
    {
        // The handlers come first because the component reads the link when the stage starts it.
        FirebaseDynamicLinks.OnViewReplayLink += id => heard.Add($"replay {id}");
        FirebaseDynamicLinks.OnViewUserLink += id => heard.Add($"user {id}");
        PersistentData.Arguments = ["-link", "https://play.example/" + query];
        stage.Root.AddChild(new SceneObject("Links", new FirebaseDynamicLinks()));
        stage.Step();

        Assert.Equal(told == null ? [] : [told], heard);
        // When key is null, none of the three may be stored.
        foreach (string kept in (string[])["replayId", "linkUserId", "referrerId"])
            Assert.Equal(kept == key, PersistentData.HasKey(kept));
    }

    [Fact]
    public void A_link_carries_its_parameters_and_fails_with_one_answer()
    {
        // Starting with an empty text shows that the callback really answered null.
        string? link = "";
        FirebaseDynamicLinks.GenerateDynamicLink([new("type", "USER")], null, answer => link = answer);
        Assert.Null(link);   // nobody said where links lead

        ServiceSettings.Current = new ServiceSettings { LINK_ADDRESS = "https://play.example" };
        FirebaseDynamicLinks.GenerateDynamicLink([new("type", "USER"), new("userId", "a&b")], null, answer => link = answer);
        // The finished link is posted to the main thread, so the callback runs only here.
        MainThread.RunPosted();
        // The & inside the value is escaped; otherwise it would begin another parameter.
        Assert.Equal("https://play.example/?type=USER&userId=a%26b", link);

        ServiceSettings.Current = ServiceSettings.Current with { LINK_FALLBACK_PAGE = "https://game.example" };
        FirebaseDynamicLinks.GenerateDynamicLink([], null, answer => link = answer);
        MainThread.RunPosted();
        Assert.Equal("https://play.example/?ofl=https%3A%2F%2Fgame.example", link);
    }
}
