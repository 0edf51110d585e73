/*
 * Provokes emotes of computer players with timer ticks and events, then reads the phrases and
 * sprites on screen. The constructor begins the match first and then replaces the random source
 * for looks, so the tests start in an open turn with a roll of zero. Each test lets some game time
 * run between the cause and the look at the screen.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>The emotes of computer players, with a chance that always lets them react.</summary>
public sealed class ComputerEmoteTests : ServerMatchTest
{
    public ComputerEmoteTests()
    {
        Begin(QueueType.EMBER_AND_OATH);
        Chance.ForLooks = new AlwaysLucky();
    }

    private Player Computer => Match.CpuPlayerControllers[0].Player;

    [Theory]
    [InlineData(14, 1)]
    [InlineData(16, 0)]
    [InlineData(0, 0)]
    public void One_of_them_urges_when_fifteen_seconds_are_left(int secondsLeft, int urging)
    {
        // Zero stands for a round that plays without any tick, in which nobody may urge.
        if (secondsLeft > 0)
            Push(new TurnTimerTickMessage(MatchId, secondsLeft));
        else
            Match.Mode.OnRoundPlays();
        Run(0.5);

        Assert.Equal(urging, Saying(LocKey.PHRASE_HURRY_UP));
    }

    [Fact]
    public void Who_is_beaten_says_so_once()
    {
        Computer.NationsOwnedIds.RemoveRange(2, Computer.NationsOwnedIds.Count - 2);
        // The first start of a round brings the phrase once; by the second check it must be gone
        // and not said again.
        foreach (int expected in (int[])[1, 0])
        {
            EventsManager.Instance.OnRoundStarted.Invoke(Game);
            Run(11.8);
            Assert.Equal(expected, Saying(LocKey.PHRASE_WELL_PLAYED));
        }
    }

    [Fact]
    public void A_bomber_that_is_shot_down_angers_its_owner_and_shocks_the_onlooker()
    {
        Player target = Match.CpuPlayerControllers[1].Player;
        var strike = new NuclearAction { UserId = Computer.UserId, targetNationId = target.NationsOwnedIds[0], Failed = true };

        EventsManager.Instance.OnActionExecuted.Invoke(Game, strike, []);
        Run(0.5);

        Assert.True(Shows(Computer, EmoteType.ICON_ANGRY));
        Assert.True(Shows(Match.CpuPlayerControllers[2].Player, EmoteType.ICON_EXPLODE));
    }

    private static int Saying(LocKey phrase) => Eyes.Texts().Count(text => text == Localization.Say(phrase));

    private bool Shows(Player player, EmoteType emote) =>
        Eyes.All<Image>(Match.headerPlayerListViewController.GetPlayerView(player.UserId)).Any(image => image.Sprite == emote.GetSprite());

    private sealed class AlwaysLucky : Random
    {
        /// <summary>
        /// Zero is the lowest roll, so a comparison such as roll &lt; chance holds for each
        /// positive chance.
        /// </summary>
        public override float NextSingle() => 0;
    }
}
