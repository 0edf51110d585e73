/*
 * Checks when FirstTutorialMatch.IsDue calls for the guided match, given account data and a flag
 * stored on the device.
 */
namespace EmberAndOath.Client.Tests;

public sealed class FirstTutorialMatchTests : ClientTest
{
    private const string NEW = "accountInfo: {userId: 2, protocolVersion: '72', startAppVersion: '5.64.2'}";
    private const string WITH_TASKS = "accountInfo: {userId: 2, protocolVersion: '71', startAppVersion: '5.0.0'}";

    /// <summary>
    /// Without tasks (protocol 72), the stored flag or a new deck rules the match out. With tasks
    /// (71) the flag doesn't count, but a locked task does.
    /// </summary>
    [Theory]
    [InlineData(NEW, false, true)]
    [InlineData(NEW, true, false)]
    [InlineData(NEW + ", newDeckInfo: {cards: {REINFORCEMENTS: {}}}", false, false)]
    [InlineData(WITH_TASKS, true, true)]
    [InlineData(WITH_TASKS + ", userOnboarding: {tasks: {FirstTutorialMatch: 'TASK_LOCKED'}}", false, false)]
    [InlineData("statsInfo: {tutorialStep: 1}", false, false)]
    public void Only_who_has_not_played_it_begins_with_the_guided_match(string user, bool wasPlayedHere, bool expected)
    {
        if (wasPlayedHere)
            PersistentData.SetBool(Variables.TUTORIAL_MATCH_PLAYED, true);
        Assert.Equal(expected, FirstTutorialMatch.IsDue(SharedJson.Read<UserInfo>($"{{{user}}}")));
    }
}
