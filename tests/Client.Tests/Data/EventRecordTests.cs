/*
 * Checks what event records work out about themselves: their next start, the time left in a phase,
 * the outcome of a pairing, the look of a prize and the event shown for battles. The records are
 * built in memory with times set relative to NOW, which is noon UTC on weekday 4. Only the fog
 * test goes through shared state, as it changes the player's points and hands the events to
 * Information before asking the player record.
 */
using static EmberAndOath.Rules.GameEventEliminationMatchState;

namespace EmberAndOath.Client.Tests;

public sealed class EventRecordTests : RecordTest
{
    /// <summary>
    /// Weekday 3 was yesterday, so it returns in 6 days. A cooldown runs from the start of the last
    /// serie: after 15 days, the starts at 7 and 14 come too early and 21 is the first that fits. A
    /// weekday that doesn't exist, or a cooldown that runs past the calendar, gives the default
    /// DateTime.
    /// </summary>
    [Theory]
    [InlineData(4, null, 0)]   // today, although the time has passed
    [InlineData(3, null, 6)]
    [InlineData(4, 1, 7)]
    [InlineData(4, 15, 21)]
    [InlineData(8, null, null)]
    [InlineData(4, int.MaxValue, null)]
    public void An_event_starts_on_its_weekday_once_it_has_rested(int dayOfWeek, int? cooldownFromToday, int? days)
    {
        var gameEvent = new GameEvent
        {
            activations = [new() { dayOfWeek = dayOfWeek, timeInMinutes = 60 }],
            series = cooldownFromToday is null ? [] : [new() { startDate = NOW }],
            cooldownInDays = cooldownFromToday ?? 0,
        };
        // Eleven hours before noon is 01:00, the 60 minutes into the day at which the activation
        // is set.
        DateTime oneToday = TimeUtils.TimestampToDateTimeInUtc(NOW - 11 * HOUR);
        Assert.Equal(days is null ? default : oneToday.AddDays(days.Value), gameEvent.GetNextActivationTime());
    }

    [Fact]
    public void Phases_and_breaks_add_up_from_the_start_of_the_serie()
    {
        var gameEvent = new GameEvent
        {
            phases = [.. new[] { (60, 10), (30, 20), (90, 0) }.Select(phase =>
                new GameEventPhase { durationInMinutes = phase.Item1, breakDurationInMinutes = phase.Item2 })],
            series = [new() { startDate = NOW - HOUR }],
            currentPhase = 1,
        };
        // Phase 1 ends 60 + 10 + 30 = 100 minutes after the start and its break at 120; 60 minutes
        // have passed, so 40 and 60 remain. The phase comes from currentPhase, not from the clock.
        Assert.Equal((40 * 60, 60 * 60), (gameEvent.GetSecondsToEndOfPhase(), gameEvent.GetSecondsToEndOfBreak()));
        Assert.Equal(Localization.LocalizeKey(LocKey.QUALIFYING_ROUND) + " 2", gameEvent.GetPhaseName(1));
        // The last phase is named as the final; earlier ones get their index plus one.
        Assert.Equal(Localization.LocalizeKey(LocKey.FINAL_ROUND), gameEvent.GetPhaseName(2));
    }

    [Theory]
    [InlineData(PENDING, LocKey.NO_RESULT, LocKey.NO_RESULT, "")]
    [InlineData(TOP_WINS, LocKey.WINNER, LocKey.LOSER, "2")]
    [InlineData(BOTTOM_WINS_BY_DEFAULT, LocKey.ELIMINATED, LocKey.WINNER_BY_DEFAULT, "1")]
    [InlineData(ELIMINATED, LocKey.ELIMINATED, LocKey.ELIMINATED, "12")]
    public void A_pairing_tells_how_each_team_came_out(GameEventEliminationMatchState state, LocKey top, LocKey bottom, string losers)
    {
        var match = new GameEventEliminationMatch { state = state, topUserIds = [1], bottomUserIds = [2] };
        Assert.Equal((Localization.LocalizeKey(top), Localization.LocalizeKey(bottom)), (match.GetTopTeamStatus(), match.GetBottomTeamStatus()));
        // Ids have one digit, so the joined text tells which teams lost. A pending pairing has no
        // losers, an eliminated one has two.
        Assert.Equal(losers, string.Concat(match.GetLoserUserIds().SelectMany(team => team)));
        Assert.Equal(losers.Contains('1'), match.GetTopTeamColor() == GameEventEliminationMatch.LOSER_COLOR);
    }

    [Fact]
    public void A_prize_shows_and_names_each_thing_in_it()
    {
        var prize = new GameEventReward { softCurrency = 500, hardCurrency = 20, trophies = 3, chestType = ChestType.FREE };
        Assert.Equal(["COINS_FOR_DIAMONDS_1", "Shop_GemPack1", "Trophy", ChestType.FREE.GetSpriteClosed()!.Name],
            prize.GetSprites().Select(sprite => sprite!.Name));
        // The description follows the order of the sprites. The last pattern allows spaces because
        // a chest's name may have several words.
        Assert.Matches(@"^500 \w+ \+ 20 \w+ \+ 3 \w+ \+ 1 [\w ]+$", prize.GetDescription());

        var frame = new BattlePassReward { frameType = FrameType.PIRATE };
        Assert.Equal(("PIRATE", ""), (frame.GetSprite()!.Name, frame.GetDescription()));
    }

    /// <summary>
    /// The highest points ever reached decide, not the present ones. At 99 the answer is null
    /// although the fog event is active, and the other event is never offered in its place.
    /// </summary>
    [Theory]
    [InlineData(99, null)]
    [InlineData(100, GameEventType.FOG_OF_WAR)]
    public void The_fog_replaces_the_battle_from_the_first_league_on(int maxPoints, GameEventType? shown)
    {
        Me.statsInfo.maxPoints = maxPoints;
        Information.SetGameEvents(
            [new() { type = GameEventType.TOKEN_MADNESS }, new() { type = GameEventType.FOG_OF_WAR, state = GameEventState.ACTIVE }]);
        Assert.Equal(shown, Me.GetBattleModeEvent()?.type);
    }
}
