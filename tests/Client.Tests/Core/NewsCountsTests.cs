/*
 * Checks how NewsCounts adds up unread news by the beginning of the channels' names, and how it
 * clears them.
 */
namespace EmberAndOath.Client.Tests;

public class NewsCountsTests
{
    [Fact]
    public void A_sum_counts_everything_below_its_name_and_a_channel_only_itself()
    {
        var counts = new NewsCounts("chats")
        {
            ["chats_match_7"] = 1,
            ["chats_match_7_team_1"] = 2,
            ["support"] = 4,
        };
        // The name given to the constructor is a sum, 1 + 2 = 3, while a channel counts only its
        // own 1 although another name begins with it. The total is 1 + 2 + 4 = 7.
        Assert.Equal((1, 3, 7), (counts["chats_match_7"], counts["chats"], counts[NewsCounts.TOTAL]));

        // Clearing drops the team's 2 and spares the excepted 1, which leaves 1 + 4 = 5. The
        // answer tells whether anything was removed, so the second call gives false.
        Assert.True(counts.Clear("chats_match", except: "chats_match_7"));
        Assert.Equal((1, 5), (counts["chats"], counts[NewsCounts.TOTAL]));
        Assert.False(counts.Clear("chats_match", except: "chats_match_7"));
    }
}
